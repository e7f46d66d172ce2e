/*
 * Draws one balance as a table row, on an existing tr element. All it shows derives from the
 * required item: whether a notice can be sent, the actions for held money and the names of further
 * clients are worked out anew when the item changes. The styles move the total to another place in
 * the row on narrow screens.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { canGetNotice } from '@app/features/leases/api/notice';
import { NoticeRoute } from '@app/features/leases/api/notice-route';
import { AvatarCounterComponent } from '@app/ui/display/avatar/avatar-counter.component';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import {
  TableAvatarListComponent,
  TableAvatarListDataPipe,
  TableCounterTooltipDirective,
} from '@app/ui/lists/table/table-avatar-list.component';
import {
  TableAmountTitleDirective,
  TableCellAlignDirective,
  TableInfoTitleDirective,
  TableLinkDirective,
  TableMenuBtnIconDirective,
} from '@app/ui/lists/table/table-pieces';
import { type Action, ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { DepositRoute } from '../../transaction/api/transaction-route';
import type { OutstandingBalance } from '../api/outstanding-balance';

const SHOWN = 3;

/**
 * Shared by both actions on held money; the notice has a right of its own.
 */
const right = { section: PermissionSection.Accounting, action: PermissionAction.Edit };

/** Who owes how much, and what could pay for it. */
@Component({
  selector: 'tr[balanceTableRow]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    AvatarComponent,
    AvatarCounterComponent,
    CurrencyFormatPipe,
    PermissionTooltipDirective,
    RouterLinkDirective,
    TableAmountTitleDirective,
    TableAvatarListComponent,
    TableAvatarListDataPipe,
    TableCellAlignDirective,
    TableCounterTooltipDirective,
    TableInfoTitleDirective,
    TableLinkDirective,
    TableMenuBtnIconDirective,
    TooltipDirective,
  ],
  templateUrl: './balance-table-row.component.html',
  styles: `
    .table-link {
      vertical-align: middle;
    }

    @media (max-width: 767.98px) {
      td.total {
        order: 1;
        margin: 0;
        font-size: var(--text-md);
      }
    }
  `,
})
export class BalanceTableRowComponent {
  readonly item = input.required<OutstandingBalance>();

  /**
   * Templates reach only members of the class, hence the copy of the constant.
   */
  protected readonly SHOWN = SHOWN;
  protected readonly hidden = $localize`Hidden contact`;
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly noticeLink = NoticeRoute.Send;
  /**
   * Differs from the right above in its section, so a member may be allowed to send a notice
   * without being allowed to apply deposits, or the other way round.
   */
  protected readonly noticeRight = { section: PermissionSection.Leases, action: PermissionAction.Edit };
  /**
   * The same rule as for the notice column of BalanceListComponent, so a change belongs in both.
   * Two clients give false, and so does an empty list, where client is undefined.
   */
  protected readonly isNoticeSendable = computed(() => {
    const [client, ...others] = this.item().clients;
    return !!client && !others.length && canGetNotice(client.email, client.leases);
  });
  protected readonly actions = computed((): Action[] => {
    // Takes the first client even when several owe together. Without clients the id is undefined,
    // but the actions are still listed.
    const to = { link: DepositRoute.Apply, queryParams: { client_id: this.item().clients[0]?.id }, right };
    return [
      { label: $localize`Apply deposits`, icon: 'ri-safe-line', type: 'apply-deposits', ...to },
      { label: $localize`Apply credits`, icon: 'ri-hand-coin-line', type: 'apply-credits', ...to },
    ];
  });

  /** Of those who follow the first ones. */
  protected names(after: number): string {
    // With five clients and after = 3 this gives the fourth and fifth name, parted by a comma. If
    // nobody follows, the result is an empty string.
    return this.item()
      .clients.slice(after)
      .map(({ name }) => name)
      .join(', ');
  }
}
