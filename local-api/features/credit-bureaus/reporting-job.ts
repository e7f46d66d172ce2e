/*
 * Plans, charges and reports the monthly rent reporting, and ends it once endReasonOf gives a
 * reason. Each run first goes through the subscriptions, where planDue adds one record per payment
 * day that has come, planned or failed by whether payFor got its money. It then goes through the
 * records and marks those as reported whose rent was paid and whose reporting day has come. The
 * state lies in the store, with done_until and prepaid on the subscription and the status on the
 * record, so the next run finds finished months done.
 */
import { CreditBureauConfig } from '@app/features/credit-bureaus/api/credit-bureau';
import { nextPaymentDate } from '@app/features/credit-bureaus/api/credit-bureau-rules';
import { RentReportingStatus } from '@app/features/credit-bureaus/api/rent-reporting';
import { inMonth } from '@app/features/accounting/recurring/api/recurrence-dates';
import { LeaseStatusHelper } from '@app/features/leases/api/lease';
import { RentalRoute } from '@app/features/rentals/api/rental-route';
import { repeatedJob } from '../../core/feature';
import { millisecondsOf } from '../../core/time';
import { isClosed, isResting, todayOf, userTable } from '../../core/user';
import type { Work } from '../../core/work';
import { clients } from '../contacts/clients';
import { accountName } from '../feed/texts';
import { hasEnded, statusOf } from '../leases/lease-status';
import { leases, successorOf } from '../leases/leases';
import { tenantsOf } from '../leases/tenants';
import { customerSources } from '../payments/customer-sources';
import { properties } from '../properties/properties';
import { charge } from '../payment-provider/charge';
import { type ReportRow, paidOn, rentOf, rentReports } from './records';
import { type SubscriptionRow, creditBureaus } from './subscriptions';

const NOON = '12:00:00';

const isConnected = ({ userId, contact_id }: SubscriptionRow, { store }: Work): boolean =>
  store.find(clients, contact_id)?.relation_id === userId;

/**
 * Also asked for a copy of the subscription that names the renewed lease.
 */
const isOnLease = ({ lease_id, contact_id }: SubscriptionRow, { store }: Work): boolean =>
  tenantsOf({ id: lease_id }, store).includes(contact_id);

function tell(work: Work, subscription: SubscriptionRow, subject: string, text: string): void {
  const { userId, lease_id } = subscription;
  const home = work.store.find(properties, work.store.find(leases, lease_id)?.property_id)?.name;
  // The page of the lease opens to nobody else.
  const link = isConnected(subscription, work) && isOnLease(subscription, work) && { link: RentalRoute.View(lease_id) };
  work.mail({ to: work.store.find(userTable, userId)!.email, subject: `${subject}: ${home}`, text, ...link });
}

/** Whether the month can be reported: it was paid for, now or before. */
function payFor(work: Work, { id, prepaid, source_id, userId }: SubscriptionRow): string | null {
  // Null means that nothing went wrong. With 1 month prepaid, this brings it to 0, and the month
  // after that is charged.
  if (prepaid) {
    work.store.change(creditBureaus, id, { prepaid: prepaid - 1 });
    return null;
  }
  const source = work.store.find(customerSources, source_id);
  if (source?.userId !== userId) return 'The card was removed.';
  return charge(work, source, CreditBureauConfig.SUBSCRIPTION_PRICE).status_info;
}

/** Why no further month is paid for, if there is a reason. */
function endReasonOf(subscription: SubscriptionRow, day: string, work: Work): string | undefined {
  const lease = work.store.find(leases, subscription.lease_id)!;
  // Judged for the payment day and not for today: after a pause, a month before the end of the
  // lease is still paid for.
  if (hasEnded(lease, day)) return 'Your lease has ended';
  const landlord = accountName(lease.accountId, work.store);
  if (isClosed(lease.accountId, work.store)) return `${landlord} has closed their account`;
  if (!isConnected(subscription, work)) return `You are no longer connected with ${landlord}`;
  return isOnLease(subscription, work) ? undefined : `You no longer stand on lease #${lease.name}`;
}

/** One month after the other, also after a pause. */
function planDue(work: Work, id: number): void {
  for (;;) {
    // Read anew each round, because the round before has moved done_until and may have used up a
    // prepaid month; an old copy would plan the same month for ever.
    const subscription = work.store.find(creditBureaus, id)!;
    const { userId, contact_id, lease_id, done_until, ended_at, prepaid } = subscription;
    const lease = work.store.find(leases, lease_id)!;
    const day = nextPaymentDate(done_until);
    // Months that are prepaid are still recorded after the end, until none is left. Today is that
    // of the landlord's account.
    if (day > todayOf(lease.accountId, work) || (ended_at && !prepaid)) return;
    const why = prepaid ? undefined : endReasonOf(subscription, day, work);
    if (why) {
      // With ended_at set and nothing prepaid, later runs return above, so the mail goes out once.
      work.store.change(creditBureaus, id, { ended_at: work.now, reason: `${why}.` });
      const text = `${why}, so your rent reporting has ended. Your card is charged no more.`;
      const renewal = hasEnded(lease, day) ? successorOf(lease, work.store) : undefined;
      // Only a copy to ask and link with: the subscription itself stays on the old lease.
      const next = renewal && { ...subscription, lease_id: renewal.id };
      const isRenewed = next && isOnLease(next, work);
      const more = isRenewed ? ` You can have the rent of lease #${renewal.name} reported, which renews it.` : '';
      tell(work, isRenewed ? next : subscription, 'Rent reporting has ended', `${text}${more}`);
      return;
    }
    // Moved before the charge and whatever its outcome, so a refused card isn't tried again an
    // hour later; the failed record waits for another card instead.
    work.store.change(creditBureaus, id, { done_until: day });
    const failure = payFor(work, subscription);
    const status = failure ? RentReportingStatus.Failed : RentReportingStatus.Planned;
    const place = { userId, contact_id, lease_id, subscription_id: id };
    // Dated by the payment day, not by the run, so months caught up after a pause keep their own
    // dates.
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
  // An empty string sorts before any date, so a month without a late payment is decided by the
  // other two.
  const from = [ready, report.until, report.paid_late_on ?? ''].sort().at(-1)!;
  const day = inMonth(from, CreditBureauConfig.REPORTING_DATE);
  // When that month's reporting day is over, the one in the month of the next payment date is
  // taken.
  return day >= from ? day : inMonth(nextPaymentDate(from), CreditBureauConfig.REPORTING_DATE);
}

/** Every hour, since each account has midnight at its own time. What is paid late is reported with the next month. */
export const rentReportingJob = repeatedJob('rent reporting', 'hourly', (work) => {
  work.each(work.store.all(creditBureaus), ({ id, lease_id, userId }) => {
    if (isResting(userId, work.store)) return;
    if (!LeaseStatusHelper.isDraft(statusOf(work.store.find(leases, lease_id)!, work))) planDue(work, id);
  });
  // Comes after the planning, so a month planned in this run can be reported in it too.
  for (const report of work.store.all(rentReports)) {
    // Past months were bought whole, whatever becomes of the lease.
    const account = report.details ? report.userId : work.store.find(leases, report.lease_id)?.accountId;
    if (report.status !== RentReportingStatus.Planned || !account) continue;
    const day = reportingDay(report, work);
    if (!day || day > todayOf(account, work)) continue;
    work.store.change(rentReports, report.id, { status: RentReportingStatus.Reported, reported_at: `${day} ${NOON}` });
  }
});
