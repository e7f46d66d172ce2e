import { UserRole } from '@app/core/user/user-role';
import { difference, toCents } from '@app/core/model/money';
import { addDays } from '@app/features/accounting/recurring/api/recurrence-dates';
import { isCardExpired } from '@app/features/payments/api/credit-card';
import { isSourceVerified } from '@app/features/payments/api/customer-source';
import { BlockedPaymentMethodHelper } from '@app/features/payments/api/blocked-payment-method.helper';
import { PaymentSourceType } from '@app/features/payments/api/payment-source-type';
import { type AutopayTerms, autopayDueDayOptions, getAllowedDates } from '@app/features/rentals/api/autopay';
import type { Call } from '../../core/call';
import { Refusal, invalid, notFound } from '../../core/errors';
import { goesWith, routes } from '../../core/feature';
import { choice, date, money, number, optional, yesNo } from '../../core/fields';
import { takesParts } from '../accounting/online-rules';
import { recurrings } from '../accounting/recurrings';
import { type AutopayRow, type RecurringRow, autopayTable } from '../accounting/rows';
import { moneyText } from '../feed/texts';
import { blockedOf } from '../payments/blocked-payments';
import { openMerchantFor } from '../payments/checkouts';
import { customerSources, isCard } from '../payments/customer-sources';
import { properties } from '../properties/properties';
import { leases } from '../leases/leases';
import { confirmAutopay } from './autopay-news';
import { agreedOn } from './next-rent';
import { ownAutopay, rentOf, rentalMoney, tellRecurring } from './tenant-recurring';

const fields = {
  amount: money,
  end_date: date,
  days_before_due: choice(autopayDueDayOptions),
  source_id: number(1, Infinity),
  id: optional(number(1, Infinity)),
  is_enabled: optional(yesNo),
  confirmed: optional(yesNo),
};

function demandSource(call: Call, { accountId }: RecurringRow, id: number): void {
  const source = call.store.find(customerSources, id);
  if (source?.userId !== call.me.id) throw invalid({ source_id: 'Choose one of your cards or bank accounts.' });
  if (source.type === PaymentSourceType.BankAccount && !isSourceVerified(source.setup.status)) {
    throw invalid({ source_id: 'This bank account has not been verified yet.' });
  }
  if (isCard(source) && isCardExpired(source.details, call.today)) throw invalid({ source_id: 'This card has expired.' });
  if (BlockedPaymentMethodHelper.isBlockedStripeConnectPaymentOption(blockedOf(call.me.id, accountId, call.store), source.type)) {
    throw invalid({ source_id: 'Your landlord takes no payments of this kind from you.' });
  }
}

/** As the form offers them, and no others. Answers with the due day that is paid first. */
function demandTerms(call: Call, recurring: RecurringRow, terms: AutopayTerms): string {
  const { canSetupAutopay, dates, nextAmounts } = tellRecurring(call, recurring).meta.autopay;
  const start = dates.nextInitiationDates[terms.days_before_due];
  const home = call.store.find(properties, call.store.find(leases, recurring.lease_id)!.property_id)!;
  if (!canSetupAutopay) throw invalid({}, 'This rent can’t be paid automatically any more.');
  if (!start) throw invalid({ days_before_due: 'It is too late for this. Choose a later day.' });
  if (!openMerchantFor(call.me.id, recurring.accountId, home.currency, call.store))
    throw invalid({}, 'Your landlord takes no online payments.');
  const first = addDays(start, terms.days_before_due);
  const ends = getAllowedDates({ ...recurring, last_date: recurring.posted_until }, dates.maxEndDate);
  if (!ends.includes(terms.end_date) || terms.end_date < first) throw invalid({ end_date: 'Choose one of the offered days.' });
  const owed = nextAmounts[terms.days_before_due]!;
  if (toCents(difference(terms.amount, owed)) > 0) throw invalid({ amount: `This is more than the ${owed.toFixed(2)} that you pay.` });
  if (toCents(terms.amount) < toCents(owed) && !takesParts(recurring.accountId, call.store)) {
    throw invalid({ amount: `Your landlord takes the whole ${moneyText(owed, home.currency)} in one payment.` });
  }
  demandSource(call, recurring, terms.source_id);
  return first;
}

function save(call: Call, recurring: RecurringRow, { amount, end_date, days_before_due, source_id }: AutopayTerms) {
  const terms = { amount, end_date, days_before_due, source_id };
  const first = demandTerms(call, recurring, terms);
  const known = ownAutopay(recurring, call);
  const owed = agreedOn(first, recurring, call.me.id, call);
  // A rent before the first one may wait for a roommate's bank, which can still refuse it.
  const goesOn = known?.is_enabled && known.days_before_due === days_before_due && known.owed === owed;
  const rest = { is_enabled: true, done_until: goesOn ? known.done_until : addDays(first, -1), owed };
  const sides = { accountId: recurring.accountId, payerId: call.me.id, recurring_id: recurring.id };
  const kept = known
    ? call.store.change(autopayTable, known.id, { ...terms, ...rest })
    : call.store.add(autopayTable, { ...sides, ...terms, ...rest, created_at: call.now });
  confirmAutopay(call, kept);
  return tellRecurring(call, recurring).autopay;
}

function ownIn(call: Call): AutopayRow {
  const autopay = call.store.find(autopayTable, call.id);
  if (autopay?.payerId !== call.me.id) throw notFound();
  return autopay;
}

function update(call: Call) {
  const autopay = ownIn(call);
  const sent = call.body(fields);
  if (sent.is_enabled && !autopay.is_enabled) {
    throw new Refusal(409, { message: 'The automatic payment was turned off meanwhile. Please look at the page again.' });
  }
  return save(call, rentOf(call, autopay.recurring_id), sent);
}

function disable(call: Call) {
  const { id, recurring_id } = ownIn(call);
  confirmAutopay(call, call.store.change(autopayTable, id, { is_enabled: false }));
  return tellRecurring(call, rentOf(call, recurring_id)).autopay;
}

export const autopayRoutes = routes((api) => {
  const access = { roles: [UserRole.Tenant], isPersonal: 'money' } as const;
  api.get('/tenant/rentals/:id/transactions', access, rentalMoney);
  api.get('/tenant/transactions/recurrings/:id', access, (call) => tellRecurring(call, rentOf(call, call.id)));
  api.post('/tenant/autopays', access, (call) => {
    const { recurring_id, ...terms } = call.body({ ...fields, recurring_id: number(1, Infinity) });
    return save(call, rentOf(call, recurring_id), terms);
  });
  api.put('/tenant/autopays/:id', access, update);
  api.post('/tenant/autopays/:id/disable', access, disable);
});

export const autopaysOfRecurring = goesWith(recurrings, autopayTable, 'recurring_id');
