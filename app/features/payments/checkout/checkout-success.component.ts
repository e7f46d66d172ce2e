/*
 * Tells the payer how a payment ended and what it came to, then leads on to the next checkout or
 * to the end. The wording follows the kind of checkout and the status of the payment, while the
 * list of checkouts still to be paid decides whether progress and a way to stop for now are shown.
 * It asks no host and changes nothing: all it shows comes in through its inputs, and the parent
 * acts on its one event.
 */
import { ChangeDetectionStrategy, Component, computed, input, output } from '@angular/core';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { ModalModule } from '@app/ui/modal/modal.module';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import type { Checkout } from '../api/checkout';
import { PaymentIntentStatus } from '../api/payment-intent-status';
import type { PaidCheckout } from './checkout-pay.component';
import { placeOf, totalOf } from './checkout-steps';

/**
 * The first sentence that fits wins, so the order of the branches matters: a transfer between own
 * banks keeps its own text even while it is processing, and an invoice speaks of "we" only once
 * the payment is no longer on its way. With 3 checkouts in all and 2 left, the progress reads "1
 * of 3 paid", followed by a line for each of the two. A fee of 0 gets no row.
 */
@Component({
  selector: 'checkout-success',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, BtnDirective, CurrencyFormatPipe, ModalModule],
  template: `
    @let currency = checkout().currency;
    <modal>
      <modal-title data-test="title" i18n>Checkout complete</modal-title>
      <modal-body>
        <p role="status">
          <i aria-hidden="true" class="ri-check-line"></i>
          @if (checkout().is_transfer) {
            <ng-container i18n>Your transfer is on its way. It arrives in 4 business days.</ng-container>
          } @else if (isOnItsWay()) {
            <ng-container i18n
              >Your bank payment to {{ checkout().receiver.name }} is on its way. It arrives in 4 business days.</ng-container
            >
          } @else if (checkout().invoice) {
            <ng-container i18n>We have received your payment.</ng-container>
          } @else {
            <ng-container i18n>{{ checkout().receiver.name }} has received your payment.</ng-container>
          }
        </p>
        <dl>
          @for (transaction of checkout().transactions; track transaction.id) {
            <dt>{{ [transaction.account.name, placeOf(transaction)].filter(isThere).join(', ') }}</dt>
            <dd>{{ transaction.checkout.amount | currencyFormat: transaction.currency }}</dd>
          }
          @if (payment().fee) {
            <dt i18n>Fee</dt>
            <dd>{{ payment().fee | currencyFormat: currency }}</dd>
          }
          <dt class="total" i18n>Paid with {{ payment().method }}</dt>
          <dd class="total" data-test="paid">{{ payment().total | currencyFormat: currency }}</dd>
        </dl>
        @if (rest().length) {
          <div data-test="rest">
            <b i18n>{{ all() - rest().length }} of {{ all() }} paid</b>
            @for (next of rest(); track next.token) {
              <span i18n>Next: {{ totalOf(next) | currencyFormat: next.currency }} to {{ next.receiver.name }}</span>
            }
          </div>
        }
      </modal-body>
      <modal-footer>
        @if (rest().length) {
          <button btn-default data-test="later" i18n modalClose type="button">Later</button>
        }
        <button btn data-test="submit-checkout" type="button" (click)="done.emit()">
          @if (rest().length) {
            <ng-container i18n>Pay the next one</ng-container>
          } @else {
            <ng-container i18n>Done</ng-container>
          }
        </button>
      </modal-footer>
    </modal>
  `,
  styles: `
    p {
      display: grid;
      gap: var(--space-3);
      justify-items: center;
      margin-bottom: var(--space-5);
      text-align: center;
    }

    i {
      display: grid;
      place-items: center;
      width: 72px;
      height: 72px;
      border-radius: 50%;
      background: var(--brand-tint);
      color: var(--brand-active);
      font-size: 40px;
    }

    dl {
      display: grid;
      grid-template-columns: minmax(0, 1fr) auto;
      gap: var(--space-3) var(--space-4);
      margin: 0;
      padding: var(--space-4);
      border: 1px solid var(--line);
      border-radius: var(--radius-lg);
    }

    dt {
      color: var(--muted);
      font-weight: 400;
    }

    dd {
      margin: 0;
      color: var(--ink);
      font-variant-numeric: tabular-nums;
      font-weight: 560;
      text-align: end;
    }

    div {
      display: grid;
      gap: var(--space-1);
      margin-top: var(--space-4);
      color: var(--muted);
    }

    b {
      color: var(--ink);
      font-weight: 560;
    }

    .total {
      margin-top: var(--space-1);
      color: var(--ink);
      font-weight: 620;
    }
  `,
})
export class CheckoutSuccessComponent {
  /**
   * The checkout just paid. Its transactions make up the rows, each with the amount paid now and
   * not its balance.
   */
  readonly checkout = input.required<Checkout>();
  /**
   * Fee, method and total are shown as handed over; nothing here adds them up again from the
   * transactions.
   */
  readonly payment = input.required<PaidCheckout>();
  /** How many there were, and those that are still to be paid. */
  readonly all = input(1);
  /**
   * Left empty, as for a single checkout, there is no progress and no "Later", and the main button
   * reads "Done".
   */
  readonly rest = input<readonly Checkout[]>([]);
  /**
   * Sent by the main button in both of its wordings, so the parent has to know for itself whether
   * another checkout follows. "Later" closes the modal without it.
   */
  readonly done = output();

  /**
   * Used as a filter in the template: a transaction without a property has an empty place, which
   * is dropped, so the account name stands without a trailing comma.
   */
  protected readonly isThere = Boolean;
  protected readonly placeOf = placeOf;
  /**
   * Templates reach only members of their component, so the imported function is passed through.
   * It sums what each waiting checkout would take.
   */
  protected readonly totalOf = totalOf;
  /**
   * The payment service counts this status as paid too, though the money has not arrived yet;
   * hence a text that promises days instead of receipt.
   */
  protected readonly isOnItsWay = computed(() => this.payment().status === PaymentIntentStatus.Processing);
}
