/*
 * Pays a single invoice with money held for one of its clients. The payer, the account and the
 * amount are chosen in the dialog, and the amount may not exceed the smaller of the two balances,
 * that of the account and that of the invoice. Saving sends a transfer with one item. When the
 * host answers with status 422, the invoice and the accounts are read again before the error is
 * passed on, so that the limit follows the new figures.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, computed, effect, inject, signal, viewChild } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { inBackground, withoutBar, withoutNotice } from '@app/core/http/request-context';
import { UploadFilesComponent } from '@app/ui/files/fields/upload-files.component';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { NotifyService } from '@app/ui/notify/notify.service';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { FileOther } from '@app/ui/services/media/file-other';
import { firstValueFrom } from 'rxjs';
import type { StoredFile } from '@app/core/model/stored-file';
import type { LiabilityAccount } from '../../transaction/api/liability-account';
import type { Transaction } from '../../transaction/api/transaction';
import { TransactionApi } from '../../transaction/api/transaction.api';
import { TransactionAccountNamePipe } from '../../transaction/shared/transaction.pipes';
import { AccountTransferApi } from '../api/account-transfer.api';
import { TransactionAccountLiabilityApi, liabilityKey, readLiabilityKey } from '../api/transaction-account-liability.api';
import { TransactionAccountLiabilitySelectComponent } from '../shared/transaction-account-liability-select.component';

/** Closes with true when the invoice is no longer as it was. */
@Component({
  selector: 'liability-apply-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    CurrencyFormatPipe,
    ModalModule,
    PicklineFormsModule,
    TransactionAccountLiabilitySelectComponent,
    TransactionAccountNamePipe,
    UploadFilesComponent,
  ],
  templateUrl: './liability-apply-modal.component.html',
})
export class LiabilityApplyModalComponent extends ModalBase<Transaction, boolean> {
  private readonly accountTransferApi = inject(AccountTransferApi);
  private readonly currencyService = inject(CurrencyService);
  private readonly liabilityApi = inject(TransactionAccountLiabilityApi);
  private readonly notifyService = inject(NotifyService);
  private readonly transactionApi = inject(TransactionApi);

  /**
   * Kept as a signal of its own, because refresh replaces the invoice that the dialog was opened
   * with.
   */
  protected readonly transaction = signal(this.modalRef.data);
  /** Somebody else has changed the invoice while the dialog was open. */
  protected readonly isOutdated = signal(false);
  protected readonly fileType = FileOther.TransactionPaymentReceipt;
  /** Money is held for each tenant by itself. */
  protected readonly payers = (this.modalRef.data.clients ?? []).map(({ id, name }) => ({ key: Number(id), value: name }));
  /**
   * Starts with the client of the invoice. With several payers choosePayer may move it to another
   * one.
   */
  protected readonly payer = new FormControl(this.modalRef.data.client_id);
  protected readonly payerId = controlValueSignal(this.payer);
  protected readonly isSure = new FormControl(false, { nonNullable: true });
  protected readonly form = new FormGroup({
    account_id: new FormControl<string | null>(null, Validators.required),
    amount: new FormControl<number | null>(null),
    date: new FormControl(inject(DateFormatService).today().format(), Validators.required),
    details: new FormControl('', Validators.maxLength(150)),
    files: new FormControl<StoredFile[]>([], { nonNullable: true }),
  });
  protected readonly value = controlValueSignal(this.form);
  protected readonly accounts = signal<readonly LiabilityAccount[]>([]);
  /**
   * Undefined as long as the select isn't drawn, hence the optional call in refresh.
   */
  private readonly accountSelect = viewChild(TransactionAccountLiabilitySelectComponent);
  /** No more than is held, nor than is left to pay. */
  private readonly most = computed(() => {
    // An invoice of 1,440 and an account of 100 give 100. While no account is chosen, Infinity
    // leaves the balance of the invoice as the limit.
    const account = this.accounts().find((each) => liabilityKey(each) === this.value().account_id);
    return Math.min(this.transaction().balance, account?.balance ?? Infinity);
  });
  protected readonly messages = {
    max: ({ max }: { max: number }) =>
      $localize`No more than ${this.currencyService.getAmount(max, this.transaction().currency)}:amount: can be applied`,
  };

  constructor() {
    super();
    // The limit changes with the chosen account and with a refreshed invoice, so the validators
    // are set anew whenever it does.
    effect(() => {
      const { amount } = this.form.controls;
      amount.setValidators([Validators.required, Validators.min(0.01), Validators.max(this.most())]);
      // Setting validators checks nothing by itself; without this line the amount would keep the
      // verdict of the former limit. No event is sent, since the value is still the same.
      amount.updateValueAndValidity({ emitEvent: false });
    });
    if (this.payers.length > 1) void this.choosePayer();
  }

  protected readonly save = async (): Promise<void> => {
    // The rest is date, details and files, which go into the body unchanged. The form must be
    // valid here, as account_id is taken to be set.
    const { account_id, amount, ...more } = this.form.getRawValue();
    const { id, balance } = this.transaction();
    const item = { transaction_id: Number(id), amount, balance, ...readLiabilityKey(account_id!) };
    try {
      await this.accountTransferApi.transfer({ ...more, client_id: this.payer.value, items: [item] }, withoutBar());
      this.notifyService.success($localize`Invoice has been paid with held money`);
    } catch (error) {
      // Awaited before the error is thrown on, so that the new balances are in place when the
      // caller deals with it.
      if (error instanceof HttpErrorResponse && error.status === 422) await this.refresh();
      throw error;
    }
  };

  /** The first one for whom something is held. */
  private async choosePayer(): Promise<void> {
    // Asks for one payer after the other, in the order of the invoice, and stops at the first with
    // an account. When nobody has one, the payer stays as it was.
    for (const { key } of this.payers) {
      const asked = { client_id: key, transaction_id: this.transaction().id };
      // A request that fails counts as nothing held, and the search goes on with the next payer.
      const held = await this.liabilityApi.getCategories(asked, inBackground()).catch(() => []);
      // The user may have chosen a payer while the request was running. That makes the control
      // dirty, and the choice must not be overwritten.
      if (!this.payer.pristine) return;
      if (held.length) return this.payer.setValue(key);
    }
  }

  /** Another window may have spent some of the money, or paid the invoice. */
  private async refresh(): Promise<void> {
    const reading = this.transactionApi.getItem(this.transaction().id, { include: ['account', 'account.parent'] }, withoutNotice());
    // A reading that fails gives undefined and leaves the invoice as it is; the refusal of the
    // transfer is still thrown by save.
    const [now] = await Promise.all([firstValueFrom(reading).catch(() => undefined), this.accountSelect()?.refresh()]);
    // Only the balance is compared. Where it is the same, the invoice isn't called outdated, for
    // instance when just the held money has become less.
    if (!now || now.balance === this.transaction().balance) return;
    this.isOutdated.set(true);
    // The new balance also passes through most, so the amount gets its new limit without further
    // steps.
    this.transaction.set(now);
  }
}
