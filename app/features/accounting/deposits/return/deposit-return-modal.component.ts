/*
 * Sends the return of deposits that were picked before the dialog was opened. Amounts, account and
 * contact come from the opener, while the form adds the date, details and method, or a bank
 * account for the online way. After a success the opener is told through its callback, and save
 * leaves the dialog open for the closing message. When the host refuses single sources, the dialog
 * closes with an error rewritten to the field names of the page; other errors are thrown on.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { closeNotice, errorBody } from '@app/core/http/error-body';
import { withoutBar } from '@app/core/http/request-context';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { sum } from '@app/core/model/money';
import { StripeConnectSourceBankSelectComponent } from '@app/features/payments/pickers/stripe-connect-source-bank-select.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { WellDoneModule } from '@app/ui/modal/well-done/well-done.module';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import type { Payment } from '../../transaction/api/payment';
import { TransactionRoute } from '../../transaction/api/transaction-route';
import { TransactionStatus } from '../../transaction/api/transaction-status';
import { PaymentMethodFieldsComponent } from '../../transaction/payments/payment-method-fields.component';
import { methodControls } from '../../transaction/payments/payment.form';
import { DepositReturnApi } from '../api/deposit-return.api';

interface DepositReturn {
  client_id: number;
  account_id: number;
  /** Of one lease, with what goes back of each. */
  sources: readonly { payment: Payment; amount: number }[];
  /** The way the money came, at the cost of a bank account of the landlord. */
  isOnline: boolean;
  /** They are returned, however the dialog closes afterwards. */
  successCallback: () => void;
}

/** Records that deposits went back. Closes with the refusal of their amounts, which the page behind it shows. */
@Component({
  selector: 'deposit-return-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ModalModule,
    PaymentMethodFieldsComponent,
    PicklineFormsModule,
    RouterLinkDirective,
    StripeConnectSourceBankSelectComponent,
    WellDoneModule,
  ],
  templateUrl: './deposit-return-modal.component.html',
  styles: `
    p {
      margin-bottom: var(--space-4);
      color: var(--muted);
    }
  `,
})
export class DepositReturnModalComponent extends ModalBase<DepositReturn, HttpErrorResponse> {
  private readonly depositReturnApi = inject(DepositReturnApi);
  private readonly data = this.modalRef.data;
  /**
   * The total on the screen and the amount in the body both come from this sum, so they can't
   * differ.
   */
  private readonly amount = sum(this.data.sources.map(({ amount }) => amount));
  /**
   * Speaks for all sources: currency, client and item_id are read from it alone. There must be at
   * least one source, since an empty list would already fail here.
   */
  private readonly first = this.data.sources[0]!.payment;

  protected readonly total = inject(CurrencyService).getAmount(this.amount, this.first.currency);
  protected readonly client = this.first.client?.name ?? $localize`Hidden contact`;
  protected readonly list = TransactionRoute.List;
  protected readonly isDone = signal(false);
  protected readonly isSure = new FormControl(false, { nonNullable: true });
  protected readonly isOnline = this.data.isOnline;
  protected readonly form = new FormGroup({
    date: new FormControl(inject(DateFormatService).today().format(), Validators.required),
    details: new FormControl('', Validators.maxLength(150)),
    ...methodControls(undefined, true),
  });
  /**
   * Stands outside the form, because it is required for the online way only. Inside, it would keep
   * the form of a return by hand invalid.
   */
  protected readonly source = new FormControl<number | null>(null, Validators.required);

  /**
   * True means that the deposits went back, false that the dialog has closed with a refusal.
   */
  protected readonly save = async (): Promise<boolean> => {
    const { account_id, client_id, sources } = this.data;
    // All sources get the same params: the chosen bank account online, null by hand.
    const params = this.isOnline ? { source_id: this.source.value } : null;
    const body = {
      ...this.form.value,
      account_id,
      status: this.isOnline ? TransactionStatus.Unpaid : TransactionStatus.Paid,
      client_id,
      item_id: this.first.transaction.item_id,
      amount: this.amount,
      // What was shown as held: the host refuses it where another window has returned some of that meanwhile.
      sources: sources.map(({ payment: { id, meta }, amount }) => ({ id: Number(id), amount, balance: meta.balance, params })),
    };
    try {
      await this.depositReturnApi.refund(body, withoutBar());
      this.data.successCallback();
      return true;
    } catch (error) {
      // Only a refusal that names sources belongs on the page behind. With any other error the
      // dialog stays open, so that the user can try again.
      const refusal = this.namesSources(error);
      if (!refusal) throw error;
      // The texts are about to stand at the amounts, so the general notice of the same error is
      // closed.
      closeNotice(error);
      this.modalRef.close(refusal);
      return false;
    }
  };

  /** Its amounts stand on the page, by the ids of the payments. */
  private namesSources(error: unknown): HttpErrorResponse | undefined {
    // The host names a source by its place in the body, the page by the id of the payment. With
    // payment 60070 in second place, "sources.1.amount" becomes "refund_amount_60070". Paths of
    // other fields don't match and are left out.
    const found = Object.entries(errorBody(error).errors ?? {}).flatMap(([path, texts]) => {
      const index = /^sources\.(\d+)\.(?:amount|id)$/.exec(path)?.[1];
      // The index is text here, so "0" counts as found and the first source isn't lost.
      return index ? [[`refund_amount_${this.data.sources[Number(index)]!.payment.id}`, texts] as const] : [];
    });
    // Built as an answer with status 422, so that the page gets the errors in the form in which a
    // host sends them. Undefined tells save that no source was named.
    return found.length ? new HttpErrorResponse({ status: 422, error: { errors: Object.fromEntries(found) } }) : undefined;
  }
}
