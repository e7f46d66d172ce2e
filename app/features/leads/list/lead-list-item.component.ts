/*
 * Prepares a single lead for display as an item of the list. The name, the link and the actions
 * are computed from the item input, so they follow when the parent passes another lead. What can
 * be done with the lead comes from LeadActionService, which the table of leads uses as well.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { CardModule } from '@app/ui/display/cards/card.module';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { AlignType } from '@app/ui/forms/options/align-type.options';
import { PhoneComponent } from '@app/ui/forms/phone/phone.component';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { LeadActionService } from '../lead-action.service';
import { leadEStatus, leadName } from '../api/lead-labels';
import { LeadRoute } from '../api/lead-route';
import type { ListedLead } from '../api/lead.api';
import { LeadTimePipe } from '../shared/lead-time.pipe';

/** On phones, a call is one tap away. */
@Component({
  selector: 'lead-list-item',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    BtnIconDirective,
    CardModule,
    EStatusComponent,
    LeadTimePipe,
    LinkDirective,
    MenuBtnIconDirective,
    PhoneComponent,
    RouterLinkDirective,
    ShortInfoAvatarComponent,
  ],
  templateUrl: './lead-list-item.component.html',
  styles: `
    :host {
      display: grid;
    }

    .call {
      margin-left: var(--space-2);
      border-radius: 50%;
      background: var(--wash);
      color: var(--word);
    }

    .foot {
      display: flex;
      gap: var(--space-3);
      align-items: center;
      justify-content: space-between;
    }

    small {
      color: var(--muted);
      font-size: var(--text-sm);
    }
  `,
})
export class LeadListItemComponent {
  /**
   * Angular throws if a required input is read before it is bound, so nothing here may read it
   * while the class is being constructed. The computed values below wait until the template asks.
   */
  readonly item = input.required<ListedLead>();
  /**
   * A parent that says nothing about the alignment gets a column.
   */
  readonly align = input<AlignType>(AlignType.Column);

  private readonly leadActionService = inject(LeadActionService);
  /**
   * A template reaches members of its class but not imports, hence this copy of the enum value and
   * the one of the statuses below.
   */
  protected readonly Upright = AlignType.Column;
  protected readonly statuses = leadEStatus;
  protected readonly name = computed(() => leadName(this.item()));
  protected readonly link = computed(() => LeadRoute.View(this.item().id));
  /**
   * Cached until the item changes. Signals compare by identity, so a lead altered in place keeps
   * its old actions, with the refusal still on the former status; an updated lead has to come in
   * as a new object.
   */
  protected readonly actions = computed(() => this.leadActionService.actionsFor(this.item()));
}
