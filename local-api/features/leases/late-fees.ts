import { isDeepStrictEqual } from 'node:util';
import { difference, sum } from '@app/core/model/money';
import type { UserSettings } from '@app/core/user/user';
import { addDays } from '@app/features/accounting/recurring/api/recurrence-dates';
import { TransactionAccount } from '@app/features/accounting/transaction/api/transaction-account';
import { LateFeeHelper, type LateFeeSettings } from '@app/features/leases/api/late-fee';
import { millisecondsOf } from '../../core/time';
import type { Rows } from '../../core/store';
import { hasRested, todayOf, userTable } from '../../core/user';
import type { Work } from '../../core/work';
import { figuresOf, isOpen } from '../accounting/figures';
import { type TransactionRow, recurringTable, transactionTable } from '../accounting/rows';
import { dailyFeeTable } from './charges';
import type { LeaseRow } from './leases';

type Given = LateFeeSettings | null | undefined;
const KINDS = ['onetime', 'daily'] as const;

/** What was never set is as good as empty, and the moment of the last change doesn't count. */
function isSameKind(kind: (typeof KINDS)[number], one: Given, other: Given): boolean {
  const [before, after] = [one, other].map((settings) =>
    Object.entries(settings ?? {}).filter(([key, value]) => key.startsWith(`type_${kind}`) && !key.endsWith('_at') && value != null),
  );
  return isDeepStrictEqual(new Map(before), new Map(after));
}

export const areSameFees = (one: Given, other: Given): boolean => KINDS.every((kind) => isSameKind(kind, one, other));

/** With the moment at which each kind was changed last. */
export function stampFees({ now }: Pick<Work, 'now'>, before: Given, sent: LateFeeSettings): LateFeeSettings {
  const stamps = KINDS.filter((kind) => sent[`type_${kind}`]).map((kind) => {
    const isSame = isSameKind(kind, before, sent);
    return [`type_${kind}_updated_at`, isSame ? before?.[`type_${kind}_updated_at`] : now] as const;
  });
  return { ...sent, ...Object.fromEntries(stamps) };
}

/**
 * The day from which the days of grace of a rent count: whoever gets it late has them all the same. None where it was late already when
 * the lease became active.
 */
export function graceFrom({ accountId, created_at, date }: TransactionRow, lease: LeaseRow, store: Rows): string | undefined {
  if (LateFeeHelper.getOnetimeDate(date, lease.late_fee_grace_period ?? 0) <= lease.activated_on!) return undefined;
  const posted = todayOf(accountId, { store, time: millisecondsOf(created_at) });
  return posted > date ? posted : date;
}

/**
 * Day by day since they were last looked at: so each day is charged once, also when its fee was deleted since, and none before the
 * lease was active, before it had late fees, or while the account rested.
 */
export function chargeLateFees(work: Work, lease: LeaseRow, today: string): void {
  const { accountId, late_fee_settings: settings, activated_on, checked_on } = lease;
  if (!LateFeeHelper.isOnetimeActive(settings) && !LateFeeHelper.isDailyActive(settings)) return;
  const { store } = work;
  const rents = store.by(recurringTable, 'lease_id', lease.id).filter(({ is_rent }) => is_rent);
  const open = rents
    .flatMap(({ id }) => store.by(transactionTable, 'recurring_id', id))
    .filter((invoice) => isOpen(figuresOf(invoice, store).status));
  for (let day = checked_on ? addDays(checked_on, 1) : activated_on!; day <= today; day = addDays(day, 1)) {
    if (!hasRested(accountId, day, store)) for (const invoice of open) chargeFor(work, lease, invoice, day);
  }
}

function chargeFor(work: Work, lease: LeaseRow, invoice: TransactionRow, day: string): void {
  const { late_fee_settings: settings, late_fee_grace_period } = lease;
  const grace = late_fee_grace_period ?? 0;
  const from = graceFrom(invoice, lease, work.store);
  if (!from) return;
  if (day === LateFeeHelper.getOnetimeDate(from, grace)) addOnetimeFee(work, lease, invoice, day);
  if (day < LateFeeHelper.getFirstDailyDate(settings, from, grace)) return;
  const daily = LateFeeHelper.getDailyAmount(settings, figuresOf(invoice, work.store).balance);
  if (!daily) return;
  const charged = chargedFor(work, invoice);
  const amount = Math.min(daily, difference(settings!.type_daily_limit_amount, charged.amount));
  if (amount <= 0) return;
  addFee(work, invoice, day, amount, false);
  work.store.change(dailyFeeTable, charged.id, { amount: sum([charged.amount, amount]) });
}

const chargedFor = ({ store }: Work, { id: transaction_id }: TransactionRow) =>
  store.by(dailyFeeTable, 'transaction_id', transaction_id)[0] ?? store.add(dailyFeeTable, { transaction_id, amount: 0 });

/** Once, also where its day comes again, since the days of grace are more by now. */
export function addOnetimeFee(work: Work, { late_fee_settings: settings }: LeaseRow, invoice: TransactionRow, day: string): void {
  const amount = LateFeeHelper.getOnetimeAmount(settings, invoice.amount, figuresOf(invoice, work.store).balance);
  const { id, has_onetime } = chargedFor(work, invoice);
  if (!amount || has_onetime) return;
  addFee(work, invoice, day, amount, true);
  work.store.change(dailyFeeTable, id, { has_onetime: true });
}

function addFee({ store, now }: Work, invoice: TransactionRow, date: string, amount: number, is_latefee_onetime: boolean): void {
  const { accounting } = store.find(userTable, invoice.accountId)!.settings as UserSettings;
  const { id: _id, ...same } = invoice;
  store.add(transactionTable, {
    ...same,
    date,
    amount,
    is_latefee_onetime,
    is_latefee: true,
    recurring_id: null,
    pays_from: invoice.pays_from ?? invoice.date,
    created_at: now,
    account_id: TransactionAccount.IncomeLatePaymentFee,
    details: `Invoice #${invoice.id} is late.`,
    is_public: !accounting?.hide_late_fee_transaction_from_owner,
  });
}
