import { DateTime } from 'luxon';
import { LeaseRules } from '@app/features/leases/api/lease-rules';
import {
  type ChangedRent,
  LeaseIncreaseRentMethod as Method,
  LeaseIncreaseRentType,
  type PlannedRentChange,
  RentChangeDateHelper,
} from '@app/features/leases/api/rent-change';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { routes } from '../../core/feature';
import { choice, date, maybe, money, number, optional } from '../../core/fields';
import { todayOf } from '../../core/user';
import { type RecurringRow, recurringTable } from '../accounting/rows';
import { areSameFees } from './late-fees';
import { lateFeeSettings } from './lease-fields';
import { correctRentNews } from './lease-reminders';
import { endOf, rentChangeOf, statusOf } from './lease-status';
import { type LeaseRow, leases } from './leases';
import { nextInvoiceOf } from './posting';
import { isSeparated } from './tenants';

const section = 'leases';

const rentOf = ({ store }: Call, { id }: LeaseRow): RecurringRow | undefined =>
  store.by(recurringTable, 'lease_id', id).find(({ is_rent, is_off, ended_on }) => is_rent && !is_off && !ended_on);

const told = ({ amount, period, day, posted_until, start_date }: RecurringRow): ChangedRent => ({
  amount,
  period,
  day,
  last_date: posted_until ?? start_date,
});

function read(call: Call): PlannedRentChange {
  const lease = call.row(leases);
  const rent = rentOf(call, lease);
  const { late_fee_settings: present, later_late_fees: later } = lease;
  const { type_onetime_updated_at, type_daily_updated_at } = present ?? {};
  const late_fee_settings = later ? { ...later.late_fee_settings, type_onetime_updated_at, type_daily_updated_at } : present;
  return { ...rentChangeOf(lease), late_fee_settings, rent: rent ? told(rent) : null };
}

function demandDay(call: Call, lease: LeaseRow, rent: RecurringRow, day: string): void {
  const fault = (text: string) => invalid({ start_date: text });
  const { date: first } = nextInvoiceOf(rent);
  const end = endOf(lease);
  if (day < first)
    throw fault(`The next invoice is due on ${DateTime.fromISO(first).toFormat('MMMM d, yyyy')}. Choose that day or a later one.`);
  if (end && day > end) throw fault('The lease has ended on this day.');
  if (!RentChangeDateHelper.isValidDate(told(rent), day, todayOf(lease.accountId, call))) throw fault('No rent is due on this day.');
}

function plan(call: Call): void {
  const lease = call.row(leases);
  const rent = rentOf(call, lease);
  if (!rent || !LeaseRules.canIncreaseDecreaseRent(statusOf(lease, call))) {
    throw invalid({}, 'Only the recurring rent of an active lease can be changed.');
  }
  const { type, method, late_fee_settings, ...sent } = call.body({
    type: choice(Object.values(LeaseIncreaseRentType)),
    method: choice(Object.values(Method)),
    amount: maybe(money),
    percent: maybe(number(0.01, 1000)),
    start_date: date,
    late_fee_settings: optional(maybe(lateFeeSettings)),
  });
  const { start_date } = sent;
  const isFixed = method === Method.Fixed;
  if (isFixed && isSeparated(lease, call.store)) throw invalid({ method: 'The rent of tenants who pay individually changes by percent.' });
  const amount = isFixed ? (sent.amount ?? null) : null;
  const percent = isFixed ? null : (sent.percent ?? null);
  if (!amount && !percent) throw invalid({ [isFixed ? 'amount' : 'percent']: 'Required field' });
  demandDay(call, lease, rent, start_date);
  // The form shows those of the lease: left as they are, they follow whatever is corrected there until then.
  const isOther = !!late_fee_settings && !areSameFees(lease.late_fee_settings, late_fee_settings);
  call.store.change(leases, lease.id, {
    increase_rent: { type, method, amount, percent, start_date, told_to: lease.increase_rent?.told_to },
    later_late_fees: isOther ? { start_date, late_fee_settings } : null,
  });
  correctRentNews(call, lease);
}

function cancel(call: Call): void {
  const lease = call.row(leases);
  call.store.change(leases, lease.id, { increase_rent: null, later_late_fees: null });
  correctRentNews(call, lease);
}

export const rentChangeRoutes = routes((api) => {
  const path = '/landlord/leases/:id/rent_change';
  api.get(path, { section }, read);
  api.put(path, { section }, plan);
  api.delete(path, { section, action: 'edit' }, cancel);
});
