/*
 * Builds the menu of a payment and carries out what is chosen there: record, edit, refund, delete
 * or cancel. Forms are loaded when needed and get a freshly read payment, while deleting and
 * cancelling ask for confirmation first. The outcome comes back as a boolean through each of these
 * ways, and the service keeps no state of its own between calls.
 */
import { Injectable, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { WaitingService } from '@app/shell/waiting/waiting.service';
import { ModalService } from '@app/ui/modal/modal.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction, editAction } from '@app/ui/patterns/actions/common-actions';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { firstValueFrom } from 'rxjs';
import { byRule } from '../actions/rule-action';
import type { Payment } from '../api/payment';
import { PaymentApi, PaymentApiConfig } from '../api/payment.api';
import type { Transaction } from '../api/transaction';
import { TransactionAccountSection } from '../api/transaction-account';
import { DepositRoute } from '../api/transaction-route';
import { TransactionCategory } from '../api/transaction-terms';
import type { PaymentModalData } from './payment-modal.component';

type Id = number | string;

/**
 * Put on the entries that change something. The receipt goes without it, as printing changes
 * nothing.
 */
const right = { section: PermissionSection.Accounting, action: PermissionAction.Edit };

/** Credits and returns are as large as their payments, and go with the last of them. */
const isWhole = ({ amount, is_refund }: Payment, transaction: Transaction): boolean =>
  !is_refund && [TransactionCategory.Credits, TransactionCategory.Refund].includes(transaction.category) && amount === transaction.amount;

/** Each tells whether the books have changed, so that the caller can load anew. */
@Injectable({ providedIn: 'root' })
export class PaymentActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly currencyService = inject(CurrencyService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly modalService = inject(ModalService);
  private readonly paymentApi = inject(PaymentApi);
  private readonly waitingService = inject(WaitingService);

  /** The menu of one payment. */
  actionsFor(payment: Payment, transaction: Transaction): Action[] {
    const { id, online, is_reconciled, debited_from, rules } = payment;
    return [
      editAction({
        // A payment that came online, is reconciled or was debited from an account is only
        // patched: its day and amount stay as they are.
        run: () => this.edit(id, transaction, !!online || is_reconciled || !!debited_from),
        ...byRule(rules.can_edit),
        right,
        type: 'edit-payment',
      }),
      {
        label: $localize`Refund`,
        icon: 'ri-reply-line',
        // A deposit goes back with all that was paid on it.
        ...(transaction.meta.account_section === TransactionAccountSection.Deposits
          ? {
              link: DepositRoute.Return,
              queryParams: {
                client_id: payment.client_id,
                lease_id: transaction.item_id,
                account_id: `${transaction.account_id}|${transaction.currency}`,
              },
            }
          : { run: () => this.refund(id) }),
        ...byRule(rules.can_refund),
        right,
        type: 'refund-payment',
      },
      {
        label: $localize`Cancel payment`,
        icon: 'ri-close-circle-line',
        isShown: !!online?.can_cancel,
        // The assertions lean on `isShown`: the entry appears only if `online` is there and can be
        // cancelled.
        run: () => this.cancelOnline(online!.token!),
        right,
        type: 'cancel-payment',
      },
      {
        label: $localize`View receipt`,
        icon: 'ri-printer-line',
        run: () => this.waitingService.print(PaymentApiConfig.PRINT(id)),
        type: 'view-receipt',
      },
      deleteAction({
        // The type tells the caller whether the transaction goes too. For a return of $100.00 paid
        // in one sum it is "delete"; paid as $60.00 and $40.00, neither part equals the whole, and
        // both have "delete-payment".
        run: () => this.delete(payment, transaction),
        ...byRule(rules.can_delete),
        right,
        // Its page closes then.
        type: isWhole(payment, transaction) ? 'delete' : 'delete-payment',
      }),
    ];
  }

  create(transaction: Transaction): Promise<boolean> {
    return this.openForm({ transaction, isPatch: false });
  }

  /**
   * Reads the payment before the form opens, so the form starts from current data with its files.
   * If reading fails, the promise rejects and no form appears.
   */
  async edit(paymentId: Id, transaction: Transaction, isPatch: boolean): Promise<boolean> {
    return this.openForm({ transaction, payment: await this.read(paymentId), isPatch });
  }

  async refund(paymentId: Id): Promise<boolean> {
    // Loading of the dialog starts before the payment is read, so both run at the same time. The
    // import is not awaited here, as `run` takes the promise.
    const dialog = import('./payment-refund-modal.component').then((file) => file.PaymentRefundModalComponent);
    // The refund needs the transaction of the payment and not its files, so it replaces the
    // default `include`.
    return this.dialogAction.run(dialog, await this.read(paymentId, ['transaction']), $localize`Payment has been refunded`);
  }

  /**
   * Spells out all that disappears along with the payment before asking. Cancelling the question
   * leaves the books alone.
   */
  async delete(payment: Payment, transaction: Transaction): Promise<boolean> {
    const { id, amount, credit, currency, debited_from, is_refund, refunded } = payment;
    const money = this.currencyService.getAmount(amount, currency);
    // Conditions that don't hold leave a falsy value in the list, which is filtered out before
    // joining. A plain payment gives one line; one with a refund and a credit gives three.
    const consequences = [
      is_refund
        ? $localize`Are you sure you would like to delete this refund of ${money}:amount:? Its payment counts in full again.`
        : $localize`Are you sure you would like to delete this payment of ${money}:amount:?`,
      !!refunded && $localize`What was refunded of it is deleted too.`,
      debited_from && $localize`The money will be held again: ${debited_from.name}:account:.`,
      credit &&
        $localize`The credit of ${this.currencyService.getAmount(credit.amount, currency)}:amount:, which was paid with it, is deleted too.`,
      isWhole(payment, transaction) &&
        (transaction.category === TransactionCategory.Credits
          ? $localize`The credit consists of this payment, and is deleted with it.`
          : $localize`The return consists of this payment, and is deleted with it.`),
    ];
    const done = await this.confirmAction.run({
      title: is_refund ? $localize`You're about to delete this refund` : $localize`You're about to delete this payment`,
      description: consequences.filter(Boolean).join('\n'),
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Delete`,
      success: is_refund ? $localize`Refund has been deleted` : $localize`Payment has been deleted`,
      // Passed as a function, so that nothing is sent until the confirmation calls it.
      send: () => this.paymentApi.delete(id),
    });
    // Callers get a strict boolean, whatever the confirmation hands back.
    return !!done;
  }

  /** Takes all along that was paid together. */
  async cancelOnline(token: string): Promise<boolean> {
    // The token stands for the whole transfer and not for one payment, so the question has to name
    // the others that are cancelled with it.
    const consequences = [
      $localize`Are you sure you want to cancel this transfer? The receiver will be notified via email about the cancellation.`,
      $localize`Canceling this payment will also cancel all other payments that were made at the same time.`,
    ];
    const done = await this.confirmAction.run({
      title: $localize`You're about to cancel this payment`,
      description: consequences.join('\n\n'),
      success: $localize`Your payment was cancelled.`,
      send: () => this.paymentApi.cancelOnline(token),
    });
    return !!done;
  }

  /**
   * Takes the first answer as a promise. Menus may hold a payment without its files or
   * transaction, hence `include`.
   */
  private read(paymentId: Id, include: ('files' | 'transaction')[] = ['files']): Promise<Payment> {
    return firstValueFrom(this.paymentApi.getItem(paymentId, { include }));
  }

  /**
   * Shared by `create` and `edit`; the presence of `payment` in the data decides which of the two
   * the form does. A form closed without a result counts as no change.
   */
  private async openForm(data: PaymentModalData): Promise<boolean> {
    // Imported on demand, and only the type of its data at the top, so the form's code is not
    // loaded with this service.
    return !!(await this.modalService.ask(
      import('./payment-modal.component').then((file) => file.PaymentModalComponent),
      data,
    ));
  }
}
