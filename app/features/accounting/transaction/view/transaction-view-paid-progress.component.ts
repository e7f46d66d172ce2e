/*
 * Shows how far an invoice is settled: the balance, a bar and the sum paid. The two sums are taken
 * from the invoice as they are, and only the length of the bar is calculated, by `getPaidPercent`.
 * That function is exported and needs no component, so the same share can be worked out elsewhere.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { difference, sum } from '@app/core/model/money';
import { ProgressLineComponent } from '@app/ui/display/small/progress-line.component';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import type { Transaction } from '../api/transaction';
import { TransactionAccountType } from '../api/transaction-account';

/** In percent. What is asked for is the amount without its discounts; where that is nothing, all of it is paid. */
export function getPaidPercent({
  amount,
  paid,
  discounts,
}: Pick<Transaction, 'amount' | 'paid'> & { discounts: { amount: number }[] }): number {
  // An amount of 1000 with discounts of 50 and 150 asks for 800, so 200 paid gives 25. With an
  // amount of 100 and a discount of 100 nothing is asked for, and the test below keeps 0 / 0 from
  // giving NaN.
  const asked = difference(amount, sum(discounts.map((discount) => discount.amount)));
  return asked ? (paid / asked) * 100 : 100;
}

/** What is left to pay, and what is paid. */
@Component({
  selector: 'transaction-view-paid-progress',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CurrencyFormatPipe, ProgressLineComponent],
  template: `
    <p class="left" data-test="balance">
      <strong>{{ item().balance | currencyFormat: item().currency }}</strong>&ngsp;<ng-container i18n>Left</ng-container>
    </p>
    <progress-line i18n-aria-label aria-label="Paid" [percent]="percent()" [type]="color()" />
    <p data-test="paid-amount" [class]="color()">
      <strong>{{ item().paid | currencyFormat: item().currency }}</strong>&ngsp;<ng-container i18n>Paid</ng-container>
    </p>
  `,
  styles: `
    p {
      margin: 0;
      color: var(--muted);
    }

    .left strong {
      color: var(--ink);
      font-size: 30px;
      letter-spacing: -0.02em;
      overflow-wrap: anywhere;
    }

    progress-line {
      height: 6px;
      margin-block: var(--space-3) var(--space-2);
    }

    strong {
      font-variant-numeric: tabular-nums;
    }

    .primary strong {
      color: var(--brand-word);
    }

    .warning strong {
      color: var(--warning-ink);
    }
  `,
})
export class TransactionViewPaidProgressComponent {
  readonly item = input.required<Transaction>();

  protected readonly percent = computed(() => getPaidPercent(this.item()));
  /**
   * Serves twice, as the type of the bar and as the class of the paid line, so its values must
   * match the `.primary` and `.warning` styles above.
   */
  protected readonly color = computed(() => (this.item().account.type === TransactionAccountType.Liability ? 'warning' : 'primary'));
}
