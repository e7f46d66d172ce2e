/*
 * Lists the invoices of a service pro under a heading for each month. The table is built first,
 * then the list takes it over with its columns changed so that only the date can be sorted by.
 * Rows load through the shared API, newest first by default, and load again when a transaction
 * changes.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { DateTime } from '@app/ui/services/dates/date-time';
import type { Transaction, TransactionRecord } from '../api/transaction';
import { TransactionEvent } from '../api/transaction-event';
import { TransactionListQuery } from '../api/transaction-queries';
import { TransactionSort } from '../api/transaction-terms';
import { TransactionApi } from '../api/transaction.api';
import { transactionTable } from '../shared/transaction-table';
import { professionalTransactionListFilter } from './transaction-list.filter';

/**
 * The one sort that keeps rows of a month together. By amount, January could come up again after
 * March, and its heading with it.
 */
const SORT = TransactionSort.Date;

/** What a service pro has billed, and what landlords have booked for them, month by month. */
@Component({
  selector: 'professional-transaction-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule],
  template: '<list-page heading="Accounting" i18n-heading [list]="list" [texts]="texts" />',
})
export class ProfessionalTransactionListComponent {
  private readonly transactionApi = inject(TransactionApi);
  /**
   * Has to stand above `list`, which reads it while it is built. A row of 2030-01-05 falls under
   * "January 2030".
   */
  private readonly table = transactionTable({ heading: ({ date }) => DateTime.from(date).format('MMMM yyyy') });

  protected readonly texts = {
    icon: 'ri-money-dollar-circle-line',
    empty: $localize`No invoices`,
    description: $localize`What you bill for a request will appear here, and so will what landlords write down for you.`,
    failed: $localize`The invoices could not be loaded`,
  };
  protected readonly list = new ListPage<Transaction, TransactionRecord>({
    filter: professionalTransactionListFilter,
    follows: [TransactionEvent.Changed],
    // The order can be turned round by the user; '-date' applies only when no sort is given.
    load: ({ filter, sort = '-date', custom }) => this.transactionApi.getList(new TransactionListQuery({ filter, sort, custom })),
    // By months, it is sorted by nothing but the date.
    table: { ...this.table, columns: this.table.columns.map((column) => ({ ...column, sort: column.sort === SORT ? SORT : undefined })) },
  });
}
