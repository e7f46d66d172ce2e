import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { inBackground } from '@app/core/http/request-context';
import { WidgetStatisticModule } from '@app/ui/display/statistic/widget-statistic.module';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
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
  imports: [CurrencyFormatPipe, WidgetStatisticModule],
  template: `
    <widget-stats-list>
      @for (figure of figures(); track figure.key) {
        <div widgetStatsItem>
          <widget-stats-title>{{ figure.label }}</widget-stats-title>
          <widget-stats-count [attr.data-test]="figure.key">
            @if (answer() === undefined) {
              <div class="waiting skeleton-animation"></div>
            } @else if (answer()) {
              {{ figure.value ?? 0 | currencyFormat: figure.currency }}
            } @else {
              —
            }
          </widget-stats-count>
        </div>
      }
    </widget-stats-list>
  `,
  styles: `
    :host {
      display: block;
      margin-bottom: var(--space-4);
    }

    .waiting {
      height: 28px;
    }

    @media (max-width: 767.98px) {
      .waiting {
        width: 96px;
        height: 22px;
      }

      [widgetStatsItem] {
        flex-direction: row;
        align-items: center;
        justify-content: space-between;
        padding: var(--space-2) var(--space-4);
      }

      widget-stats-count {
        font-size: var(--text-md);
      }
    }
  `,
})
export class InvoiceWidgetStatsListComponent {
  /** Each new value asks anew. Nothing while the rows load. */
  readonly statisticFilters = input<TransactionQuery['filter']>();

  private readonly statisticsApi = inject(TransactionStatisticsApi);
  /** Those of the last answer; nothing when it has failed. */
  protected readonly answer = toSignal(
    toObservable(this.statisticFilters).pipe(
      filter((filters) => !!filters),
      switchMap((filters) => this.load(filters)),
    ),
  );
  protected readonly figures = computed(() => {
    const categories = this.statisticFilters()?.category;
    const labels = categories && !categories.includes(TransactionCategory.Income) ? expense : income;
    const { outstanding, overdue } = this.answer() ?? {};
    return [
      { key: 'outstanding', label: labels.outstanding, value: outstanding?.balance, currency: outstanding?.currency },
      { key: 'paid-total', label: labels.paid, value: outstanding?.paid, currency: outstanding?.currency },
      { key: 'overdue', label: labels.overdue, value: overdue?.balance, currency: overdue?.currency },
    ];
  });

  private load(filters: TransactionQuery['filter']) {
    return this.statisticsApi.getItem(filters, ['id', 'balance', 'paid', 'currency'], inBackground()).pipe(catchError(() => of(null)));
  }
}
