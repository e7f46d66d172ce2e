import { addDays } from '@app/features/accounting/recurring/api/recurrence-dates';
import { LeaseStatusHelper } from '@app/features/leases/api/lease';
import type { LeaseViewDeposit, LeaseViewRecurring } from '@app/features/leases/api/lease-write';
import type { RentalRecurring, RentalTransactions } from '@app/features/leases/api/rental';
import { type Autopay, type TenantRecurring, getDueDayOptions } from '@app/features/rentals/api/autopay';
import type { Call } from '../../core/call';
import { notFound } from '../../core/errors';
import { todayOf } from '../../core/user';
import { accounts } from '../accounting/accounts';
import { recurringRules, recurrings } from '../accounting/recurrings';
import { type AutopayRow, type RecurringRow, type Share, autopayTable, recurringTable } from '../accounting/rows';
import { contactIn } from '../contacts/connected';
import { leaseMoney } from '../leases/lease-record';
import { statusOf } from '../leases/lease-status';
import { type LeaseRow, leases, renewedBy, withRenewed } from '../leases/leases';
import { sharedLeases } from '../leases/shared-with';
import { isSeparated, owedOf, tenantsOf } from '../leases/tenants';
import { merchantFor, openMerchantFor } from '../payments/checkouts';
import { properties } from '../properties/properties';
import { lastEnd, nextOwedDay, nextUnsureDay, wholeOn } from './next-rent';

/** The lease goes on without the payer, whom the landlord still has among the contacts: itself, or the renewal that has begun by the due day. */
export function hasLeft(autopay: AutopayRow, work: Pick<Call, 'store'>): boolean {
  const { store } = work;
  const contact = contactIn(work, autopay.accountId, autopay.payerId)?.id;
  const recurring = store.find(recurringTable, autopay.recurring_id);
  const lease = store.find(leases, recurring?.lease_id);
  if (!contact || !recurring || !lease) return false;
  const due = nextUnsureDay(autopay, recurring, work) ?? '';
  const asking = withRenewed(renewedBy(lease, store), store).find(({ id, rent_from }) => id === lease.id || rent_from <= due)!;
  return !tenantsOf(asking, store).includes(contact);
}

export const ownAutopay = ({ id }: Pick<RecurringRow, 'id'>, { store, me }: Call): AutopayRow | undefined =>
  store.by(autopayTable, 'recurring_id', id).find(({ payerId }) => payerId === me.id);

/** Which rent is paid first by this choice: one whose payment is still to go out. What is chosen already goes on as it was promised. */
function firstDueDay(recurring: RecurringRow, daysBefore: number, call: Call): string | undefined {
  const own = ownAutopay(recurring, call);
  const isChosen = own?.is_enabled && own.days_before_due === daysBefore;
  const passed = [addDays(todayOf(recurring.accountId, call), daysBefore), own?.paid_until ?? ''].sort().at(-1)!;
  return nextOwedDay(recurring, call.me.id, isChosen ? own.done_until : passed, call);
}

const tellAutopay = ({ id, amount, end_date, days_before_due, source_id, is_enabled }: AutopayRow): Autopay => ({
  id,
  amount,
  end_date,
  days_before_due,
  source_id,
  is_enabled,
});

/** The rent of a lease that goes on, with a landlord who takes online payments. */
const canSetUp = (recurring: RecurringRow, lease: LeaseRow, call: Call): boolean =>
  recurring.is_rent &&
  !recurring.is_off &&
  !!openMerchantFor(call.me.id, lease.accountId, call.store.find(properties, lease.property_id)!.currency, call.store) &&
  !LeaseStatusHelper.isEnded(statusOf(lease, call)) &&
  !!firstDueDay(recurring, 0, call);

/** Of a lease of the tenant's own. */
export function rentOf(call: Call, id: number): RecurringRow {
  const recurring = call.row(recurrings, id);
  if (!recurring.lease_id || !sharedLeases(call).some((lease) => lease.id === recurring.lease_id)) throw notFound();
  return recurring;
}

export function tellRecurring(call: Call, recurring: RecurringRow): TenantRecurring {
  const { store, me } = call;
  const { id, accountId, account_id, period, day, start_date, posted_until } = recurring;
  const lease = store.find(leases, recurring.lease_id)!;
  const { name, type, currency } = store.find(properties, lease.property_id)!;
  const own = ownAutopay(recurring, call);
  const firsts = getDueDayOptions(period).flatMap((before) => {
    const due = firstDueDay(recurring, before, call);
    return due ? [{ before, due }] : [];
  });
  return {
    id,
    item_id: lease.id,
    property: { name, type, currency },
    account: { name: store.find(accounts, account_id)!.name },
    user_id: accountId,
    period,
    day,
    start_date,
    last_date: posted_until,
    amount: recurring.amount,
    split: isSeparated(lease, store)
      ? [{ client_id: contactIn(call, accountId, me.id)?.id ?? 0, amount: owedOf(recurring, me.id, call) }]
      : [],
    recurringable: { roommate_invoicing_type: lease.roommate_invoicing_type },
    autopay: own ? tellAutopay(own) : null,
    meta: {
      fee_settings: merchantFor(accountId, currency, store)?.fees ?? null,
      autopay: {
        canSetupAutopay: canSetUp(recurring, lease, call),
        dates: {
          maxEndDate: lastEnd(lease, recurring, call),
          nextInitiationDates: Object.fromEntries(firsts.map(({ before, due }) => [before, addDays(due, -before)])),
        },
        nextAmounts: Object.fromEntries(firsts.map(({ before, due }) => [before, wholeOn(due, recurring, me.id, call)])),
      },
    },
  };
}

type Split = readonly Share[];

/** What a lease costs one of its tenants: of charges that everybody pays by themselves, the own share alone. */
export function rentalMoney(call: Call): RentalTransactions {
  const lease = sharedLeases(call).find(({ id }) => id === call.id);
  if (!lease) throw notFound();
  const { rent, additional, deposits } = leaseMoney(call, lease);
  const own = contactIn(call, lease.accountId, call.me.id)?.id;
  const ownShare = <Charge extends LeaseViewRecurring | LeaseViewDeposit>(charge: Charge): Charge[] => {
    if (!isSeparated(lease, call.store)) return [charge];
    const share = (charge.split as unknown as Split).find(({ client_id }) => client_id === own);
    return share ? [{ ...charge, amount: share.amount, split: [] }] : [];
  };
  const tellCharge = (charge: LeaseViewRecurring): RentalRecurring[] =>
    ownShare(charge).map((each) => {
      const recurring = call.store.find(recurrings, each.id);
      const autopay = recurring && ownAutopay(recurring, call);
      return {
        ...each,
        autopay: autopay ? tellAutopay(autopay) : null,
        can_setup_autopay: !!recurring && canSetUp(recurring, lease, call),
        can_post_next_invoice: recurring ? recurringRules.can_post_next_invoice(recurring, call) : null,
      };
    });
  return {
    rent: (rent && tellCharge(rent)[0]) ?? null,
    additional: additional.flatMap(tellCharge),
    deposits: deposits.flatMap(ownShare),
  };
}
