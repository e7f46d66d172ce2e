/*
 * Lets support staff look through online payments between users, open one, find who else uses a
 * card or account with the same last digits, and cancel what has not arrived. Every payment route
 * starts from the same pairs of payment and checkout, already narrowed to receivers the staff
 * member looks after, so a payment outside that circle is answered as not found. The list filters
 * and sorts these pairs first, and turns only the rows of the asked page into answers.
 */
import type { FraudPayment, PaymentParty } from '@app/back-office/fraud-payments/fraud-payment';
import { SupportPermission } from '@app/back-office/shell/api/staff-permissions';
import { FraudStatus } from '@app/core/user/fraud-status';
import { TransactionStatus } from '@app/features/accounting/transaction/api/transaction-status';
import { PaymentSourceType } from '@app/features/payments/api/payment-source-type';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import { VerificationStatus } from '@app/features/verification/api/verification-status';
import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import type { Rows } from '../../core/store';
import { fullName } from '../../core/user';
import { accounts } from '../accounting/accounts';
import { mayCancel } from '../accounting/online-rules';
import { figuresOf } from '../accounting/figures';
import { type PaymentRow, type TransactionRow, paymentTable, transactionTable } from '../accounting/rows';
import { users } from '../accounts/users';
import { sourceOfBank } from '../merchant-accounts/bank-rows';
import { payoutOf } from '../merchant-accounts/payout-rows';
import { bankFor } from '../merchant-accounts/payouts';
import { type CheckoutRow, checkoutOf } from '../payments/checkout-rows';
import { customerSources } from '../payments/customer-sources';
import { cancelPayment } from '../payments/online-payments';
import { isListed } from '../staff-users/access';
import { looksAfter } from '../staff-users/looks-after';
import { verificationOf } from '../verification/records';

const { NotVerified, Verified } = VerificationStatus;

/**
 * Gives null for an id without a user, so a payment whose payer is gone can still be shown.
 */
function partyOf(call: Call, id: number | undefined): PaymentParty | null {
  const user = call.store.find(users, id);
  if (!user) return null;
  const { created_at, email, fraud_status = null, mode, organization, role } = user;
  return { id: user.id, role: role!, mode, name: fullName(user), email, organization, created_at, fraud_status };
}

/**
 * The checkout was looked up by the token in `payment.online`, which is why the functions that
 * take a pair read `online` without checking it.
 */
interface Paid {
  readonly payment: PaymentRow;
  readonly checkout: CheckoutRow;
}

/** Between users, and of an organization that the staff member looks after. */
function paymentsOf(call: Call): readonly Paid[] {
  return call.store.all(paymentTable).flatMap((payment) => {
    const { is_refund, online } = payment;
    // A refund is given no checkout, and so drops out along with payments that have none and those
    // whose receiver no longer exists.
    const checkout = is_refund ? undefined : checkoutOf(online?.token, call.store);
    const receiver = checkout && call.store.find(users, checkout.receiverId);
    return receiver && looksAfter(call, receiver) ? [{ payment, checkout }] : [];
  });
}

function tell(call: Call, { checkout, payment }: Paid): FraudPayment {
  const { gateway, status, token } = payment.online!;
  const invoice = call.store.find(transactionTable, payment.transaction_id);
  return {
    id: payment.id,
    token: token!,
    created_at: madeAt(payment),
    amount: payment.amount,
    currency: checkout.currency,
    gateway,
    status: status!,
    can_cancel: mayCancel(payment, call),
    account: call.store.find(accounts, invoice?.account_id)?.name ?? '',
    sender: partyOf(call, checkout.payerId),
    receiver: partyOf(call, checkout.receiverId),
  };
}

/** Once nothing is left of it. */
function paidAt(invoice: TransactionRow, call: Call): string | null {
  if (figuresOf(invoice, call.store).status !== TransactionStatus.Paid) return null;
  // The dates are sorted as text, which is the order of time only while they are written year
  // first. The last one is the day on which the invoice was settled, even if it was paid in
  // several parts.
  const days = call.store.by(paymentTable, 'transaction_id', invoice.id).map(({ date }) => date);
  return days.sort().at(-1) ?? null;
}

/** To which the money has gone, or will go. */
function receivingBank({ checkout, payment }: Paid, invoice: TransactionRow | undefined, store: Rows): { last4: string } | undefined {
  const bank = invoice && bankFor({ accountId: checkout.receiverId }, invoice, store);
  // A payout already made for this payment says where the money went. Only without one does the
  // bank worked out from receiver and invoice count, and without an invoice there is none to work
  // out.
  return payoutOf(payment.id, store)?.source ?? (bank && sourceOfBank(bank, store));
}

/**
 * Serves both for sorting the list and as the `created_at` that staff see, so the two cannot
 * disagree.
 */
const madeAt = ({ date, online }: PaymentRow): string => online?.made_at ?? date;

function list(call: Call) {
  // These arrive as text, and a filter left out lets everything through. `amount` is a lower
  // bound: 1000 keeps payments of 1000 and more.
  const { amount, only_unsafe, payment_status, receiver_fraud_status, sender_fraud_status, verification_status } = call.query;
  const isAsked = (id: number) => {
    const { status } = verificationOf(call, call.store.find(users, id)!);
    // Whoever has yet to prove it, however far that is.
    return verification_status === NotVerified ? status !== Verified : status === verification_status;
  };
  // A missing user and one without a status count alike as NoStatus, and therefore as unsafe under
  // `only_unsafe`, where one such side is enough to keep the payment.
  const statusOf = (id: number) => call.store.find(users, id)?.fraud_status ?? FraudStatus.NoStatus;
  const fits = (id: number, asked: unknown) => !asked || String(statusOf(id)) === asked;
  const isOurs = isListed(call);
  // The receiver can be read without a check, since `paymentsOf` has dropped pairs without one;
  // the payer cannot. Sorting, newest first, has to come before paging, or each page would be
  // ordered only within itself.
  const found = paymentsOf(call)
    .filter(({ checkout }) => isOurs(call.store.find(users, checkout.receiverId)!))
    .filter(({ payment }) => (!payment_status || payment.online!.status === payment_status) && payment.amount >= Number(amount ?? 0))
    .filter(({ checkout }) => !verification_status || isAsked(checkout.receiverId))
    .filter(({ checkout }) => fits(checkout.receiverId, receiver_fraud_status) && fits(checkout.payerId, sender_fraud_status))
    .filter(
      ({ checkout: { payerId, receiverId } }) =>
        only_unsafe !== '1' || [payerId, receiverId].some((id) => statusOf(id) !== FraudStatus.Safe),
    )
    .sort((one, other) => madeAt(other.payment).localeCompare(madeAt(one.payment)));
  const page = call.page(found);
  return { ...page, list: page.list.map((each) => tell(call, each)) };
}

export const fraudPaymentRoutes = routes((api) => {
  const access = { staff: SupportPermission };
  api.get('/admin/fraud/payments', access, list);
  api.get('/admin/fraud/payments/:id', access, (call) => {
    // Searching the narrowed pairs instead of the table keeps the staff member's limits in force
    // here too.
    const found = paymentsOf(call).find(({ payment }) => payment.id === call.id);
    if (!found) throw notFound();
    const { last4, type } = found.checkout.payment!;
    const invoice = call.store.find(transactionTable, found.payment.transaction_id);
    const bank = receivingBank(found, invoice, call.store);
    return {
      ...tell(call, found),
      method: { type, last_four: last4 },
      receiver_method: bank ? { type: PaymentSourceType.BankAccount, last_four: bank.last4 } : null,
      transaction: invoice
        ? {
            id: invoice.id,
            amount: invoice.amount,
            currency: invoice.currency,
            created_at: invoice.created_at,
            paid_at: paidAt(invoice, call),
            status: figuresOf(invoice, call.store).status,
          }
        : null,
    };
  });
  /** A stolen card is often used by several accounts. */
  api.get('/admin/fraud/radar/payment_method_last_four/:digits', access, (call) => {
    const { digits } = call.asked.params;
    const found = call.store.by(customerSources, 'last4', digits);
    // The asked type counts only if some source with these digits has it. Otherwise the first
    // source found decides, and Card stands in when there is none.
    const type = found.find((source) => source.type === call.query['type'])?.type ?? found[0]?.type ?? PaymentSourceType.Card;
    // A set, so that someone who saved the same card twice is listed once.
    const people = new Set(found.filter((source) => source.type === type).map(({ userId }) => userId));
    const list = [...people].flatMap((id) => {
      const user = call.store.find(users, id);
      return user && looksAfter(call, user) ? (partyOf(call, id) ?? []) : [];
    });
    return { type, last_four: digits, list };
  });
  api.delete('/admin/fraud/payments/:token', access, (call) => {
    const token = call.asked.params['token']!;
    const paid = paymentsOf(call).filter(({ payment }) => payment.online!.token === token);
    if (!paid.length) throw notFound();
    // A payment already cancelled does not count as cleared, so repeating the request does no
    // harm.
    const hasCleared = ({ payment }: Paid) => payment.online!.status !== PaymentStatus.Cancelled && !mayCancel(payment, call);
    // Checked for all payments under the token before anything is cancelled: if one has cleared,
    // none is touched.
    if (paid.some(hasCleared)) throw invalid({}, 'This payment can no longer be cancelled.');
    cancelPayment(call, token);
  });
});
