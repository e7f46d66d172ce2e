/*
 * Turns the statuses, terms and refusal codes of invoices into texts and badges. The plain status
 * names come first, and the filter names and badges are read from them, so a renamed status
 * changes in all three places. These tables are filled on import from top to bottom, so the status
 * names and the badge helper must stay above the tables that use them. The Record types make the
 * build fail when an enum gains a value without a text.
 */
import type { EStatusOption } from '@app/ui/display/status/e-status-options';
import { TransactionCode } from './transaction-code';
import { type TransactionExtendedStatus, TransactionFilterStatus, TransactionStatus } from './transaction-status';
import { OperationType, TransactionSchedule } from './transaction-terms';

/**
 * The words differ from the enum in places: Unpaid reads "Open", and Refunded reads "Refund".
 */
export const transactionStatusI18n: Record<TransactionStatus, string> = {
  [TransactionStatus.Unpaid]: $localize`Open`,
  [TransactionStatus.Paid]: $localize`Paid`,
  [TransactionStatus.Partial]: $localize`Partial`,
  [TransactionStatus.Pending]: $localize`Pending`,
  [TransactionStatus.Refunded]: $localize`Refund`,
  [TransactionStatus.Void]: $localize`Void`,
};

/**
 * The first six entries reuse the status names. The last four exist for filtering and have texts
 * of their own. "Overdue" and "Waived" are written again in extendedTransactionEStatus, so change
 * them in both tables.
 */
export const transactionFilterStatusI18n: Record<TransactionFilterStatus, string> = {
  [TransactionFilterStatus.Unpaid]: transactionStatusI18n[TransactionStatus.Unpaid],
  [TransactionFilterStatus.Paid]: transactionStatusI18n[TransactionStatus.Paid],
  [TransactionFilterStatus.Partial]: transactionStatusI18n[TransactionStatus.Partial],
  [TransactionFilterStatus.Pending]: transactionStatusI18n[TransactionStatus.Pending],
  [TransactionFilterStatus.Refunded]: transactionStatusI18n[TransactionStatus.Refunded],
  [TransactionFilterStatus.Void]: transactionStatusI18n[TransactionStatus.Void],
  [TransactionFilterStatus.OpenAndOverdue]: $localize`Open and overdue`,
  [TransactionFilterStatus.WithBalance]: $localize`With balance`,
  [TransactionFilterStatus.Overdue]: $localize`Overdue`,
  [TransactionFilterStatus.Waive]: $localize`Waived`,
};

/**
 * Takes the text from transactionStatusI18n, so a badge and the plain name of a status can't drift
 * apart. Colour and icon are left to the caller.
 */
const badge = (status: TransactionStatus, color: EStatusOption['color'], icon: string): EStatusOption => ({
  text: transactionStatusI18n[status],
  color,
  icon,
});

/**
 * Overdue and waive are no members of TransactionStatus, so they can't go through the helper and
 * spell out their text. Some looks are shared: pending and overdue have the same icon and differ
 * by colour, while refunded, void and waived have the same colour and differ by icon.
 */
export const extendedTransactionEStatus: Record<TransactionExtendedStatus, EStatusOption> = {
  [TransactionStatus.Unpaid]: badge(TransactionStatus.Unpaid, 'inactive', 'ri-checkbox-blank-circle-fill'),
  [TransactionStatus.Paid]: badge(TransactionStatus.Paid, 'primary', 'ri-checkbox-circle-fill'),
  [TransactionStatus.Partial]: badge(TransactionStatus.Partial, 'info', 'ri-pie-chart-fill'),
  [TransactionStatus.Pending]: badge(TransactionStatus.Pending, 'progress', 'ri-time-fill'),
  [TransactionStatus.Refunded]: badge(TransactionStatus.Refunded, 'master', 'ri-reply-fill'),
  [TransactionStatus.Void]: badge(TransactionStatus.Void, 'master', 'ri-forbid-fill'),
  overdue: { text: $localize`Overdue`, color: 'danger', icon: 'ri-time-fill' },
  waive: { text: $localize`Waived`, color: 'master', icon: 'ri-blaze-fill' },
};

export const operationTypeI18n: Record<OperationType, string> = {
  [OperationType.Accrual]: $localize`Accrual`,
  [OperationType.Cash]: $localize`Cash`,
};

export const transactionScheduleI18n: Record<TransactionSchedule, string> = {
  [TransactionSchedule.Onetime]: $localize`One time`,
  [TransactionSchedule.Recurring]: $localize`Recurring`,
};

/**
 * Keyed by the code itself, so "transactions::is_paid" gives "Nothing is left to pay."
 * transactionCodeI18n spreads this table and adds the permission errors, so a text changed here
 * shows there too. Several texts tell the user what to do first, such as to delete a refund or
 * unmatch a bank line, and must stay in step with the rules behind the codes.
 */
export const transactionReasonI18n: Record<TransactionCode, string> = {
  [TransactionCode.IsVoid]: $localize`This invoice is void.`,
  [TransactionCode.HasPayments]: $localize`An invoice with payments can't be deleted. You can void it instead.`,
  [TransactionCode.IsPaid]: $localize`Nothing is left to pay.`,
  [TransactionCode.IsCredit]: $localize`A credit follows the payment that it holds.`,
  [TransactionCode.IsOnline]: $localize`This was paid online.`,
  [TransactionCode.IsPending]: $localize`The bank payment has not arrived yet.`,
  [TransactionCode.IsDisputed]: $localize`The payer has disputed the payment, and their bank has taken it back.`,
  [TransactionCode.IsReconciled]: $localize`This payment is reconciled.`,
  [TransactionCode.HasReconciled]: $localize`A payment of this invoice is reconciled. Unmatch it in the bank statement first.`,
  [TransactionCode.IsRefunded]: $localize`All of this payment was given back.`,
  [TransactionCode.HasRefund]: $localize`Some of this payment was given back. Delete its refund first.`,
  [TransactionCode.IsDebited]: $localize`Money of this payment was applied or returned.`,
  [TransactionCode.IsHeld]: $localize`A deposit or credit can be voided only while nothing is paid on it.`,
  [TransactionCode.IsPaidByHeld]: $localize`A deposit or credit has paid this invoice. Delete that payment first, then the money is held again.`,
  [TransactionCode.IsFromPro]: $localize`The service pro has written this invoice. You can pay it, and only they can take it back.`,
  [TransactionCode.IsPaidToPro]: $localize`Some or all of this invoice is paid. You can lower it to what was paid, but not delete it.`,
  [TransactionCode.IsOfService]: $localize`This is a fee of the service.`,
  [TransactionCode.IsReturn]: $localize`A return follows its payment.`,
  [TransactionCode.IsSettledSince]: $localize`The invoice was paid or discounted again since.`,
  [TransactionCode.LeaseEnded]: $localize`The lease has ended, and its deposit can't be changed any more.`,
  [TransactionCode.NothingHeld]: $localize`You hold no money for this contact.`,
};
