/*
 * Turns the filters of the payment list into three figures that double as tab switches. Each new
 * filters value becomes one background request; switchMap drops the answer to an older one still
 * under way, and a failure is caught inside it, so that the next filters can still ask. The
 * figures are computed from the last answer and the current tab, so that a change of tab marks
 * another figure without a new request.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import type { FiltersOf } from '@app/core/http/api-record';
import { inBackground } from '@app/core/http/request-context';
import { type ListFigure, ListFiguresComponent } from '@app/ui/patterns/list/list-figures.component';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { catchError, filter, of, switchMap } from 'rxjs';
import type { PaymentRecord } from '../../transaction/api/payment';
import { PaymentApi } from '../../transaction/api/payment.api';
import { PaymentTab } from './payment-tab';

/** What came in, went out and went back under the filter of the list. Each figure shows its payments. */
@Component({
  selector: 'payment-widget-stats-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListFiguresComponent],
  template: '<list-figures [figures]="figures()" />',
})
export class PaymentWidgetStatsListComponent {
  /** Each new value asks anew. Nothing while the rows load. */
  readonly statisticFilters = input<FiltersOf<PaymentRecord>>();
  /**
   * Owned by the parent. A click only emits tabChange, and the mark moves once the parent hands
   * the new tab back in.
   */
  readonly tab = input.required<PaymentTab>();
  readonly tabChange = output<PaymentTab>();

  private readonly currencyService = inject(CurrencyService);
  private readonly paymentApi = inject(PaymentApi);
  /** Those of the last answer; null when it has failed. */
  private readonly answer = toSignal(
    toObservable(this.statisticFilters).pipe(
      filter((filters) => !!filters),
      switchMap((filters) => this.paymentApi.getStatistics(filters, inBackground()).pipe(catchError(() => of(null)))),
    ),
  );
  protected readonly figures = computed(() => {
    const answer = this.answer();
    const figure = (key: 'income' | 'expense' | 'refund', label: string, tab: PaymentTab): ListFigure => {
      const isShown = this.tab() === tab;
      // Without an answer, the value is undefined before the first one and null after a failure,
      // but the figure itself stays and can be clicked.
      return {
        key,
        label,
        value: answer && this.currencyService.getAmount(answer[key], answer.currency),
        // A click on the figure that is shown takes the choice back. With the tab on Income, "Came
        // in" emits All, while "Went out" emits Expense.
        show: () => this.tabChange.emit(isShown ? PaymentTab.All : tab),
        isShown,
      };
    };
    return [
      figure('income', $localize`Came in`, PaymentTab.Income),
      figure('expense', $localize`Went out`, PaymentTab.Expense),
      figure('refund', $localize`Went back`, PaymentTab.Refund),
    ];
  });
}
