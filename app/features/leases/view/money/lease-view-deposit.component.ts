import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PermissionService } from '@app/core/permissions/permission.service';
import { RecurringSplitAmountListComponent } from '@app/features/accounting/recurring/shared/recurring-split-amount-list.component';
import { DepositRoute, TransactionRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { TransactionTableStatusComponent } from '@app/features/accounting/transaction/shared/transaction-status.component';
import { LinkIconDirective } from '@app/ui/buttons/link-icon.directive';
import { routeParamSignal } from '@app/ui/forms/model/route-param-signal';
import { TableCellAlignDirective } from '@app/ui/lists/table/table-pieces';
import { TableRowLinkDirective } from '@app/ui/lists/table/table-row-link.directive';
import { TableComponent } from '@app/ui/lists/table/table.component';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { ViewholderPipe } from '@app/ui/services/text/viewholder.pipe';
import { type Lease, LeaseStatusHelper } from '../../api/lease';
import type { LeaseViewDeposit } from '../../api/lease-write';
import { LeasePanelComponent } from '../shared/lease-panel.component';

/** What is held for the tenants. A deposit of a draft has no invoice yet. */
@Component({
  selector: 'lease-view-deposit',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    CurrencyFormatPipe,
    LeasePanelComponent,
    LinkIconDirective,
    PermissionTooltipDirective,
    RecurringSplitAmountListComponent,
    RouterLinkDirective,
    TableCellAlignDirective,
    TableComponent,
    TableRowLinkDirective,
    TransactionTableStatusComponent,
    ViewholderPipe,
  ],
  template: `
    <lease-panel empty="No deposits added" heading="Deposits" i18n-empty i18n-heading icon="ri-hand-coin-line" [count]="rows().length">
      <div class="ways" panelAction>
        @for (way of ways(); track way.link) {
          <a
            *permissionTooltip="right"
            link-icon
            size="sm"
            [attr.data-test]="way.test"
            [icon]="way.icon"
            [queryParams]="whose()"
            [routerLink]="way.link"
          >
            {{ way.label }}
          </a>
        }
      </div>
      <table table tableNoShadow>
        <thead>
          <tr>
            <th i18n>Status</th>
            <th i18n>Due date</th>
            <th i18n>Category</th>
            <th i18n>Day paid</th>
            <th i18n tableCellAlign="right">Total & paid</th>
          </tr>
        </thead>
        <tbody>
          @for (row of rows(); track $index) {
            <tr data-test="deposit-table" [isDisabled]="!row.link" [tableRowLink]="row.link">
              <td class="status">
                @if (row.status !== null && row.link) {
                  <transaction-table-status isIcon [meta]="row.meta" [status]="row.status" />
                } @else {
                  <i aria-label="Not posted yet" class="ri-circle-line" data-po="no-status" i18n-aria-label role="img"></i>
                }
              </td>
              <td class="when">{{ row.due }}</td>
              <td class="what">
                <strong>{{ row.category }}</strong>&ngsp;
                @if (row.split.length) {
                  <recurring-split-amount-list [currency]="row.currency" [items]="row.split" />
                }
              </td>
              <td class="next">{{ row.paidAt | viewholder }}</td>
              <td class="amount" tableCellAlign="right">
                <strong data-test="deposit-amount">{{ row.amount | currencyFormat: row.currency }}</strong>&ngsp;
                <small i18n>Paid {{ row.paid | currencyFormat: row.currency }}</small>
                @if (row.held !== row.paid) {
                  <small data-test="deposit-held" i18n>Held {{ row.held | currencyFormat: row.currency }}</small>
                }
              </td>
            </tr>
          }
        </tbody>
      </table>
    </lease-panel>
  `,
  styleUrl: './lease-money.css',
})
export class LeaseViewDepositComponent {
  readonly deposits = input.required<readonly LeaseViewDeposit[]>();
  readonly lease = input.required<Lease>();

  private readonly dateFormatService = inject(DateFormatService);
  private readonly permissionService = inject(PermissionService);

  private readonly tenantId = routeParamSignal('id');
  protected readonly right = { section: PermissionSection.Accounting, action: PermissionAction.Edit };
  protected readonly whose = computed(() => ({ client_id: this.tenantId(), lease_id: this.lease().id }));
  /** What is held when a lease ends stays as it is. */
  protected readonly ways = computed(() => {
    const isHeld = this.deposits().some(({ held }) => held > 0) && !LeaseStatusHelper.isEnded(this.lease().lease_status);
    return [
      ...(isHeld ? [{ label: $localize`Return`, icon: 'ri-subtract-line', link: DepositRoute.Return, test: 'return-deposit' }] : []),
      { label: $localize`Apply`, icon: 'ri-add-line', link: DepositRoute.Apply, test: 'apply-deposit' },
    ];
  });
  protected readonly rows = computed(() => {
    const mayOpen = this.permissionService.hasPermission(PermissionSection.Accounting, PermissionAction.View);
    return this.deposits().map(({ id, date, invoice_date, account, account_sub, paid_at, ...deposit }) => ({
      ...deposit,
      link: id && mayOpen ? TransactionRoute.Details(id) : '',
      due: this.dateFormatService.format(date ?? invoice_date, 'date'),
      category: (account_sub ?? account).name,
      paidAt: paid_at && this.dateFormatService.format(paid_at, 'date'),
    }));
  });
}
