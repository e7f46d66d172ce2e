import { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import type { Call } from '../../core/call';
import { notFound } from '../../core/errors';
import { repeatedJob, routes } from '../../core/feature';
import { todayOf } from '../../core/user';
import type { Work } from '../../core/work';
import { mayCancel } from '../accounting/online-rules';
import { type PaymentRow, paymentTable } from '../accounting/rows';
import { type ProviderNews, providerListener } from '../payment-provider/provider-events.part';
import { paymentOf, stopPayment } from '../payment-provider/provider-payments';
import { checkoutOf, paidWith } from './checkout-rows';

function settle(work: Work, payment: PaymentRow, status: PaymentStatus, status_info: string | null = null): void {
  const arrived = status === PaymentStatus.Success && { arrived_on: todayOf(payment.accountId, work) };
  work.store.change(paymentTable, payment.id, { online: { ...payment.online!, status, status_info, ...arrived } });
}

/** A bank payment has arrived, or has bounced. What has become of others is known at once. */
function follow(work: Work, token: string, status: PaymentIntentStatus): void {
  const pending = paidWith(token, work.store).filter(({ online }) => online!.status === PaymentStatus.Pending);
  if (!pending.length || status === PaymentIntentStatus.Processing) return;
  if (status === PaymentIntentStatus.Succeeded) {
    pending.forEach((payment) => settle(work, payment, PaymentStatus.Success));
    return;
  }
  pending.forEach((payment) => settle(work, payment, PaymentStatus.Failed, 'The bank has refused this payment.'));
}

/** News may come late, twice, or in another order. */
export const paymentNews = providerListener((work: Work, { payment, status, order }: ProviderNews) => {
  const paid = paidWith(payment, work.store);
  if (paid.some(({ online }) => (online!.heard ?? 0) >= order)) return;
  for (const { id, online } of paid) work.store.change(paymentTable, id, { online: { ...online!, heard: order } });
  follow(work, payment, status);
});

/** Each night, for news that never come. */
export const askProviderJob = repeatedJob('ask the payment provider', 'nightly', (work) => {
  const waiting = work.store.all(paymentTable).flatMap(({ online }) => (online?.status === PaymentStatus.Pending && online.token) || []);
  for (const token of new Set(waiting)) follow(work, token, paymentOf(work, token).status);
});

/** Takes all along that was paid together. Pressed twice, it is done once. */
export function cancelPayment(call: Call, token: string): void {
  const paid = paidWith(token, call.store);
  if (paid.every(({ online }) => online!.status === PaymentStatus.Cancelled)) return;
  if (!paid.every((payment) => mayCancel(payment, call))) throw notFound('This payment can no longer be cancelled.');
  stopPayment(call, token);
  paid.forEach((payment) => settle(call, payment, PaymentStatus.Cancelled));
}

export const onlinePaymentRoutes = routes((api) => {
  api.delete('/common/transactions/payments/online/:token', { section: 'accounting', action: 'edit', isPersonal: 'money' }, (call) => {
    const token = call.asked.params['token']!;
    const checkout = checkoutOf(token, call.store);
    if (checkout?.payerId !== call.me.accountId) throw notFound();
    cancelPayment(call, token);
  });
});
