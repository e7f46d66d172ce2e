/*
 * Collects the remaining payments for policies that are paid in parts. Each policy has one row
 * with the days still to come, and one job that wakes on the first of them, charges the card and
 * sets itself up for the next. A declined card gets one more try ten days later; a second failure
 * ends the policy. The job also waits while the payer’s account is closed, and ends the policy
 * once the account is gone.
 */
import { addDays, dateAfter } from '@app/features/accounting/recurring/api/recurrence-dates';
import { InsuranceConfig } from '@app/features/insurance/api/insurance-config';
import { AssurantPaymentType, type PaymentSchedule, planOf } from '@app/features/insurance/api/insurance-quote';
import { DateTime } from 'luxon';
import type { Call } from '../../core/call';
import { type Job, goesWith, job, table } from '../../core/feature';
import type { Row } from '../../core/store';
import { MINUTES_PER_DAY } from '../../core/time';
import { isClosed, isGone, todayOf, userTable } from '../../core/user';
import type { Work } from '../../core/work';
import { type InsuranceRow, insurances } from '../leases/insurances';
import { charge } from '../payment-provider/charge';

/** What the insurer still takes for a policy that is paid in parts. */
interface InstallmentRow extends Row {
  userId: number;
  policy_id: number;
  method: string;
  /**
   * What is taken each time, not what is left in total.
   */
  amount: number;
  /** The days that are to come. */
  due: readonly string[];
  /** The card was declined, and is tried once more. */
  is_late: boolean;
}

export const installments = table<InstallmentRow>('insurance_installment');
export const installmentsOfPolicy = goesWith(insurances, installments, 'policy_id');

const DAYS_TO_PAY = 10;
/**
 * How far apart the payments are. A plan with a single payment has no later dates, so its interval
 * is not used.
 */
const intervals = {
  [AssurantPaymentType.Annual]: {},
  [AssurantPaymentType.FourPay]: { days: 60 },
  [AssurantPaymentType.Monthly]: { months: 1 },
};

const wait = (work: Work, { id, due: [next] }: InstallmentRow): void => {
  // Minutes until noon UTC of the next day: at 06:00 UTC on that day it is 360. A day already past
  // gives 0, so the job runs at once. With no days left no job is set and the row stays with an
  // empty list.
  if (next) work.later(installmentJob, Math.max(0, (Date.parse(`${next}T12:00Z`) - work.time) / 60_000), id);
};

export const longDay = (date: string): string => DateTime.fromISO(date).toFormat('MMMM d, yyyy');

/**
 * With the row gone, a job that is still waiting finds nothing and stops.
 */
function endPolicy({ store }: Work, { id, policy_id }: InstallmentRow, today: string): void {
  store.remove(installments, id);
  store.change(insurances, policy_id, { expiration_date: today });
}

/** The first part is paid with the policy, which ends where a later one stays unpaid. */
function leaveUnpaid(work: Work, row: InstallmentRow, why: string): void {
  const { policy_number, accountId } = work.store.find(insurances, row.policy_id)!;
  const today = todayOf(accountId, work);
  const again = addDays(today, DAYS_TO_PAY);
  const policy = `your renters insurance ${policy_number}`;
  const failed = `A payment of $${row.amount.toFixed(2)} for ${policy} has failed. ${why}`;
  // is_late still tells how the previous try went, so it decides between the last warning and the
  // end.
  const [subject, what] = row.is_late
    ? ['Your renters insurance has ended', `Assurant has ended it today: please get another policy.`]
    : [
        'A payment for your renters insurance has failed',
        `Assurant tries the card again on ${longDay(again)}, and ends the policy if that fails. You can change the card there:`,
      ];
  const link = InsuranceConfig.ASSURANT_POLICY_WEBSITE;
  work.mail({ to: work.store.find(userTable, row.userId)!.email, subject, text: `${failed} ${what}`, link });
  // On a first failure only the front day moves: 1 March and 30 April become 11 March and 30
  // April, and the later parts keep their days.
  if (row.is_late) endPolicy(work, row, today);
  else wait(work, work.store.change(installments, row.id, { due: [again, ...row.due.slice(1)], is_late: true }));
}

export const installmentJob: Job<number> = job('insurance payment', (id, work) => {
  const row = work.store.find(installments, id);
  // The policy may have ended or been removed since the job was set.
  if (!row) return;
  const user = work.store.find(userTable, row.userId)!;
  // A closed account is not charged. The job looks again every day and leaves the due days as they
  // are.
  if (isClosed(user.id, work.store)) {
    // Whoever restores the account goes on with the missed part.
    if (!isGone(user, work)) return work.later(installmentJob, MINUTES_PER_DAY, id);
    return endPolicy(work, row, todayOf(user.accountId, work));
  }
  // status_info is filled only when the charge failed, and its text goes into the mail.
  const { status_info } = charge(work, row, row.amount);
  if (status_info) return leaveUnpaid(work, row, status_info);
  // Drops the day just paid and clears the mark, so the next part has two tries again.
  wait(work, work.store.change(installments, id, { due: row.due.slice(1), is_late: false }));
});

export function planInstallments(call: Call, policy: InsuranceRow, schedule: PaymentSchedule, method: string): void {
  const interval = intervals[schedule.numberOfPayments];
  // The first payment is made with the purchase, so four payments leave three days: 60, 120 and
  // 180 days from today. Each is counted from today and not from the one before.
  const due = Array.from({ length: schedule.numberOfPayments - 1 }, (_, index) => dateAfter(call.today, interval, index + 1));
  const { installment: amount } = planOf(schedule);
  if (due.length)
    wait(call, call.store.add(installments, { userId: call.me.id, policy_id: policy.id, method, amount, due, is_late: false }));
}

export function nextInstallment({ id }: InsuranceRow, { store }: Call): { on: string; amount: number } | null {
  // A policy paid at once has no row here, which gives null just as a fully paid one does.
  const [row] = store.by(installments, 'policy_id', id);
  return row?.due[0] ? { on: row.due[0], amount: row.amount } : null;
}
