/*
 * Shows staff the online payments between users, with the fraud status of both sides, and lets
 * them cancel one. A single selection decides which payments a staff member may see, and the list,
 * the details and the cancelling all start from it. Each chosen payment is joined with its
 * checkout, which knows payer and receiver, and with its invoice. That join relies on the
 * selection having left out payments without a token or a known receiver.
 */
import type { FraudPayment, PaymentParty } from '@app/back-office/fraud-payments/fraud-payment';
import { SupportPermission } from '@app/back-office/shell/api/staff-permissions';
import { FraudStatus } from '@app/core/user/fraud-status';
import type { Call } from '../../core/call';
import { notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { fullName } from '../../core/user';
import { accounts } from '../accounting/accounts';
import { mayCancel } from '../accounting/online-rules';
import { type PaymentRow, paymentTable, transactionTable } from '../accounting/rows';
import { users } from '../accounts/users';
import { checkouts } from '../payments/checkouts';
import { customerSources } from '../payments/customer-sources';
import { cancelPayment } from '../payments/online-payments';
import { looksAfter } from '../staff-users/access';

function partyOf(call: Call, id: number | undefined): PaymentParty | null {
  // An unknown or absent id gives null, so a payment can still be shown when its sender is gone.
  const user = call.store.find(users, id);
  if (!user) return null;
  const { created_at, email, fraud_status = null, role } = user;
  return { id: user.id, role: role!, name: fullName(user), email, created_at, fraud_status };
}

const checkoutOf = ({ store }: Call, { online }: PaymentRow) =>
  store.all(checkouts).find(({ payment }) => payment?.token === online?.token);

/** Between users, and of an organization that the staff member looks after. */
function paymentsOf(call: Call): readonly PaymentRow[] {
  // Indexed once, so that the checkouts aren't searched again for each payment. Those without a
  // payment share the key undefined, which is never asked for, as a token is required first.
  const known = new Map(call.store.all(checkouts).map((checkout) => [checkout.payment?.token, checkout]));
  return call.store.all(paymentTable).filter(({ is_refund, online }) => {
    const receiver = online?.token && !is_refund && call.store.find(users, known.get(online.token)?.receiverId);
    return !!receiver && looksAfter(call, receiver);
  });
}

/**
 * Only for payments from paymentsOf: their token and checkout are taken for granted here.
 */
function tell(call: Call, payment: PaymentRow): FraudPayment {
  const checkout = checkoutOf(call, payment)!;
  const { gateway, made_at, status, token } = payment.online!;
  const invoice = call.store.find(transactionTable, payment.transaction_id);
  return {
    id: payment.id,
    token: token!,
    created_at: made_at ?? payment.date,
    amount: payment.amount,
    currency: checkout.currency,
    gateway,
    status,
    can_cancel: mayCancel(payment, call),
    account: call.store.find(accounts, invoice?.account_id)?.name ?? '',
    sender: partyOf(call, checkout.payerId),
    receiver: partyOf(call, checkout.receiverId),
  };
}

/**
 * A missing party doesn't count as Safe, so with only_unsafe it is enough to keep the payment in
 * the list.
 */
const isSafe = (party: PaymentParty | null): boolean => party?.fraud_status === FraudStatus.Safe;

/**
 * No wish fits everybody. A party without a status, or none at all, is compared as NoStatus, in
 * text form because the query holds text.
 */
const fits = (party: PaymentParty | null, asked: unknown): boolean =>
  !asked || String(party?.fraud_status ?? FraudStatus.NoStatus) === asked;

function list(call: Call) {
  const { amount, only_unsafe, payment_status, receiver_fraud_status, sender_fraud_status } = call.query;
  // Status and least amount are tested on the bare rows, the parties only after tell has looked
  // them up.
  const found = paymentsOf(call)
    .filter((payment) => (!payment_status || payment.online!.status === payment_status) && payment.amount >= Number(amount ?? 0))
    .map((payment) => tell(call, payment))
    .filter(({ receiver, sender }) => fits(receiver, receiver_fraud_status) && fits(sender, sender_fraud_status))
    .filter(({ receiver, sender }) => only_unsafe !== '1' || !isSafe(receiver) || !isSafe(sender));
  return call.page(found.sort((one, other) => other.created_at.localeCompare(one.created_at)));
}

export const fraudPaymentRoutes = routes((api) => {
  const access = { staff: SupportPermission };
  api.get('/admin/fraud/payments', access, list);
  api.get('/admin/fraud/payments/:id', access, (call) => {
    // A payment outside the selection is not found, even if it exists.
    const payment = paymentsOf(call).find(({ id }) => id === call.id);
    if (!payment) throw notFound();
    const { last4, type } = checkoutOf(call, payment)!.payment!;
    const sender = checkoutOf(call, payment)!.payerId;
    // Looks for the same last four digits and type with users other than the sender. Somebody with
    // two such sources is named once, and users who no longer exist are left out.
    const others = call.store.by(customerSources, 'last4', last4).filter((source) => source.userId !== sender && source.type === type);
    return {
      ...tell(call, payment),
      method: payment.method_details ?? `•••• ${last4}`,
      suspicious_users: [...new Set(others.map(({ userId }) => userId))].flatMap((id) => partyOf(call, id) ?? []),
    };
  });
  api.delete('/admin/fraud/payments/:token', access, (call) => {
    const token = call.asked.params['token']!;
    // Has to precede the cancelling, which is given just the token: this line ties it to a payment
    // that the staff member may see.
    if (!paymentsOf(call).some(({ online }) => online!.token === token)) throw notFound();
    cancelPayment(call, token, true);
  });
});
