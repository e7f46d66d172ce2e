import { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import { ScreeningStatus } from '@app/features/screening/api/screening-request';
import { beforeLanding } from '../../core/feature';
import type { Work } from '../../core/work';
import { type ApplicationRow, applications } from '../applications/applications';
import { paymentOf, refundPayment, releasePayment } from '../payment-provider/provider-payments';
import { withdrawOrder } from '../screening-bureaus/bureau-orders';
import { type ScreeningRow, isOpen, mayCancel, screeningRequests } from './requests';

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

/** Also about those who were added without an account of their own. */
const requestsAbout = ({ id }: { readonly id: number }, { store }: Work): ScreeningRow[] =>
  [id, ...store.by(applications, 'root_id', id).flatMap((added) => (added.user_id ? [] : added.id))].flatMap((each) =>
    store.by(screeningRequests, 'application_id', each),
  );

/** The landlord has decided: nobody agrees to a report or pays for one any more. */
export function endWaiting(work: Work, application: ApplicationRow): void {
  for (const request of requestsAbout(application, work)) if (mayCancel(request)) end(work, request, ScreeningStatus.Canceled);
}

/** Nobody could read the report, or get the money back. */
export const deletedApplications = beforeLanding((work) => {
  for (const [id, application] of work.store.changes.get(applications.type) ?? []) {
    if (application && !(application as Partial<ApplicationRow>).is_removed) continue;
    for (const request of requestsAbout({ id }, work)) if (isOpen(request)) end(work, request, ScreeningStatus.Canceled);
  }
});
