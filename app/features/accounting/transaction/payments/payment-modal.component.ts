/*
 * Records a payment on an invoice or edits one, with the amount limited by what is left to pay.
 * The form model is built once from the data of the dialog, and `save` sends it by one of three
 * requests. If the host rejects the input, the invoice is read again and the limit adjusted, so
 * the user can correct the amount in the open dialog. The transaction is a signal for that reason:
 * texts and excess follow when it is replaced.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { FormArray, FormGroup } from '@angular/forms';
import { withoutBar, withoutNotice } from '@app/core/http/request-context';
import { difference, sum } from '@app/core/model/money';
import { ExplanationMessageComponent } from '@app/ui/display/explanation-message/explanation-message.component';
import { UploadFilesComponent } from '@app/ui/files/fields/upload-files.component';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { AmountLimit } from '@app/ui/forms/options/amount-limit.options';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { NotifyService } from '@app/ui/notify/notify.service';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { FileOther } from '@app/ui/services/media/file-other';
import { firstValueFrom } from 'rxjs';
import type { Payment } from '../api/payment';
import { PaymentApi } from '../api/payment.api';
import type { Transaction } from '../api/transaction';
import { TransactionApi } from '../api/transaction.api';
import { PaymentMethodFieldsComponent } from './payment-method-fields.component';
import { PaymentFormModel } from './payment.form';
import { PaymentService } from './payment.service';

export interface PaymentModalData {
  transaction: Transaction;
  /** Without one, a new one is recorded. */
  payment?: Payment;
  /** Its day and amount stay. */
  isPatch: boolean;
}

/** Closes with true when the invoice is no longer as it was. */
@Component({
  selector: 'payment-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    CurrencyFormatPipe,
    ExplanationMessageComponent,
    ModalModule,
    PaymentMethodFieldsComponent,
    PicklineFormsModule,
    UploadFilesComponent,
  ],
  templateUrl: './payment-modal.component.html',
  styles: `
    p {
      margin-bottom: var(--space-4);
      color: var(--muted);
    }
  `,
})
export class PaymentModalComponent extends ModalBase<PaymentModalData, boolean> {
  private readonly currencyService = inject(CurrencyService);
  private readonly notifyService = inject(NotifyService);
  private readonly paymentApi = inject(PaymentApi);
  private readonly paymentService = inject(PaymentService);
  private readonly transactionApi = inject(TransactionApi);

  /**
   * Decides between recording and editing for as long as the dialog is open.
   */
  protected readonly payment = this.modalRef.data.payment;
  protected readonly transaction = signal(this.modalRef.data.transaction);
  /** Somebody else has changed the invoice while the dialog was open. */
  protected readonly isOutdated = signal(false);
  protected readonly heading = this.payment ? $localize`Edit payment` : $localize`Record payment`;
  protected readonly button = this.payment ? $localize`Save` : $localize`Record payment`;
  protected readonly fileType = FileOther.TransactionPaymentReceipt;
  protected readonly payers = (this.transaction().clients ?? []).map(({ id, name }) => ({ key: id, value: name }));
  /**
   * A function, so that the message names the limit and currency in force when it is shown.
   */
  protected readonly messages = {
    max: ({ max }: { max: number }) =>
      $localize`No more than ${this.currencyService.getAmount(max, this.transaction().currency)}:amount: is left to pay`,
  };

  /**
   * Has to stay below the services, `payment` and `transaction`, since `getMost` reads them while
   * the fields are being initialised.
   */
  private readonly model = new PaymentFormModel(
    this.transaction(),
    this.payment,
    this.getMost(),
    inject(DateFormatService).today(),
    this.modalRef.data.isPatch,
  );
  protected readonly fields = this.model.formGroup;
  /** New ones go as a list, and the host names their fields so. */
  protected readonly form = this.payment ? this.fields : new FormGroup({ payments: new FormArray([this.fields]) });
  /**
   * Taken from the inner group, so it works whether or not `form` wraps that group in a list.
   */
  private readonly amount = controlValueSignal(this.fields.controls.amount);
  /** Becomes a credit, where that may be. */
  protected readonly beyond = computed(() => {
    const { balance } = this.transaction();
    // With $40.00 left and $55.00 entered, $15.00 is beyond. An edited payment, a settled invoice
    // or one that allows no overpayment gives 0.
    const more = difference(this.amount(), balance);
    // Whatever is settled takes no payment at all.
    return !this.payment && balance > 0 && more > 0 && this.paymentService.isAllowedToMakeOverPayment(this.transaction()) ? more : 0;
  });

  /**
   * An arrow function, so it keeps `this` when it is handed over as a value.
   */
  protected readonly save = async (entered: object): Promise<void> => {
    try {
      await this.send(entered);
      this.notifyService.success(this.payment ? $localize`Changes have been saved` : $localize`Payment has been recorded`);
    } catch (error) {
      // Only a 422 means that the input was refused, perhaps because the balance has moved. Other
      // failures say nothing about the invoice, so it is not read again.
      if (error instanceof HttpErrorResponse && error.status === 422) await this.refresh();
      // Thrown on after the refresh, so that the caller learns that saving failed.
      throw error;
    }
  };

  private send(entered: object): Promise<unknown> {
    const { payment } = this;
    const context = withoutBar();
    const { id: transaction_id, balance } = this.transaction();
    // Takes the values from `fields`, because `entered` has them inside the `payments` list here.
    // The balance that the dialog works with goes along.
    if (!payment) return this.paymentApi.create([{ ...this.fields.value, transaction_id, balance }], context);
    return this.modalRef.data.isPatch
      ? this.paymentApi.patch(payment.id, entered, context)
      : this.paymentApi.update(payment.id, entered, context);
  }

  /**
   * The largest amount that may be entered, for the form at the start and again after a refresh.
   */
  private getMost(): number {
    const transaction = this.transaction();
    // The payment's own amount is already taken off the balance and has to be added back: with
    // $40.00 left after a payment of $60.00, it may grow to $100.00.
    if (this.payment) return sum([transaction.balance, this.payment.amount]);
    return this.paymentService.isAllowedToMakeOverPayment(transaction) ? AmountLimit.MAX : transaction.balance;
  }

  /** Shows what is left now: without it, a payment that somebody else has recorded would stand in the way for good. */
  private async refresh(): Promise<void> {
    const reading = this.transactionApi.getItem(this.transaction().id, { include: ['client', 'clients'] }, withoutNotice());
    // A failed reading becomes null, so that it doesn't replace the error that `save` is about to
    // throw on.
    const now = await firstValueFrom(reading).catch(() => null);
    // The same balance means the refusal had another cause, and the dialog stays as it is. A
    // failed reading has no balance, so it passes on and counts as outdated.
    if (now?.balance === this.transaction().balance) return;
    this.isOutdated.set(true);
    // It may be gone.
    if (!now) return;
    // Must come before the limit is set, as `getMost` reads the balance from this signal.
    this.transaction.set(now);
    this.model.limitAmount(this.getMost());
  }
}
