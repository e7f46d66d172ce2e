import { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import { invalid } from '../../core/errors';
import { userTable } from '../../core/user';
import type { Work } from '../../core/work';
import { publishableKey } from './provider';
import { authorizePayment, capturePayment } from './provider-payments';

/** Takes cents from a card. Nobody is there to approve it at the bank each month. */
export function charge(work: Work, userId: number, method: string, cents: number): void {
  if (!cents) return;
  const key = publishableKey(work.store.find(userTable, userId)!.organization);
  const payment = authorizePayment(work, { key, customer: userId, method, amount: cents, currency: 'USD' });
  if (payment.status === PaymentIntentStatus.RequiresAction) {
    throw invalid({}, "This card's bank asks for an approval each time. No money was taken: please use another card.");
  }
  capturePayment(work, payment.token);
}
