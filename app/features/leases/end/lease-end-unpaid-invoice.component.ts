/*
 * Lists the income transactions of a lease that still have a balance. The ListPage keeps the state
 * of the list and calls load when it needs rows; load builds the query from the current lease and
 * passes it to TransactionApi. Columns come from the shared transaction table.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { Transaction, TransactionRecord } from '@app/features/accounting/transaction/api/transaction';
import { TransactionContactsListQuery } from '@app/features/accounting/transaction/api/transaction-queries';
import { TransactionFilterStatus } from '@app/features/accounting/transaction/api/transaction-status';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { TransactionApi } from '@app/features/accounting/transaction/api/transaction.api';
import { transactionTable } from '@app/features/accounting/transaction/shared/transaction-table';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import type { Lease } from '../api/lease';

/** What the tenants still owe, to be settled here. */
@Component({
  selector: 'lease-end-unpaid-invoice',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule],
  template: `
    <h2 i18n>Unpaid invoices</h2>
    <p i18n>Rent that is due after the last day of the lease becomes void.</p>
    <list-rows [list]="list" [texts]="texts" />
  `,
  styleUrl: './lease-end-section.css',
})
export class LeaseEndUnpaidInvoiceComponent {
  readonly lease = input.required<Lease>();

  private readonly transactionApi = inject(TransactionApi);

  protected readonly texts = {
    icon: 'ri-checkbox-circle-line',
    empty: $localize`All is paid`,
    description: $localize`No invoice of this lease has a balance.`,
    failed: $localize`The invoices could not be loaded`,
  };
  /**
   * The list is created along with the component, before Angular has set the required input. The
   * lease is therefore read inside load; reading it directly in these options would throw.
   */
  protected readonly list = new ListPage<Transaction, TransactionRecord>({
    take: 20,
    right: { section: PermissionSection.Accounting },
    table: transactionTable(),
    // Sorts by date until a sort is given. The default applies to undefined only.
    load: ({ sort = 'date', custom }) => {
      // The conditions narrow each other: transactions of this lease, with something left to pay,
      // and of the income category. The id is turned into a number for the filter.
      const filter = {
        item_id: Number(this.lease().id),
        status: TransactionFilterStatus.WithBalance,
        category: [TransactionCategory.Income],
      };
      return this.transactionApi.getList(new TransactionContactsListQuery({ filter, sort, custom }));
    },
  });
}
