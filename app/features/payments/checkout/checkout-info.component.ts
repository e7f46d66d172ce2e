/*
 * Lists the transactions of a checkout with their amounts and, when there are several, a total
 * below them. The checkout input is the only source: rows and total are computed from it and
 * follow when the parent passes another one. In the short form a long list shrinks to a single
 * line with the count, the place and the total.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import type { Checkout } from '../api/checkout';
import { commonPlaceOf, placeOf, totalOf } from './checkout-steps';

/** Beyond them, the ways to pay would be out of sight. */
const MOST = 3;

/** What is paid to whom, as a sum from top to bottom. */
@Component({
  selector: 'checkout-info',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CurrencyFormatPipe],
  template: `
    @for (transaction of rows(); track transaction.id) {
      <div [attr.data-test]="transaction.account.name">
        <b>{{ transaction.account.name }}</b>
        <span>{{ placeOf(transaction) || checkout().receiver.name }}</span>
        <strong>{{ transaction.checkout.amount | currencyFormat: transaction.currency }}</strong>
      </div>
    }
    @if (checkout().transactions.length > 1) {
      <div class="total">
        @if (rows().length) {
          <b i18n>Total</b>
        } @else {
          <b i18n>{{ checkout().transactions.length }} transactions</b>
          <span>{{ commonPlaceOf(checkout()) || checkout().receiver.name }}</span>
        }
        <strong>{{ total() | currencyFormat: checkout().currency }}</strong>
      </div>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    div {
      display: grid;
      grid-template-columns: minmax(0, 1fr) auto;
      column-gap: var(--space-4);
      align-items: center;
      padding: var(--space-2) var(--space-4);
    }

    b {
      color: var(--ink);
      font-weight: 560;
    }

    span {
      grid-row: 2;
      color: var(--muted);
      font-size: var(--text-sm);
    }

    strong {
      grid-area: 1 / 2 / span 2;
      color: var(--ink);
      font-variant-numeric: tabular-nums;
      font-weight: 620;
    }

    div + .total {
      border-top: 1px solid var(--line);
    }
  `,
})
export class CheckoutInfoComponent {
  readonly checkout = input.required<Checkout>();

  /** The payer has seen them one by one, or will. */
  readonly isShort = input(false);

  /**
   * A template reaches only members of its component, so the imported functions are held here.
   */
  protected readonly placeOf = placeOf;
  protected readonly commonPlaceOf = commonPlaceOf;
  /**
   * With isShort, three transactions still give three rows and a total, while four give no rows,
   * and the template then puts the count beside the total. Without isShort all of them are listed.
   * A single transaction has its row and no total, which would only repeat the amount.
   */
  protected readonly rows = computed(() => {
    const { transactions } = this.checkout();
    return this.isShort() && transactions.length > MOST ? [] : transactions;
  });
  protected readonly total = computed(() => totalOf(this.checkout()));
}
