import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PermissionService } from '@app/core/permissions/permission.service';
import { RecurringSplitAmountListComponent } from '@app/features/accounting/recurring/shared/recurring-split-amount-list.component';
import { TransactionRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { TransactionTableStatusComponent } from '@app/features/accounting/transaction/shared/transaction-status.component';
import { TableCellAlignDirective } from '@app/ui/lists/table/table-pieces';
import { TableRowLinkDirective } from '@app/ui/lists/table/table-row-link.directive';
import { TableComponent } from '@app/ui/lists/table/table.component';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { ViewholderPipe } from '@app/ui/services/text/viewholder.pipe';
import type { LeaseViewDeposit } from '../../api/lease-write';
import { LeasePanelComponent } from '../shared/lease-panel.component';

/** What is held for the tenants. A deposit of a draft has no invoice yet. */
@Component({
  selector: 'lease-view-deposit',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    CurrencyFormatPipe,
    LeasePanelComponent,
    RecurringSplitAmountListComponent,
    TableCellAlignDirective,
    TableComponent,
    TableRowLinkDirective,
    TransactionTableStatusComponent,
    ViewholderPipe,
  ],
  template: `
    <lease-panel empty="No deposits added" heading="Deposits" i18n-empty i18n-heading icon="ri-hand-coin-line" [count]="rows().length">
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

  private readonly dateFormatService = inject(DateFormatService);
  private readonly permissionService = inject(PermissionService);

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
