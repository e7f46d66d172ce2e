/*
 * Shows income, expenses and overdue as three links into the transaction list, each filtered to
 * match its figure. `data` fetches the sums for the chosen period, and `figures` joins them with
 * titles and query parameters. While a question is under way the links stay and only the amounts
 * give way to skeletons; a failure replaces all three with a retry button. A new period makes
 * `data` ask again, and changed transactions refresh the sums without skeletons.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { TransactionEvent } from '@app/features/accounting/transaction/api/transaction-event';
import { TransactionRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { TransactionFilterStatus } from '@app/features/accounting/transaction/api/transaction-status';
import { OperationType, TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { LoadingSkeletonComponent } from '@app/ui/forms/controls/loading-skeleton.component';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { HomeStatisticApi } from '../api/home-statistic.api';
import { CardData } from './card-data';
import { HomeStatisticAccountingService } from './home-period.service';

/**
 * Credits and Liability belong to the income link and Refund to the expenses link. Moving one
 * changes which rows open behind a figure, but not the figure, which comes ready from the API.
 */
const { Income, Credits, Liability, Expense, Refund } = TransactionCategory;

/** Each figure leads to the rows of which it is the sum. */
@Component({
  selector: 'home-statistic-accounting-stats-widget',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, CurrencyFormatPipe, LoadingSkeletonComponent, RouterLinkDirective],
  template: `
    @if (data.hasFailed()) {
      <div role="alert">
        <b i18n>This could not be loaded</b>
        <button btn-default i18n size="sm" type="button" (click)="data.reload()">Try again</button>
      </div>
    } @else {
      @for (figure of figures(); track figure.title) {
        <a [class]="figure.color" [queryParams]="figure.queryParams" [routerLink]="list">
          <span
            >{{ figure.title }} <small>{{ figure.when }}</small></span
          >
          @if (data.isLoading()) {
            <loading-skeleton height="30px" />
          } @else {
            <b data-test="count">{{ figure.amount | currencyFormat }}</b>
          }
        </a>
      }
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
    }

    :is(a, div) {
      display: grid;
      gap: var(--space-1);
      align-content: center;
      padding: var(--space-4);
      border-radius: var(--radius-lg);
      background: var(--surface);
      box-shadow: var(--shadow-1);
    }

    a:hover {
      background: var(--surface-hover);
    }

    span {
      display: flex;
      justify-content: space-between;
      color: var(--muted);
      font-weight: 520;
    }

    b {
      color: var(--ink);
      font-size: var(--text-2xl);
      font-variant-numeric: tabular-nums;
    }

    .income b {
      color: var(--brand-active);
    }

    .overdue b {
      color: var(--danger-ink);
    }

    @media (768px <= width < 1200px) {
      :host {
        grid-template-columns: repeat(3, minmax(0, 1fr));
      }
    }

    @media (max-width: 767.98px) {
      :host {
        gap: 0;
        border-radius: var(--radius-lg);
        background: var(--surface);
        box-shadow: var(--shadow-1);
      }

      a {
        grid-template-columns: 1fr auto;
        align-items: center;
        background: none;
        box-shadow: none;
      }

      a + a {
        border-top: 1px solid var(--line);
        border-radius: 0;
      }

      span {
        display: grid;
      }
    }
  `,
})
export class HomeFiguresWidgetComponent {
  private readonly api = inject(HomeStatisticApi);
  private readonly period = inject(HomeStatisticAccountingService);

  protected readonly list = TransactionRoute.List;
  /**
   * The range is read inside the function, so the effect in `CardData` depends on it. Read
   * outside, the first period would stay for good.
   */
  protected readonly data = new CardData(
    () => this.api.getAccounting({ date: this.period.range() }),
    () => TransactionEvent.Changed,
  );
  /**
   * Runs again for a new answer and for a new period. The template tracks by title, so the three
   * titles must differ. An answer with income paid 1200, overdue 300 and expenses paid 450 gives
   * 1200, 450 and 300, the last one in the color of a warning; with nothing overdue it has no
   * color class.
   */
  protected readonly figures = computed(() => {
    // Until the first answer both are `undefined` and the amounts fall back to 0, which stays
    // hidden behind the skeletons.
    const { income, expense } = this.data.value() ?? {};
    // Changes at once with the period, before the new sums arrive. The template hides the amounts
    // while `isLoading` is true, so old sums don't stand beside the new label.
    const when = this.period.activeOption().value;
    // Spread into the first two links, so they open the same range that `data` asked for. Overdue
    // leaves it out: that link filters by status alone and its label says "As of today", whatever
    // the period.
    const paid = { date: this.period.range(), op_type: OperationType.Cash };
    return [
      {
        title: $localize`Income`,
        when,
        color: 'income',
        amount: income?.paid ?? 0,
        queryParams: { ...paid, category: [Income, Credits, Liability] },
      },
      { title: $localize`Expenses`, when, color: '', amount: expense?.paid ?? 0, queryParams: { ...paid, category: [Expense, Refund] } },
      {
        title: $localize`Overdue`,
        when: $localize`As of today`,
        color: income?.overdue ? 'overdue' : '',
        amount: income?.overdue ?? 0,
        queryParams: { status: TransactionFilterStatus.Overdue },
      },
    ];
  });
}
