/*
 * Draws the reported periods as a grid of months under a heading for each year. getHistory does
 * the grouping; the component turns its record into a list that the template can loop over, and
 * looks up a word for the status of each month. Whether a month counts as paid decides its icon,
 * while its status decides the word and the colour for overdue.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { TransactionStatus } from '@app/features/accounting/transaction/api/transaction-status';
import type { BackRentPeriod } from '../api/credit-bureau';
import { type RentHistoryEntry, getHistory } from '../api/credit-bureau-history';

/**
 * Two keys, overdue and waive, are not taken from TransactionStatus, which is why the keys are
 * plain strings. The texts are translated when the module loads, so translations have to be in
 * place before that.
 */
const labels: Record<string, string> = {
  [TransactionStatus.Paid]: $localize`paid`,
  [TransactionStatus.Partial]: $localize`partly paid`,
  [TransactionStatus.Pending]: $localize`on its way`,
  [TransactionStatus.Unpaid]: $localize`unpaid`,
  [TransactionStatus.Refunded]: $localize`refunded`,
  [TransactionStatus.Void]: $localize`void`,
  overdue: $localize`overdue`,
  waive: $localize`waived`,
};

/** Months of rent, by years. */
@Component({
  selector: 'rent-history',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (year of years(); track year.name) {
      <h3>{{ year.name }}</h3>
      <ul [attr.aria-label]="year.name">
        @for (entry of year.months; track $index) {
          <li data-test="history-month" [class.paid]="entry.paid" [class.overdue]="entry.status === 'overdue'">
            <i aria-hidden="true" [class]="entry.paid ? 'ri-checkbox-circle-fill' : 'ri-time-line'"></i>
            {{ entry.month }}
            <small>{{ labelOf(entry) }}</small>
          </li>
        }
      </ul>
    }
  `,
  styles: `
    h3 {
      margin: 0 0 var(--space-2);
      color: var(--ink);
      font-size: var(--text-md);
    }

    ul {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(88px, 1fr));
      gap: var(--space-2);
      margin: 0 0 var(--space-5);
      padding: 0;
      list-style: none;
    }

    li {
      display: grid;
      justify-items: center;
      padding: var(--space-2);
      border: 1px solid var(--line);
      border-radius: var(--radius);
      color: var(--ink);
    }

    i,
    small {
      color: var(--muted);
    }

    i {
      font-size: 20px;
    }

    .paid i {
      color: var(--brand);
    }

    .overdue > :is(i, small) {
      color: var(--danger-ink);
    }
  `,
})
export class RentHistoryComponent {
  readonly periods = input.required<readonly BackRentPeriod[]>();

  /**
   * No history gives an empty list, and nothing is drawn. Keys that are whole numbers come out of
   * Object.entries in ascending order, so 2023 stands before 2024 even if it was added later.
   */
  protected readonly years = computed(() => Object.entries(getHistory(this.periods()) ?? {}).map(([name, months]) => ({ name, months })));

  protected labelOf({ status }: RentHistoryEntry): string {
    // The assertion holds as long as each status has an entry above. One without would be drawn as
    // an empty text, with no error.
    return labels[status]!;
  }
}
