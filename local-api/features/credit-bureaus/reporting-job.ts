import { CreditBureauConfig } from '@app/features/credit-bureaus/api/credit-bureau';
import { nextPaymentDate } from '@app/features/credit-bureaus/api/credit-bureau-rules';
import { RentReportingStatus } from '@app/features/credit-bureaus/api/rent-reporting';
import { inMonth } from '@app/features/accounting/recurring/api/recurrence-dates';
import { LeaseStatusHelper } from '@app/features/leases/api/lease';
import { RentalRoute } from '@app/features/rentals/api/rental-route';
import { type Job, job, seeds } from '../../core/feature';
import { jobTable } from '../../core/tables';
import { millisecondsOf } from '../../core/time';
import { isWithdrawn, userTable } from '../../core/user';
import type { Work } from '../../core/work';
import { hasEnded, statusOf, todayOf } from '../leases/lease-status';
import { leases } from '../leases/leases';
import { customerSources } from '../payments/customer-sources';
import { properties } from '../properties/properties';
import { charge } from '../payment-provider/charge';
import { type ReportRow, paidOn, rentOf, rentReports } from './records';
import { type SubscriptionRow, creditBureaus } from './subscriptions';

const NOON = '12:00:00';

function tell(work: Work, { userId, lease_id }: SubscriptionRow, subject: string, text: string): void {
  const home = work.store.find(properties, work.store.find(leases, lease_id)?.property_id)?.name;
  const link = RentalRoute.View(lease_id);
  work.mail({ to: work.store.find(userTable, userId)!.email, subject: `${subject}: ${home}`, text, link });
}

/** Whether the month can be reported: it was paid for, now or before. */
function payFor(work: Work, { id, prepaid, source_id, userId }: SubscriptionRow): string | null {
  if (prepaid) {
    work.store.change(creditBureaus, id, { prepaid: prepaid - 1 });
    return null;
  }
  const source = work.store.find(customerSources, source_id);
  if (source?.userId !== userId) return 'The card was removed.';
  return charge(work, source, CreditBureauConfig.SUBSCRIPTION_PRICE).status_info;
}

/** One month after the other, also after a pause. */
function planDue(work: Work, id: number): void {
  for (;;) {
    const subscription = work.store.find(creditBureaus, id)!;
    const { userId, contact_id, lease_id, done_until, ended_at, prepaid } = subscription;
    const lease = work.store.find(leases, lease_id)!;
    const day = nextPaymentDate(done_until);
    if (day > todayOf(lease.accountId, work) || (ended_at && !prepaid)) return;
    if (!prepaid && hasEnded(lease, day)) {
      work.store.change(creditBureaus, id, { ended_at: work.now, reason: 'The lease has ended.' });
      tell(
        work,
        subscription,
        'Rent reporting has ended',
        'Your lease has ended, and so has its rent reporting. Your card is charged no more.',
      );
      return;
    }
    work.store.change(creditBureaus, id, { done_until: day });
    const failure = payFor(work, subscription);
    const status = failure ? RentReportingStatus.Failed : RentReportingStatus.Planned;
    const place = { userId, contact_id, lease_id, subscription_id: id };
    work.store.add(rentReports, { ...place, created_at: `${day} ${NOON}`, status, reported_at: null, until: day, details: null });
    if (failure) {
      const text = `This month's rent is not reported, because your card could not be charged. ${failure} Please choose another card on the page of your lease: it pays for this month at once, and your rent is reported then.`;
      tell(work, subscription, 'Rent reporting could not be paid', text);
    }
  }
}

/** The first reporting day by which there was something to tell. */
function reportingDay(report: ReportRow, work: Work): string | null {
  const askedOn = () => todayOf(report.userId, { store: work.store, time: millisecondsOf(report.created_at) });
  const ready = report.details ? askedOn() : paidOn(rentOf(report, work.store), work.store);
  if (!ready) return null;
  const from = [ready, report.until, report.paid_late_on ?? ''].sort().at(-1)!;
  const day = inMonth(from, CreditBureauConfig.REPORTING_DATE);
  return day >= from ? day : inMonth(nextPaymentDate(from), CreditBureauConfig.REPORTING_DATE);
}

/** Every hour, since each account has midnight at its own time. What is paid late is reported with the next month. */
export const rentReportingJob: Job<null> = job('rent reporting', (_payload, work) => {
  work.nextHour(rentReportingJob);
  work.land();
  for (const { id, lease_id, userId } of work.store.all(creditBureaus)) {
    if (isWithdrawn(userId, work.store)) continue;
    if (!LeaseStatusHelper.isDraft(statusOf(work.store.find(leases, lease_id)!, work))) planDue(work, id);
    work.land();
  }
  for (const report of work.store.all(rentReports)) {
    const lease = work.store.find(leases, report.lease_id);
    if (report.status !== RentReportingStatus.Planned || !lease) continue;
    const day = reportingDay(report, work);
    if (!day || day > todayOf(lease.accountId, work)) continue;
    work.store.change(rentReports, report.id, { status: RentReportingStatus.Reported, reported_at: `${day} ${NOON}` });
  }
});

export const rentReportingJobSeeds = seeds(jobTable, [7430, 7430], (seeded) => [
  { id: 7430, name: rentReportingJob.name, payload: null, due: millisecondsOf(seeded.time()) },
]);
