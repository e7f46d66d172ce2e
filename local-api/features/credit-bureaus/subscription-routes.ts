/*
 * Sells a tenant the reporting of a lease's rent to a credit bureau, and of past months along with
 * it or later. Creating and changing both follow one path: the lease and the months are checked
 * first, then a card is found or kept, then it is charged, and the rows are written last. A
 * request that fails a check is therefore refused before money is taken. Subscriptions are not
 * erased when they end, because later purchases read the former rows for prepaid months, for the
 * last day seen to and for past months already sold.
 */
import { type BackRentPeriod, type BackRentPeriods, CreditBureauWizardState } from '@app/features/credit-bureaus/api/credit-bureau';
import { getBackRentPeriods, hasBackRent, priceOf, priceOfMonths } from '@app/features/credit-bureaus/api/credit-bureau-rules';
import { RentReportingStatus } from '@app/features/credit-bureaus/api/rent-reporting';
import { addDays } from '@app/features/accounting/recurring/api/recurrence-dates';
import { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import { PaymentProduct } from '@app/features/payments/api/payment-product';
import { PaymentSourceType } from '@app/features/payments/api/payment-source-type';
import { AgeLimit } from '@app/ui/forms/options/age-limit.options';
import { hasOnlyLetters, isSsn } from '@app/ui/forms/validation/validators/text-rules';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { routes } from '../../core/feature';
import { type Kind, date, number, optional, text, yesNo } from '../../core/fields';
import type { Writes } from '../../core/routes';
import { todayOf } from '../../core/user';
import { judged } from '../contacts/contact-fields';
import { leases } from '../leases/leases';
import { methodOf, startSetup } from '../payment-provider/provider';
import { type CustomerSourceRow, accountOf, customerSources, isCard, keepCard, sourcesOf } from '../payments/customer-sources';
import { couponOf, spendCoupon } from '../payments/coupons';
import { ASKING, charge } from '../payment-provider/charge';
import { rentReports, unpaidMonths } from './records';
import { backRentOf, homeOf } from './rents';
import { type SubscriptionRow, canBeReported, creditBureaus, runningFor, subscriptionsFor } from './subscriptions';

/**
 * Days are compared as text, which works because year, month and day stand in that order. With an
 * age of 18 and today at 2026-03-05, the latest birthday is 2008-03-05: somebody born on that day
 * passes, somebody born on 2008-03-06 is refused. A 29th of February that the earlier year doesn't
 * have does no harm, since the text still sorts between the 28th and the 1st of March. An empty
 * day skips the check.
 */
const birthday: Kind<string> = {
  read(sent, place) {
    const day = date.read(sent, place);
    const { today } = place.call;
    const latest = `${Number(today.slice(0, 4)) - AgeLimit.LegalAge}${today.slice(4)}`;
    if (day && day > latest) place.errors[place.path] = `You have to be at least ${AgeLimit.LegalAge} years old.`;
    return day;
  },
};

/**
 * Creating uses all of these. Changing reads just the card, the coupon and the two back rent
 * switches, so the person and the lease of a subscription stay as they were.
 */
const fields = {
  payment_method_id: text(100),
  coupon: optional(text(50)),
  include_back_rent_report: optional(yesNo),
  include_ended_leases: optional(yesNo),
  lease_id: number(1, Infinity),
  birthday,
  first_name: judged(20, 'May only contain letters.', hasOnlyLetters),
  middle_name: text(20, 0),
  last_name: text(25, 2),
  ssn: judged(11, 'Must be a valid SSN', isSsn),
};

/** A new card is kept, as the primary one, once the provider knows that it can pay while nobody is there. */
function cardFor(call: Call, method: string): CustomerSourceRow {
  // Only the caller's own cards are searched here, so a method that isn't found may still be
  // somebody else's.
  const known = sourcesOf(call).find((source) => isCard(source) && source.method === method);
  // A method that is stored, but not among the caller's sources, belongs to another customer and
  // is refused with the same words as one that isn't a card.
  const isForeign = !known && call.store.by<CustomerSourceRow, 'method'>(customerSources, 'method', method).length > 0;
  if (isForeign || methodOf(call, accountOf(call), method).type !== PaymentSourceType.Card) {
    throw invalid({ payment_method_id: 'Choose one of your cards.' });
  }
  // The setup also runs for a card that is known already: having been kept once doesn't exempt it
  // from this check. The card is returned or stored only after the setup has succeeded.
  const { status, token } = startSetup(call, accountOf(call), call.me.id, method);
  if (status !== PaymentIntentStatus.Succeeded) throw invalid({}, ASKING);
  if (known) return known;
  const { firstName: first_name, lastName: last_name } = call.me;
  const owner = { first_name, last_name };
  return keepCard(call, method, { token, status }, owner, true);
}

interface Purchase {
  readonly state: CreditBureauWizardState;
  readonly coupon?: string | undefined;
  readonly payment_method_id: string;
}

/** All of it is taken at once. */
function pay(call: Call, { state, coupon, payment_method_id }: Purchase): number {
  // The order matters: an unusable card or coupon stops the purchase before the charge, and the
  // coupon is spent only after the charge went through, so a refused card doesn't use it up. An
  // empty coupon counts as none.
  const card = cardFor(call, payment_method_id);
  const applied = coupon ? couponOf(call, coupon, PaymentProduct.CreditBureaus) : null;
  // The price is divided by 100 before it is charged, so a price of 1250 is charged as 12.5.
  const { status_info, token } = charge(call, card, priceOf(state, applied) / 100);
  // Null means that the charge went through. Anything else is the reason for refusal, shown
  // without being tied to a field.
  if (status_info !== null) throw invalid({}, status_info);
  if (applied) spendCoupon(call, applied.id, PaymentProduct.CreditBureaus, token);
  return card.id;
}

/** Another card pays for the months that the former one has refused: all of them, or it isn't taken. */
function changeCard(call: Call, { id }: SubscriptionRow, method: string): SubscriptionRow {
  const card = cardFor(call, method);
  // With no unpaid months nothing is charged, and the empty object leaves the status undefined,
  // which passes the check below. With three of them, one charge covers the price of three months.
  const unpaid = unpaidMonths(id, call.store);
  const { status_info } = unpaid.length ? charge(call, card, priceOfMonths(unpaid.length)) : {};
  if (status_info) throw invalid({}, status_info);
  // Reached only after the charge for all the months succeeded. They go back to being planned,
  // with today as the day of the late payment, and no longer wait for a card.
  for (const month of unpaid) call.store.change(rentReports, month.id, { status: RentReportingStatus.Planned, paid_late_on: call.today });
  return call.store.change(creditBureaus, id, { source_id: card.id });
}

/** Past months are reported once, whatever became of the subscription with which they were bought, or of the lease. */
function periodsFor(call: Call, leaseId: number): BackRentPeriods {
  const { me, store } = call;
  // Ended subscriptions count here too, so cancelling and subscribing again doesn't offer the past
  // months of this lease a second time.
  const isSold = subscriptionsFor(me.id, leaseId, store).some((row) => row.back_rent_report_added_at);
  if (isSold) return { past_periods: [], active_periods: [] };
  // Reports without details, which hold no past months, add nothing to this list.
  const sold = store.by(rentReports, 'userId', me.id).flatMap(({ details }) => details ?? []);
  // A month is gone if it was sold for this same lease, or for a lease that no longer exists. If
  // March was sold under a lease that has since been deleted, March is left out for every lease,
  // as it can't be told apart any more. If that other lease still exists, its March doesn't block
  // this one.
  const isLeft = ({ date, lease_id }: BackRentPeriod) =>
    !sold.some((each) => each.date === date && (each.lease_id === lease_id || !store.find(leases, each.lease_id)));
  const { past_periods, active_periods } = backRentOf(call, homeOf(call, leaseId));
  return { past_periods: past_periods.filter(isLeft), active_periods: active_periods.filter(isLeft) };
}

/**
 * Gives the months to be sold, or refuses when there are none. It has to run before the payment,
 * since its result decides whether there is anything to pay for. Periods in the past group count
 * only if the tenant asked for ended leases; the active ones are worked out up to today.
 */
function demandBackRent(call: Call, leaseId: number, withEnded: boolean) {
  const { past_periods, active_periods } = periodsFor(call, leaseId);
  const periods = { past_periods: withEnded ? past_periods : [], active_periods };
  if (!hasBackRent(periods, null, call.today)) throw invalid({}, 'There are no past months to report, or they were bought already.');
  return [...periods.past_periods, ...getBackRentPeriods(active_periods, call.today)];
}

/**
 * One report row carries all the past months in its details, unlike a report for a single month.
 * It needs the stored subscription for its lease and contact, so it comes after that row was found
 * or added.
 */
function planBackRent(call: Call, { lease_id, contact_id }: SubscriptionRow, details: ReturnType<typeof demandBackRent>): void {
  const place = { userId: call.me.id, contact_id, lease_id, until: call.today };
  call.store.add(rentReports, { ...place, created_at: call.now, status: RentReportingStatus.Planned, reported_at: null, details });
}

export const creditBureauRoutes = routes((api) => {
  const subscribing: Writes<SubscriptionRow, typeof fields> = {
    fields,
    // What remains in person after the other fields are taken out is the name, the birthday and
    // the social security number, which are stored together.
    create: ({ payment_method_id, coupon, include_back_rent_report, include_ended_leases, lease_id, ...person }, call) => {
      const { me, store } = call;
      const { lease, contact } = homeOf(call, lease_id);
      if (runningFor(me.id, lease_id, store)) throw invalid({ lease_id: 'The rent of this lease is reported already.' });
      // The day is that of the account that owns the lease, and decides whether its rent has
      // begun.
      const today = todayOf(lease.accountId, call);
      if (!canBeReported(lease, call) || lease.rent_from > today) throw invalid({ lease_id: "This lease's rent can't be reported now." });
      // Worked out before the payment, so that asking for past months that aren't there refuses
      // the whole purchase and charges nothing. Whether there are periods also selects the price
      // below.
      const periods = include_back_rent_report ? demandBackRent(call, lease_id, !!include_ended_leases) : null;
      const state = periods ? CreditBureauWizardState.Both : CreditBureauWizardState.Subscription;
      const source_id = pay(call, { state, coupon, payment_method_id });
      // A month that was paid for before a cancellation isn't paid for again.
      const former = subscriptionsFor(me.id, lease_id, store);
      const left = former.filter(({ prepaid }) => prepaid);
      // The months move to the new row. If the former rows kept them as well, a further
      // cancellation and purchase would count them twice.
      for (const { id } of left) store.change(creditBureaus, id, { prepaid: 0 });
      // The count of prepaid months starts at 1 for the month just bought: with 2 left over from
      // before, the new row has 3. The last day seen to is the latest of yesterday and those of
      // the former rows, found by sorting them as text. If today is 2026-05-10 and a former row
      // reached 2026-05-31, the new one starts from 2026-05-31.
      const row = store.add(creditBureaus, {
        userId: me.id,
        contact_id: contact.id,
        lease_id,
        source_id,
        person: { ...person, ssn: person.ssn.slice(-4) },
        back_rent_report_added_at: periods && call.now,
        prepaid: left.reduce((months, { prepaid }) => months + prepaid, 1),
        done_until: [addDays(today, -1), ...former.map(({ done_until }) => done_until)].sort().at(-1)!,
        ended_at: null,
        reason: null,
      });
      if (periods) planBackRent(call, row, periods);
      return row;
    },
    // Without the switch for back rent this only changes the card. With it, past months are bought
    // for a running subscription, and the card that pays may take over the later payments too.
    change: (row, { payment_method_id, coupon, include_back_rent_report, include_ended_leases }, call) => {
      if (!payment_method_id) throw invalid({ payment_method_id: 'Required field' });
      if (!include_back_rent_report) return changeCard(call, row, payment_method_id);
      const periods = demandBackRent(call, row.lease_id, !!include_ended_leases);
      const source_id = pay(call, { state: CreditBureauWizardState.BackRent, coupon, payment_method_id });
      planBackRent(call, row, periods);
      // "Change card" offers all but the current one: a month that is still unpaid keeps the card that was refused.
      const card = unpaidMonths(row.id, call.store).length ? {} : { source_id };
      // The date set here is what keeps the past months of this lease from being offered again. An
      // empty card object leaves the former source in place.
      return call.store.change(creditBureaus, row.id, { ...card, back_rent_report_added_at: call.now });
    },
    // Ends the subscription but keeps its row, along with the prepaid months that a later
    // subscription takes over. The reason comes from the query, and must have 1 to 1000 characters
    // once the spaces around it are cut off.
    remove: ({ id }, call) => {
      const reason = String(call.query['reason'] ?? '').trim();
      if (!reason || reason.length > 1000) throw invalid({ reason: reason ? 'There can be 1000 characters at most.' : 'Required field' });
      call.store.change(creditBureaus, id, { ended_at: call.now, reason });
    },
  };
  api.resource('/tenant/credit_bureaus', creditBureaus, subscribing, { isPersonal: 'money' });
  api.get('/tenant/credit_bureaus/lease/:lease_id/back_rent_periods', (call) => periodsFor(call, Number(call.asked.params['lease_id'])));
  api.get('/payments/stripe_product/coupons/:code', (call) =>
    couponOf(call, call.asked.params['code'] ?? '', PaymentProduct.CreditBureaus),
  );
});
