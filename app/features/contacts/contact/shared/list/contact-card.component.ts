/*
 * Shows one contact as a card, either upright or lying as a row. The contact supplies the data,
 * while the book supplies the links, actions and description, so one card serves several address
 * books. An archived contact gets a badge and loses the message button and connection status, but
 * keeps its menu and its link.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { CardConnectionComponent } from '@app/ui/display/cards/card-connection.component';
import { CardModule } from '@app/ui/display/cards/card.module';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import type { UserClientItem } from '../../api/user-client';
import { ContactMessageComponent } from '../contact-message.component';
import type { ContactListBook } from './contact-list';

@Component({
  selector: 'contact-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    BadgeComponent,
    CardConnectionComponent,
    CardModule,
    ContactMessageComponent,
    MenuBtnIconDirective,
    RouterLinkDirective,
    ShortInfoAvatarComponent,
  ],
  template: `
    @let contact = item();
    @let shown = book();
    <card [align]="isRow() ? 'horizontal' : 'column'">
      @if (contact.archived_at) {
        <card-header-left><badge color="default" data-test="archived" i18n>Archived</badge></card-header-left>
      }
      <card-header-right>
        @if (!contact.archived_at) {
          <contact-message [channel]="shown.channel" [contact]="contact" />
        }
        <action-menu [actions]="shown.actions(contact)"><button menuBtnIcon type="button"></button></action-menu>
      </card-header-right>
      <card-avatar><short-info-avatar [item]="contact" [size]="isRow() ? 'md' : 'xl'" /></card-avatar>
      <card-title>
        <a cardLink [attr.data-test]="shown.channel + '-name'" [routerLink]="shown.link(contact.id)">{{ contact.name }}</a>
        @if (!contact.archived_at) {
          <card-connection [status]="contact.status" />
        }
      </card-title>
      <card-description [attr.data-test]="shown.info.test">{{ shown.info.of(contact, isInLane()) }}</card-description>
    </card>
  `,
  styles: `
    :host {
      display: grid;
    }

    /* The icon stays beside a name of two lines. */
    card-title {
      display: flex;
      gap: var(--space-2);
      align-items: center;
    }
  `,
})
export class ContactCardComponent {
  readonly item = input.required<UserClientItem>();
  /**
   * Its functions run while the template is checked: actions(contact) fills the menu,
   * link(contact.id) gives the address and info.of the description. They should stay cheap and
   * free of side effects. The channel also begins the test name of the link, so 'owner' gives
   * 'owner-name'.
   */
  readonly book = input.required<ContactListBook>();
  /**
   * With booleanAttribute the bare attribute counts as true. True gives a horizontal card with an
   * 'md' avatar, false a column with an 'xl' one.
   */
  readonly isRow = input(false, { transform: booleanAttribute });
  /**
   * Goes straight to info.of, which can word the description differently in a lane; the card's
   * layout doesn't depend on it.
   */
  readonly isInLane = input(false, { transform: booleanAttribute });
}
