import type { RecurringErrorCode } from '@app/features/accounting/recurring/api/recurring.helper';
import { recurringReasonI18n } from '@app/features/accounting/recurring/api/recurring-labels';
import { transactionReasonI18n } from '@app/features/accounting/transaction/api/transaction-labels';
import { difference } from '@app/core/model/money';
import { SubAdminPermissionError } from '@app/core/permissions/sub-admin-permission-error';
import { UserClientRole, UserRoleHelper } from '@app/core/user/user-role';
import type { PaymentRulesRecord } from '@app/features/accounting/transaction/api/payment';
import type { TransactionRulesRecord } from '@app/features/accounting/transaction/api/transaction';
import { ONLINE_METHODS } from '@app/features/accounting/transaction/api/payment-method';
import { TransactionCode } from '@app/features/accounting/transaction/api/transaction-code';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { ActionRule, type ActionRuleResult } from '@app/features/payments/api/action-rule';
import type { Call } from '../../core/call';
import { Refusal, forbidden } from '../../core/errors';
import { isGone, userTable } from '../../core/user';
import { clients } from '../contacts/clients';
import { isDisputed } from '../disputes/disputes';
import { serviceFees } from './accounts';
import { creditedWith, figuresOf, hasFailed, isPending, leftOf, paymentsOf, refundableOf, refundsOf, takenFrom } from './figures';
import { isHolding, isLocked, isSpendableOn, offeredOf } from './held';
import { type DiscountRow, type PaymentRow, type TransactionRow, paymentTable, transactionTable } from './rows';

const section = 'accounting';

/** Only the landlord's side changes the books, but for what a service pro has written there. */
export function rule(
  call: Call,
  action: 'create' | 'edit' | 'delete',
  reasons: readonly (TransactionCode | RecurringErrorCode | false)[],
  isOfPro = false,
): ActionRuleResult {
  if (!isOfPro && !UserRoleHelper.isLandlordStackRole(call.me.role)) return ActionRule.hide();
  const code = call.may(section, action) ? reasons.find((reason) => reason !== false) : SubAdminPermissionError.NoAccessToResource;
  return code ? ActionRule.forbid(code) : ActionRule.allow();
}

const voided = ({ is_void }: TransactionRow) => is_void && TransactionCode.IsVoid;
/** It stands for a payment, and can't be changed without that. */
const isReturn = ({ category }: TransactionRow) => category === TransactionCategory.Refund && TransactionCode.IsReturn;
/** Whoever owes it can't say that it is paid, or that it isn't. */
const ofService = ({ account_id }: TransactionRow) => serviceFees.includes(account_id) && TransactionCode.IsOfService;
/** Whoever owes it can't change it, as long as the service pro who has written it is there to ask. */
function foreign({ billed_by }: TransactionRow, call: Call) {
  const pro = call.store.find(userTable, billed_by);
  return !!pro && pro.id !== call.me.accountId && !isGone(pro, call) && TransactionCode.IsFromPro;
}
/** Service pros look after what they have billed, and read what others have booked for them. */
const isOfPro = ({ accountId, billed_by }: TransactionRow, { me }: Call): boolean =>
  UserRoleHelper.isProfessionalRole(me.role) && (billed_by ?? accountId) === me.accountId;
/** Whoever has paid a service pro keeps the invoice for it. */
const paidToPro = (transaction: TransactionRow, call: Call) =>
  isOfPro(transaction, call) && figuresOf(transaction, call.store).paid > 0 && TransactionCode.IsPaidToPro;
const locked = (transaction: TransactionRow, call: Call) => isLocked(transaction, call) && TransactionCode.LeaseEnded;
const disputed = (transaction: TransactionRow, { store }: Call) =>
  paymentsOf(transaction, store).some((payment) => isDisputed(payment, store)) && TransactionCode.IsDisputed;
const settled = (transaction: TransactionRow, { store }: Call) => !figuresOf(transaction, store).balance && TransactionCode.IsPaid;

type Rules<R, Names extends string> = Record<Names, (row: R, call: Call) => ActionRuleResult>;

export const transactionRules: Rules<TransactionRow, keyof TransactionRulesRecord['attributes']> = {
  can_edit: (transaction, call) =>
    rule(
      call,
      'edit',
      [
        voided(transaction),
        ofService(transaction),
        foreign(transaction, call),
        transaction.category === TransactionCategory.Credits && TransactionCode.IsCredit,
        isReturn(transaction),
      ],
      isOfPro(transaction, call),
    ),
  can_delete(transaction, call) {
    const isPaid = paymentsOf(transaction, call.store).length > 0 && TransactionCode.HasPayments;
    const reasons = [ofService(transaction), foreign(transaction, call), paidToPro(transaction, call), isPaid];
    return rule(call, 'delete', reasons, isOfPro(transaction, call));
  },
  can_void: (transaction, call) =>
    rule(
      call,
      'edit',
      [
        voided(transaction),
        ofService(transaction),
        foreign(transaction, call),
        isReturn(transaction),
        paymentsOf(transaction, call.store).some(isPending) && TransactionCode.IsPending,
        disputed(transaction, call),
        paymentsOf(transaction, call.store).some(({ is_reconciled }) => is_reconciled) && TransactionCode.HasReconciled,
        isHolding(transaction) && figuresOf(transaction, call.store).paid > 0 && TransactionCode.IsHeld,
        paymentsOf(transaction, call.store).some((payment) => payment.debited_from && refundableOf(payment, call.store)) &&
          TransactionCode.IsPaidByHeld,
      ],
      // They delete theirs, unless a payment has failed or went back.
      isOfPro(transaction, call) && !paidToPro(transaction, call) && paymentsOf(transaction, call.store).length > 0,
    ),
  can_unvoid: (transaction, call) =>
    transaction.is_void
      ? rule(call, 'edit', [foreign(transaction, call), disputed(transaction, call)], isOfPro(transaction, call))
      : ActionRule.hide(),
  can_record_payment: (transaction, call) =>
    rule(
      call,
      'edit',
      [voided(transaction), ofService(transaction), settled(transaction, call), locked(transaction, call)],
      isOfPro(transaction, call),
    ),
  can_apply: (transaction, call) =>
    transaction.category === TransactionCategory.Income
      ? rule(call, 'edit', [
          voided(transaction),
          settled(transaction, call),
          locked(transaction, call),
          !transaction.client_ids.some((id) => offeredOf(id, call).some((held) => isSpendableOn(transaction, held))) &&
            TransactionCode.NothingHeld,
        ])
      : ActionRule.hide(),
  can_add_discount: (transaction, call) =>
    rule(call, 'edit', [voided(transaction), ofService(transaction), foreign(transaction, call), settled(transaction, call)]),
};

const invoiceOf = ({ transaction_id }: PaymentRow | DiscountRow, { store }: Call): TransactionRow =>
  store.find(transactionTable, transaction_id)!;

export const discountRules: Rules<DiscountRow, 'can_edit' | 'can_delete'> = {
  can_edit: (discount, call) => rule(call, 'edit', [voided(invoiceOf(discount, call))]),
  can_delete: (discount, call) => rule(call, 'edit', [voided(invoiceOf(discount, call))]),
};

/** It would leave less than nothing to pay. */
const settledSince = (payment: PaymentRow, call: Call) => {
  const invoice = invoiceOf(payment, call);
  return (
    payment.is_refund &&
    !invoice.asks_nothing &&
    payment.amount > difference(invoice.amount, figuresOf(invoice, call.store).settled) &&
    TransactionCode.IsSettledSince
  );
};

/** Where the money goes back to that this payment has spent, or given back. */
const lockedOrigin = ({ debited_from, refund_of }: PaymentRow, call: Call) => {
  const origin = call.store.find(paymentTable, debited_from ?? refund_of);
  return !!origin && locked(invoiceOf(origin, call), call);
};

/** Deleted with its refund, the payment would be held again in full, and could go back a second time. */
const givenBack = (payment: PaymentRow, { store }: Call) =>
  !!payment.debited_from && refundsOf(payment, store).length > 0 && TransactionCode.HasRefund;

const taken = (payment: PaymentRow, { store }: Call) =>
  (!!payment.spent || takenFrom(payment, store).length > 0) && TransactionCode.IsDebited;

/** A refund has no news of the provider's. Its method tells. */
export const wentOnline = ({ is_refund, method, online }: PaymentRow): boolean =>
  !!online || (is_refund && ONLINE_METHODS.includes(method!));

/** What a service pro has marked as paid: what the landlord has written down of it stays. */
const isRecordedByPro = (payment: PaymentRow, call: Call): boolean =>
  isOfPro(invoiceOf(payment, call), call) && (payment.recorded_by ?? payment.accountId) === call.me.accountId;

export const paymentRules: Rules<PaymentRow, keyof PaymentRulesRecord['attributes']> = {
  can_edit: (payment, call) =>
    payment.is_refund
      ? ActionRule.hide()
      : rule(call, 'edit', [voided(invoiceOf(payment, call)), ofService(invoiceOf(payment, call))], isRecordedByPro(payment, call)),
  can_refund(payment, call) {
    const invoice = invoiceOf(payment, call);
    if (payment.is_refund || isReturn(invoice) || hasFailed(payment)) return ActionRule.hide();
    return rule(call, 'edit', [
      ofService(invoice),
      isPending(payment) && TransactionCode.IsPending,
      isDisputed(payment, call.store) && TransactionCode.IsDisputed,
      !leftOf(payment, call.store) && (taken(payment, call) || TransactionCode.IsRefunded),
      locked(invoice, call),
    ]);
  },
  can_delete: (payment, call) =>
    rule(
      call,
      'edit',
      [
        ofService(invoiceOf(payment, call)),
        wentOnline(payment) && TransactionCode.IsOnline,
        [payment, ...creditedWith(payment, call.store), ...refundsOf(payment, call.store)].some(({ is_reconciled }) => is_reconciled) &&
          TransactionCode.IsReconciled,
        ...[payment, ...creditedWith(payment, call.store)].map((each) => taken(each, call)),
        givenBack(payment, call),
        payment.is_refund && voided(invoiceOf(payment, call)),
        settledSince(payment, call),
        lockedOrigin(payment, call),
      ],
      isRecordedByPro(payment, call),
    ),
};

/** What a page has not offered, or no longer offers, is refused for the same reason. */
export function demandAllowed({ allowed, code }: ActionRuleResult, field?: string): void {
  if (allowed) return;
  const reason = { ...transactionReasonI18n, ...recurringReasonI18n }[code as TransactionCode | RecurringErrorCode];
  if (!reason) throw forbidden(undefined, code ?? undefined);
  throw new Refusal(422, { message: reason, code, ...(field && { errors: { [field]: [reason] } }) });
}

/** A tenant may pay more than is asked: the rest becomes a credit. */
export const isOverpayable = ({ category, client_ids }: TransactionRow, { store }: Call): boolean =>
  category === TransactionCategory.Income && store.find(clients, client_ids[0])?.role === UserClientRole.Tenant;
