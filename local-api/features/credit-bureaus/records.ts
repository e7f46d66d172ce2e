import { StatisticsPermission } from '@app/back-office/shell/api/staff-permissions';
import { type RentReportingRecord, RentReportingStatus } from '@app/features/credit-bureaus/api/rent-reporting';
import { type BackRentPeriod, CreditBureauConfig } from '@app/features/credit-bureaus/api/credit-bureau';
import { addDays, inMonth } from '@app/features/accounting/recurring/api/recurrence-dates';
import { TransactionStatus } from '@app/features/accounting/transaction/api/transaction-status';
import { listDocument } from '../../core/document';
import { resource, routes, staysWithout } from '../../core/feature';
import type { Row, Rows } from '../../core/store';
import { userTable } from '../../core/user';
import { figuresOf, paymentsOf } from '../accounting/figures';
import type { TransactionRow } from '../accounting/rows';
import { leases } from '../leases/leases';
import { userIn } from '../staff-users/access';
import { looksAfter } from '../staff-users/looks-after';
import { isTakenBack, rentsOf } from './rents';

/** A month that is reported, or the past months in one. */
export interface ReportRow extends Row {
  userId: number;
  contact_id: number;
  lease_id: number | null;
  created_at: string;
  status: RentReportingStatus;
  reported_at: string | null;
  /** Until this day, rent belongs to the month. */
  until: string;
  details: readonly BackRentPeriod[] | null;
  /** Which pays for the month. */
  subscription_id?: number;
  /** Its card was refused on the day itself, and another one has paid since. */
  paid_late_on?: string;
}

/** Nothing is reported of them until another card pays. */
export const unpaidMonths = (subscriptionId: number, store: Rows): readonly ReportRow[] =>
  store.by(rentReports, 'subscription_id', subscriptionId).filter(({ status }) => status === RentReportingStatus.Failed);

/** The last rent of the month: it may be posted later than the month is planned. */
export function rentOf({ lease_id, contact_id, until, details }: ReportRow, store: Rows): TransactionRow | undefined {
  if (!lease_id || details) return undefined;
  const from = inMonth(addDays(inMonth(until, 1), -1), CreditBureauConfig.PAYMENT_DATE);
  return rentsOf(lease_id, contact_id, store)
    .filter(({ date }) => date > from && date <= until)
    .sort((one, other) => one.date.localeCompare(other.date))
    .at(-1);
}

/** Nothing before all of it is paid. */
export function paidOn(rent: TransactionRow | undefined, store: Rows): string | null {
  if (!rent || figuresOf(rent, store).status !== TransactionStatus.Paid || isTakenBack(rent, store)) return null;
  return (
    paymentsOf(rent, store)
      .map(({ date }) => date)
      .sort()
      .at(-1) ?? null
  );
}

export const rentReports = resource<ReportRow, RentReportingRecord>({
  type: 'rent_reporting_record',
  visible: ({ userId }, call) => looksAfter(call, call.store.find(userTable, userId)!),
  hidden: { userId: true, contact_id: true, lease_id: true, until: true, subscription_id: true, paid_late_on: true },
  attributes: {
    transaction_id: (row, { store }) => rentOf(row, store)?.id ?? null,
    transaction: (row, { store }) => {
      const rent = rentOf(row, store);
      return rent ? { paid_at: paidOn(rent, store) } : null;
    },
    has_back_rent: ({ details }) => !!details,
  },
});

export const reportsOfLease = staysWithout(leases, rentReports, 'lease_id');

export const rentReportRoutes = routes((api) => {
  api.get('/admin/users/:id/rent_reporting', { staff: StatisticsPermission }, (call) =>
    listDocument(
      call,
      rentReports,
      [...call.store.by(rentReports, 'userId', userIn(call).id)].sort(
        (one, other) => other.created_at.localeCompare(one.created_at) || other.id - one.id,
      ),
    ),
  );
});
