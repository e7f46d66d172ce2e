import { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import { ScreeningStatus } from '@app/features/screening/api/screening-request';
import { beforeLanding } from '../../core/feature';
import type { Work } from '../../core/work';
import { type ApplicationRow, applications } from '../applications/applications';
import { paymentOf, refundPayment, releasePayment } from '../payment-provider/provider-payments';
import { withdrawOrder } from '../screening-bureaus/bureau-orders';
import { type ScreeningRow, isOpen, mayCancel, requestsAbout, screeningRequests } from './requests';

/** It comes to nothing: nobody pays, and nobody is looked up. */
export function end(work: Work, request: ScreeningRow, status: ScreeningStatus): ScreeningRow {
  letGo(work, request);
  return work.store.change(screeningRequests, request.id, { status, is_awaiting_renter_identity_verification: false, payment: null });
}

/** Of the bureaus, and of all that was taken or held. */
function letGo(work: Work, { id, payment }: ScreeningRow): void {
  withdrawOrder(work, id);
  if (!payment) return;
  const { status, taken, given_back } = paymentOf(work, payment);
  if (status === PaymentIntentStatus.RequiresCapture) releasePayment(work, payment);
  else if (taken > given_back) refundPayment(work, payment, taken - given_back);
}

/** The landlord has decided: nobody agrees to a report or pays for one any more. */
export function endWaiting(work: Work, application: ApplicationRow): void {
  for (const request of requestsAbout(application, work)) if (mayCancel(request)) end(work, request, ScreeningStatus.Canceled);
}

/** Nobody could read the report, or get the money back. */
export const deletedApplications = beforeLanding((work) => {
  for (const application of work.changed(applications)) {
    if (!application.is_removed) continue;
    for (const request of requestsAbout(application, work)) if (isOpen(request)) end(work, request, ScreeningStatus.Canceled);
  }
  for (const { id } of work.changed(screeningRequests)) {
    const former = work.former(screeningRequests, id);
    if (former && isOpen(former) && !work.store.find(screeningRequests, id)) letGo(work, former);
  }
});
