/*
 * Asks for the sums under the filter of the list and turns them into three figures. Each filter
 * that arrives starts a request in the background and drops the one before, so the last filter
 * wins. The answer and the filter meet in `figures`, which picks the labels by category and
 * formats the amounts. Until the first answer the values are undefined, and after a failed one
 * they are null, so neither is shown as zero.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { inBackground } from '@app/core/http/request-context';
import { type ListFigure, ListFiguresComponent } from '@app/ui/patterns/list/list-figures.component';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { catchError, filter, of, switchMap } from 'rxjs';
import type { TransactionQuery } from '../api/transaction-queries';
import { TransactionStatisticsApi } from '../api/transaction.api';
import { TransactionCategory } from '../api/transaction-terms';

const income = { outstanding: $localize`Outstanding income`, paid: $localize`Paid income`, overdue: $localize`Overdue income` };
const expense = { outstanding: $localize`Outstanding expenses`, paid: $localize`Paid expenses`, overdue: $localize`Overdue expenses` };

/** What is open, paid and overdue under the filter of the list: of income, unless only expenses are shown. */
@Component({
  selector: 'invoice-widget-stats-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListFiguresComponent],
  template: '<list-figures [figures]="figures()" />',
})
export class InvoiceWidgetStatsListComponent {
  /** Each new value asks anew. Nothing while the rows load. */
  readonly statisticFilters = input<TransactionQuery['filter']>();

  private readonly statisticsApi = inject(TransactionStatisticsApi);
  private readonly currencyService = inject(CurrencyService);
  /** Those of the last answer; null when it has failed. */
  private readonly answer = toSignal(
    toObservable(this.statisticFilters).pipe(
      filter((filters) => !!filters),
      switchMap((filters) => this.load(filters)),
    ),
  );
  protected readonly figures = computed((): ListFigure[] => {
    const categories = this.statisticFilters()?.category;
    // No category at all means income. With 'expense' and 'refund' the labels are those of
    // expenses; as soon as income is among the categories, they are those of income.
    const labels = categories && !categories.includes(TransactionCategory.Income) ? expense : income;
    const answer = this.answer();
    const { outstanding, overdue } = answer ?? {};
    // Without an answer this returns the undefined or null itself. With one, a missing amount
    // counts as 0.
    const tell = (amount?: number, currency?: string | null) => answer && this.currencyService.getAmount(amount ?? 0, currency);
    return [
      { key: 'outstanding', label: labels.outstanding, value: tell(outstanding?.balance, outstanding?.currency) },
      { key: 'paid-total', label: labels.paid, value: tell(outstanding?.paid, outstanding?.currency) },
      { key: 'overdue', label: labels.overdue, value: tell(overdue?.balance, overdue?.currency) },
    ];
  });

  private load(filters: TransactionQuery['filter']) {
    // Caught here, within `switchMap`, so a failure becomes null and the next filter is still
    // asked for. An error that reached `toSignal` would be thrown at each read of the signal.
    return this.statisticsApi.getItem(filters, ['id', 'balance', 'paid', 'currency'], inBackground()).pipe(catchError(() => of(null)));
  }
}
