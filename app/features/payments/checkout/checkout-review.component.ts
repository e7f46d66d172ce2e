/*
 * Lists the transactions of a checkout and, where part payment is allowed, keeps an amount field
 * for each. The rows and the form array run in parallel: the same index means the same
 * transaction, from the filling at the start through every removal. Sending turns both into one
 * request and gives back the checkout the host answers with. When that fails, the host is asked
 * what is still open, and rows that no longer are get dropped before the refusal goes on.
 */
import { ChangeDetectionStrategy, Component, type OnInit, ViewEncapsulation, computed, inject, input, output, signal } from '@angular/core';
import { FormArray, FormControl, FormGroup, Validators } from '@angular/forms';
import { sum } from '@app/core/model/money';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ErrorMessageComponent } from '@app/ui/forms/validation/error-message.component';
import { ModalModule } from '@app/ui/modal/modal.module';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { Checkout, CheckoutTransaction } from '../api/checkout';
import { CheckoutApi } from '../api/checkout.api';
import { isEnoughOnline } from '../api/online-minimum';
import { PayOnlineCode, payOnlineCodeI18n } from '../api/pay-online.service';
import { commonPlaceOf, isPartial, placeOf } from './checkout-steps';

/** Shows once more what will be paid. Where a part may be paid, it is typed here. */
@Component({
  selector: 'checkout-review',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // The labels of its fields are in their templates.
  encapsulation: ViewEncapsulation.None,
  imports: [BtnIconDirective, CurrencyFormatPipe, DateFormatPipe, ErrorMessageComponent, ModalModule, PicklineFormsModule],
  templateUrl: './checkout-review.component.html',
  styleUrl: './checkout-review.component.css',
})
export class CheckoutReviewComponent implements OnInit {
  readonly checkout = input.required<Checkout>();
  readonly hasBack = input(false);
  readonly back = output();
  readonly reviewed = output<Checkout>();

  private readonly checkoutApi = inject(CheckoutApi);

  protected readonly isMobile = inject(MediaService).isMobile;
  /**
   * Keyed by the error name that Validators.max sets when an amount exceeds the balance.
   */
  protected readonly messages = { max: $localize`More than is left to pay` };
  protected readonly removeTitle = (name: string) => $localize`Leave out ${name}:invoice:`;
  /**
   * Inside the arrow function the name means the imported function, not this field.
   */
  protected readonly isPartial = computed(() => isPartial(this.checkout()));
  /** What is left of the checkout: the payer may leave out some of it. */
  protected readonly rows = signal<readonly CheckoutTransaction[]>([]);
  /**
   * Empty when the transactions are for different homes.
   */
  protected readonly place = computed(() => commonPlaceOf(this.checkout()));
  protected readonly placeOf = placeOf;
  protected readonly form = new FormGroup({ payments: new FormArray<FormControl<number | null>>([]) });
  /**
   * Form values are not signals; without this the total and the refusal would not follow the
   * typing.
   */
  private readonly amounts = controlValueSignal(this.form.controls.payments);
  protected readonly total = computed(() => sum(this.amounts()));
  /** Fields without an amount speak for themselves. */
  protected readonly refusal = computed(() =>
    this.total() && !isEnoughOnline(this.total()) ? payOnlineCodeI18n[PayOnlineCode.MinAmount] : undefined,
  );

  /**
   * An arrow function in a field, so it keeps its component when it is handed on as a callback.
   */
  protected readonly send = async (): Promise<Checkout> => {
    // Without part payment there are no amounts to change, so the host is not asked.
    if (!this.isPartial()) return this.checkout();
    const amounts = this.form.getRawValue().payments;
    // Pairs by position. An empty field is null and would be sent as 0.
    const payments = this.rows().map(({ id }, index) => ({ transaction_id: id, amount: Number(amounts[index]) }));
    try {
      return await this.checkoutApi.change(this.checkout().token, payments);
    } catch (refusal) {
      // A failure to read again is swallowed, so that the payer sees the first refusal and not
      // this one.
      await this.leaveOutPaid().catch(() => undefined);
      throw refusal;
    }
  };

  ngOnInit(): void {
    const { transactions } = this.checkout();
    // Required inputs cannot be read before initialisation, so the rows are filled here and not
    // where they are declared.
    this.rows.set(transactions);
    for (const { balance, checkout } of transactions) {
      // With a balance of 80, amounts from 0.01 to 80 pass and 80.01 does not.
      const rules = [Validators.required, Validators.min(0.01), Validators.max(balance)];
      this.form.controls.payments.push(new FormControl(checkout.amount, rules));
    }
  }

  /** By somebody else, or in another tab. The refusal says which: if nothing is left, it stays in sight. */
  private async leaveOutPaid(): Promise<void> {
    const { transactions } = await this.checkoutApi.read(this.checkout().token);
    // A row is done when the host no longer lists it or nothing is left on its balance.
    const done = this.rows().filter((row) => !transactions.some(({ id, balance }) => id === row.id && balance > 0));
    // The index is looked up anew for each row, since every removal shifts the rest: with the
    // first and third of three done, the third is at index 1 by the time its turn comes.
    if (done.length < this.rows().length) done.forEach((row) => this.remove(this.rows().indexOf(row)));
  }

  /**
   * Both lists must lose the same index, or later amounts would be sent for the wrong
   * transactions.
   */
  protected remove(index: number): void {
    this.rows.update((rows) => rows.filter((_, place) => place !== index));
    this.form.controls.payments.removeAt(index);
  }
}
