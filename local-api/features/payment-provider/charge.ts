import { toCents } from '@app/core/model/money';
import { PaymentMethod } from '@app/features/accounting/transaction/api/payment-method';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import { PaymentSourceType } from '@app/features/payments/api/payment-source-type';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import { isRefusal } from '../../core/errors';
import { todayOf, userTable } from '../../core/user';
import type { Work } from '../../core/work';
import { type TransactionRow, paymentTable, plainPayment } from '../accounting/rows';
import { publishableKey, refuse } from './provider';
import { authorizePayment, capturePayment, releasePayment } from './provider-payments';

export const methodsOf = {
  [PaymentSourceType.Card]: PaymentMethod.PaymentsCard,
  [PaymentSourceType.BankAccount]: PaymentMethod.PaymentsACH,
};

/** Whose card or bank account it is, and the provider's token for it. */
interface Source {
  readonly userId: number;
  readonly method: string;
}

/** Banks need days. */
interface Taken {
  readonly status: PaymentStatus.Success | PaymentStatus.Pending;
  readonly token: string;
  readonly status_info: null;
}

interface Refused {
  readonly status: PaymentStatus.Failed;
  readonly token: null;
  /** Why nothing was taken, for whom it would have been taken from. */
  readonly status_info: string;
}

export const ASKING = "Your card's bank asks for an approval each time. No money was taken: please use another card.";

/** Takes money from what somebody has saved, while nobody is there to approve it at the bank. */
export function charge(work: Work, { userId, method }: Source, amount: number, currency = 'USD'): Taken | Refused {
  const key = publishableKey(work.store.find(userTable, userId)!.organization);
  try {
    const { status, token } = authorizePayment(work, { key, customer: userId, method, amount: toCents(amount), currency });
    if (status === PaymentIntentStatus.RequiresAction) {
      releasePayment(work, token);
      throw refuse(ASKING);
    }
    const isTaken = capturePayment(work, token).status === PaymentIntentStatus.Succeeded;
    return { token, status: isTaken ? PaymentStatus.Success : PaymentStatus.Pending, status_info: null };
  } catch (error) {
    if (!isRefusal(error)) throw error;
    return { token: null, status: PaymentStatus.Failed, status_info: error.message };
  }
}

/** For staff, who charge somebody else. */
export const aboutLandlord = (why: string): string => why.replace(/^Your/, "The landlord's");

/** The invoice is paid with it. While a bank may still refuse it, it is not settled. */
export function bookCharge(
  work: Work,
  { accountId, amount, id }: TransactionRow,
  { last4, type }: { readonly last4: string; readonly type: PaymentSourceType },
  { status, token }: Taken,
): void {
  work.store.add(paymentTable, {
    ...plainPayment,
    accountId,
    transaction_id: id,
    client_id: null,
    date: todayOf(accountId, work),
    amount,
    method: methodsOf[type],
    method_details: `•••• ${last4}`,
    online: { gateway: PaymentGateway.StripeProduct, token, status, made_at: work.now, payer_id: accountId },
  });
}
