/*
 * Looks up the earlier invoices of each recurring series on a page and offers them as a table
 * column. `findFor` takes the loaded answer, asks once for all its series and stores up to two
 * results per invoice; the column then reads them without asking again.
 */
import { Injectable, inject } from '@angular/core';
import type { ListAnswer } from '@app/ui/patterns/list/list-page';
import type { Column } from '@app/ui/patterns/table/column';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { type Observable, map, of } from 'rxjs';
import type { Transaction } from '../api/transaction';
import type { TransactionQuery } from '../api/transaction-queries';
import { TransactionApi } from '../api/transaction.api';

const SHOWN = 2;
/** Of all series on a page. */
const MOST = 500;

/** What the same person got before, by the series to which an invoice belongs. */
@Injectable({ providedIn: 'root' })
export class PreviousInvoices {
  private readonly currencyService = inject(CurrencyService);
  private readonly transactionApi = inject(TransactionApi);
  /**
   * Keyed by the row object, so the table must show the same objects that `findFor` was given;
   * entries go when the rows do.
   */
  private readonly found = new WeakMap<Transaction, Transaction[]>();

  readonly column: Column<Transaction> = {
    title: $localize`Previous invoice information`,
    key: 'previous',
    width: '190px',
    text: (invoice) => this.textOf(invoice, 0),
    note: (invoice) => this.textOf(invoice, 1),
    card: 'line',
  };

  findFor(answer: ListAnswer<Transaction>): Observable<ListAnswer<Transaction>> {
    // Invoices without a series drop out here, and each series counts once.
    const series = [...new Set(answer.list.flatMap(({ recurring_id }) => recurring_id ?? []))];
    if (!series.length) return of(answer);
    // Newest first matters, since `slice` below keeps the first two. All series share the 500
    // rows.
    const query: TransactionQuery = {
      filter: { recurring_id: series },
      sort: ['-date', '-id'],
      custom: { take: MOST },
      fields: { transaction: ['date', 'amount', 'currency', 'client_id', 'recurring_id'] },
    };
    return this.transactionApi.getList(query).pipe(
      map(({ list }) => {
        for (const invoice of answer.list) {
          const { client_id, date, recurring_id } = invoice;
          // Strictly earlier, so neither the invoice itself nor one of the same day counts.
          const isBefore = (other: Transaction) =>
            other.recurring_id === recurring_id && other.client_id === client_id && other.date < date;
          this.found.set(invoice, list.filter(isBefore).slice(0, SHOWN));
        }
        return answer;
      }),
    );
  }

  private textOf(invoice: Transaction, index: number): string | undefined {
    // Index 0 is the latest of the earlier invoices, 1 the one before it.
    const previous = this.found.get(invoice)?.[index];
    if (!previous) return undefined;
    const amount = this.currencyService.getAmount(previous.amount, previous.currency);
    // Phones have two of them in a line, which breaks in between.
    return `${toDateTime(previous.date).format('MMM yyyy')} · ${amount}`.replaceAll(' ', '\u00a0');
  }
}
