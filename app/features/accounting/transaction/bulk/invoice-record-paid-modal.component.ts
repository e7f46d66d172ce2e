/*
 * Asks once for date, method, details and files, and records a payment with them on each ticked
 * invoice, all in one request. The amounts come with the modal's data and can't be changed here.
 * It ends in one of three ways: success runs `successCallback` and the form then closes the modal;
 * a refusal that names amounts closes it with that refusal, reworded for the fields of the page
 * behind; other errors are thrown on to the form, and the modal stays open.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { closeNotice, errorBody } from '@app/core/http/error-body';
import { withoutBar } from '@app/core/http/request-context';
import { UploadFilesComponent } from '@app/ui/files/fields/upload-files.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { NotifyService } from '@app/ui/notify/notify.service';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { FileOther } from '@app/ui/services/media/file-other';
import type { StoredFile } from '@app/core/model/stored-file';
import type { Transaction } from '../api/transaction';
import { PaymentApi } from '../api/payment.api';
import { PaymentMethodFieldsComponent } from '../payments/payment-method-fields.component';
import { methodControls } from '../payments/payment.form';

export interface InvoiceRecordPaid {
  /** All of one contact, if they are. */
  client?: { name: string };
  /**
   * The order matters: payments are sent in it, and a refusal names a payment by its place, which
   * `namesAmounts` looks up here.
   */
  checked: readonly { invoice: Transaction; amount: number }[];
  /** One for each currency. */
  totals: readonly { amount: number; currency: string }[];
  /**
   * Runs only after the payments were recorded. The caller needs it to tell success from "Cancel",
   * since neither closes with a refusal.
   */
  successCallback: () => void;
}

/** Records one payment on each of several invoices. Closes with the refusal of an amount, which stands on the page behind it. */
@Component({
  selector: 'invoice-record-paid-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PaymentMethodFieldsComponent, PicklineFormsModule, UploadFilesComponent],
  template: `
    <form modal [formGroup]="form" [send]="save" (sent)="modalRef.close()">
      <modal-title i18n>Mark as paid</modal-title>
      <modal-body>
        <p data-test="summary">
          <ng-container i18n>{count, plural, =1 {1 invoice} other {{{ count }} invoices}}</ng-container>
          <strong>{{ total }}</strong>
        </p>
        <div class="grid-form">
          <pickline-date-picker class="g-col-md-12" data-test="date" formControlName="date" i18n-label label="Date" validationField />
          <payment-method-fields [form]="form" />
          <upload-files formControlName="files" i18n-label label="Attachments" name="files" validationField [fileType]="fileType" />
          <control-checkbox data-test="sure" isBoolean [formControl]="isSure">
            @if (client) {
              <ng-container i18n
                ><strong>{{ total }}</strong> has been paid between me and <strong>{{ client }}</strong></ng-container
              >
            } @else {
              <ng-container i18n
                ><strong>{{ total }}</strong> has been paid</ng-container
              >
            }
          </control-checkbox>
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit" [disabled]="!isSure.value">Confirm</button>
      </modal-footer>
    </form>
  `,
  styles: `
    p {
      display: flex;
      justify-content: space-between;
      margin-bottom: var(--space-4);
      color: var(--muted);
    }

    p strong {
      color: var(--ink);
      font-size: var(--text-lg);
    }
  `,
})
export class InvoiceRecordPaidModalComponent extends ModalBase<InvoiceRecordPaid, HttpErrorResponse> {
  private readonly currencyService = inject(CurrencyService);
  private readonly notifyService = inject(NotifyService);
  private readonly paymentApi = inject(PaymentApi);

  protected readonly client = this.modalRef.data.client?.name;
  protected readonly count = this.modalRef.data.checked.length;
  /**
   * Sums of different currencies are joined as text, not added: "$2,036.25 + £525.20".
   */
  protected readonly total = this.modalRef.data.totals
    .map(({ amount, currency }) => this.currencyService.getAmount(amount, currency))
    .join(' + ');
  protected readonly fileType = FileOther.TransactionPaymentReceipt;
  /**
   * Kept out of `form`, so it is not sent with the payments; it only unlocks "Confirm".
   */
  protected readonly isSure = new FormControl(false, { nonNullable: true });
  /**
   * `save` spreads this value into each payment, so the names of the controls are also the names
   * of the fields sent.
   */
  protected readonly form = new FormGroup({
    date: new FormControl(inject(DateFormatService).today().format(), Validators.required),
    details: new FormControl('', Validators.maxLength(150)),
    files: new FormControl<StoredFile[]>([], { nonNullable: true }),
    ...methodControls(undefined, true),
  });

  /**
   * An arrow function, because the template passes it on as a value and `this` has to stay bound.
   */
  protected readonly save = async (): Promise<void> => {
    const same = this.form.value;
    // What differs is written after the spread and so wins over a control of the same name. Paying
    // 20 of an invoice that showed 120 sends an `amount` of 20 and a `balance` of 120.
    const payments = this.modalRef.data.checked.map(({ invoice: { id, balance }, amount }) => ({
      ...same,
      amount,
      // What was shown as left to pay: the host refuses it where somebody else has paid meanwhile.
      balance,
      transaction_id: Number(id),
    }));
    try {
      await this.paymentApi.create(payments, withoutBar());
    } catch (error) {
      const refusal = this.namesAmounts(error);
      // Errors that name no amount, a lost answer among them, are for the form of this modal to
      // show.
      if (!refusal) throw error;
      closeNotice(error);
      this.modalRef.close(refusal);
      // Without this the callback and the success notice would follow a refusal.
      return;
    }
    this.modalRef.data.successCallback();
    this.notifyService.success($localize`Payments have been recorded`);
  };

  /**
   * Turns the host's paths, which count payments from 0, into the names of the amount fields on
   * the page. If the second checked invoice has id 31, `payments.1.amount` becomes
   * `payment_amount_31` with the same texts. Undefined when no path has this form.
   */
  private namesAmounts(error: unknown): HttpErrorResponse | undefined {
    const found = Object.entries(errorBody(error).errors ?? {}).flatMap(([path, texts]) => {
      // Stays a string on purpose of the check below: '0' is truthy, so the first payment isn't
      // lost, as it would be with the number 0.
      const index = /^payments\.(\d+)\.amount$/.exec(path)?.[1];
      return index ? [[`payment_amount_${this.modalRef.data.checked[Number(index)]!.invoice.id}`, texts] as const] : [];
    });
    // Has the same shape as an answer of the host, with `errors` by field name. In a mixed refusal
    // only the amounts are kept.
    return found.length ? new HttpErrorResponse({ status: 422, error: { errors: Object.fromEntries(found) } }) : undefined;
  }
}
