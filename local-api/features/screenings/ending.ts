import { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import type { ScreeningStatus } from '@app/features/screening/api/screening-request';
import type { Work } from '../../core/work';
import { paymentOf, refundPayment, releasePayment } from '../payment-provider/provider-payments';
import { withdrawOrder } from '../screening-bureaus/bureau-orders';
import { type ScreeningRow, screeningRequests } from './requests';

/** It comes to nothing: nobody pays, and nobody is looked up. */
export function end(work: Work, request: ScreeningRow, status: ScreeningStatus): ScreeningRow {
  payBack(work, request);
  withdrawOrder(work, request.id);
  return work.store.change(screeningRequests, request.id, { status, is_awaiting_renter_identity_verification: false, payment: null });
}

/** All that was taken or held. */
function payBack(work: Work, { payment }: ScreeningRow): void {
  if (!payment) return;
  const { status, taken, given_back } = paymentOf(work, payment);
  if (status === PaymentIntentStatus.RequiresCapture) releasePayment(work, payment);
  else if (taken > given_back) refundPayment(work, payment, taken - given_back);
}
