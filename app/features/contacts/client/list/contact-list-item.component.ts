/*
 * Presents one client as an item of a list. From the `contact` input it derives the menu of
 * actions and the link to the client's page, and it leaves the rules for those actions to
 * `ContactActionService`. Both values are computed signals, so they follow when another client is
 * passed in.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { CardConnectionComponent } from '@app/ui/display/cards/card-connection.component';
import { CardModule } from '@app/ui/display/cards/card.module';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { AlignType } from '@app/ui/forms/options/align-type.options';
import { PhoneComponent } from '@app/ui/forms/phone/phone.component';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { ContactRoute } from '../../contact/api/contact-route';
import { ContactMessageComponent } from '../../contact/shared/contact-message.component';
import type { Client } from '../api/client';
import { ContactActionService } from '../shared/contact-action.service';

@Component({
  selector: 'contact-list-item',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    CardConnectionComponent,
    CardModule,
    ContactMessageComponent,
    LinkDirective,
    MenuBtnIconDirective,
    PhoneComponent,
    RouterLinkDirective,
    ShortInfoAvatarComponent,
  ],
  templateUrl: './contact-list-item.component.html',
  styles: `
    :host {
      display: grid;
    }
  `,
})
export class ContactListItemComponent {
  readonly contact = input.required<Client>();
  /**
   * Upright unless the parent asks for another alignment.
   */
  readonly align = input(AlignType.Column);

  /**
   * Templates can't reach an imported enum by themselves, so the value to compare `align` with is
   * exposed as a member.
   */
  protected readonly Upright = AlignType.Column;
  private readonly contactActionService = inject(ContactActionService);

  /**
   * Signals compare objects by reference: a changed status shows in the menu only when it arrives
   * as a new client object, not when the old one is altered in place.
   */
  protected readonly actions = computed(() => this.contactActionService.actionsFor(this.contact()));
  /**
   * Depends on the id alone, so client 7 gets `ContactRoute.View(7)`.
   */
  protected readonly viewLink = computed(() => ContactRoute.View(this.contact().id));
}
