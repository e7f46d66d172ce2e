/*
 * Leads a payer from the list through review and payment to success, for each checkout in turn.
 * The step signal picks the child component, the children answer with events, and two signals hold
 * the shared state: the checkout being paid and those not yet finished. checkout and payment have
 * to be set before the step that reads them, as the template takes them for granted. After a
 * payment, finish drops the paid one and starts the next, returns to the list or closes.
 */
import { ChangeDetectionStrategy, Component, computed, effect, inject, signal } from '@angular/core';
import { ModalBase } from '@app/ui/modal/modal-base';
import { focusKeeper } from '@app/ui/patterns/list/keep-focus';
import type { Checkout } from '../api/checkout';
import { CheckoutApi } from '../api/checkout.api';
import type { ProductReference } from '../api/payment-product';
import { CheckoutListComponent } from './checkout-list.component';
import { CheckoutPayComponent, type PaidCheckout } from './checkout-pay.component';
import { CheckoutReviewComponent } from './checkout-review.component';
import { CheckoutModalStep, stepsOf, totalOf } from './checkout-steps';
import { CheckoutSuccessComponent } from './checkout-success.component';

export interface CheckoutModalData {
  checkouts: Checkout[];
  product?: ProductReference;
  /** Whoever has asked goes on by itself. */
  skipSuccessStep?: boolean;
  /** Each time, however the dialog is closed afterwards. */
  onPaid: () => void;
}

/** Leads through one checkout, or through several one after the other. */
@Component({
  selector: 'checkout-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CheckoutListComponent, CheckoutPayComponent, CheckoutReviewComponent, CheckoutSuccessComponent],
  template: `
    @switch (step()) {
      @case (Step.List) {
        <checkout-list [checkouts]="checkouts()" (chosen)="start($event)" />
      }
      @case (Step.Checkout) {
        <checkout-review [checkout]="checkout()!" [hasBack]="!!before()" (back)="goBack()" (reviewed)="review($event)" />
      }
      @case (Step.Pay) {
        <checkout-pay
          [attr.checkout-token]="checkout()!.token"
          [checkout]="checkout()!"
          [hasBack]="!!before()"
          [product]="modalRef.data.product"
          (back)="goBack()"
          (paid)="succeed($event)"
        />
      }
      @case (Step.Success) {
        <checkout-success [all]="all" [checkout]="checkout()!" [payment]="payment()!" [rest]="rest()" (done)="finish()" />
      }
    }
  `,
  host: { tabindex: '-1' },
})
export class CheckoutModalComponent extends ModalBase<CheckoutModalData> {
  protected readonly Step = CheckoutModalStep;
  private readonly checkoutApi = inject(CheckoutApi);

  /**
   * The number at the opening; checkouts itself shrinks as they are paid.
   */
  protected readonly all = this.modalRef.data.checkouts.length;
  protected readonly checkouts = signal(this.modalRef.data.checkouts);
  protected readonly checkout = signal<Checkout | undefined>(undefined);
  protected readonly payment = signal<PaidCheckout | undefined>(undefined);
  protected readonly step = signal(CheckoutModalStep.List);
  protected readonly rest = computed(() => this.checkouts().filter(({ token }) => token !== this.checkout()?.token));
  private readonly steps = computed(() => stepsOf(this.checkout(), this.checkouts().length));
  /**
   * The nearest earlier step that this checkout has. It relies on the numeric order of the steps
   * and on stepsOf listing them in that order; undefined means there is no way back.
   */
  protected readonly before = computed(() =>
    this.steps()
      .filter((step) => step < this.step())
      .at(-1),
  );

  constructor() {
    super();
    const keepFocus = focusKeeper();
    // The button that leads on is gone with its step.
    effect(() => {
      // Read only so that the effect runs again at each change of step.
      this.step();
      keepFocus();
    });
    // A single checkout needs no choice and starts at once; otherwise the list stays.
    const [only, ...others] = this.checkouts();
    if (only && !others.length) this.start(only);
  }

  protected start(checkout: Checkout): void {
    // Comes first, as steps is computed from the checkout and would otherwise still be those of
    // the last one.
    this.checkout.set(checkout);
    this.step.set(this.steps().find((step) => step > CheckoutModalStep.List)!);
  }

  /** Somebody else may have paid some of it meanwhile. */
  protected async goBack(): Promise<void> {
    const [before, shown] = [this.before()!, this.checkout()!];
    // If reading fails, the payer goes back with the figures already shown. Undefined is another
    // matter: nothing is left to pay, which is treated like a payment.
    const checkout = await this.refresh(shown).catch(() => shown);
    if (checkout) this.keep(checkout);
    else {
      this.modalRef.data.onPaid();
      return this.finish();
    }
    this.step.set(before);
  }

  protected review(checkout: Checkout): void {
    this.keep(checkout);
    this.step.set(CheckoutModalStep.Pay);
  }

  protected succeed(payment: PaidCheckout): void {
    this.modalRef.data.onPaid();
    if (this.modalRef.data.skipSuccessStep) return this.finish();
    this.payment.set(payment);
    this.step.set(CheckoutModalStep.Success);
  }

  protected finish(): void {
    // Of three checkouts, the first payment leaves two and returns to the list, the second leaves
    // one, which starts directly, and the third leaves none and closes the dialog.
    const rest = this.rest();
    const [next, ...others] = rest;
    if (!next) return this.modalRef.close();
    this.checkouts.set(rest);
    if (others.length) this.step.set(CheckoutModalStep.List);
    else this.start(next);
  }

  private keep(checkout: Checkout): void {
    this.checkout.set(checkout);
    // The list gets the new copy too, or going back to it would show the old amounts.
    this.checkouts.update((all) => all.map((each) => (each.token === checkout.token ? checkout : each)));
  }

  /** Nothing, if nothing is left to pay. */
  private async refresh({ token, transactions }: Checkout): Promise<Checkout | undefined> {
    const fresh = await this.checkoutApi.read(token);
    const open = fresh.transactions.filter(({ balance }) => balance > 0);
    // The same number of transactions is still open and each amount fits its balance, so nothing
    // has to be changed at the server.
    const isSame = open.length === transactions.length && open.every(({ balance, checkout }) => checkout.amount <= balance);
    if (isSame || !open.length) return open.length ? fresh : undefined;
    // An amount is cut to what is open: 100 with a balance of 60 becomes 60, while 50 with a
    // balance of 80 stays 50.
    const rows = open.map((row) => ({ ...row, checkout: { amount: Math.min(row.checkout.amount, row.balance) } }));
    const parts = rows.map(({ id, checkout: { amount } }) => ({ transaction_id: id, amount }));
    // The rest may be too little to be paid online: then the refusal says so, and what is left stands there all the same.
    return this.checkoutApi.change(token, parts).catch(() => ({ ...fresh, amount: totalOf({ transactions: rows }), transactions: rows }));
  }
}
