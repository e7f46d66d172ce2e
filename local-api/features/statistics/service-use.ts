/*
 * Answers the staff routes on how much the service is used: homes, units, leases, applications,
 * listings, payments and autopays. Each kind has a Countable that says which table it is in, which
 * day a row belongs to, whose it is and which filters of the query it obeys. The handlers pass it
 * to findCounted, countBy or countOverTime, and shape what comes back. A change to a Countable
 * therefore shows in all routes that share it.
 */
import { StatisticsPermission } from '@app/back-office/shell/api/staff-permissions';
import { ApplicationType } from '@app/features/applications/api/application';
import { ApplicationStatusClient, ApplicationStatusClientConverter } from '@app/features/applications/api/application-status-client';
import { LeaseStatus } from '@app/features/leases/api/lease';
import { ListingSyndicationHelper } from '@app/features/listings/api/listing-syndication';
import { ListingStatus } from '@app/features/listings/api/listing-terms';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import { PropertyType } from '@app/features/properties/api/property-terms';
import { Currency } from '@app/ui/services/currency/currency.options';
import type { Call } from '../../core/call';
import { routes } from '../../core/feature';
import type { Row } from '../../core/store';
import { type User, userTable } from '../../core/user';
import { type AutopayRow, type PaymentRow, autopayTable, paymentTable, recurringTable, transactionTable } from '../accounting/rows';
import { type ApplicationRow, applications } from '../applications/applications';
import { type LeaseRow, leases } from '../leases/leases';
import { statusOf } from '../leases/lease-status';
import { type ListingRow, listings } from '../listings/listings';
import { type PropertyRow, type UnitRow, properties, unitsOf, units } from '../properties/properties';
import { type Countable, countBy, countOverTime, findCounted } from './counting';

const access = { staff: StatisticsPermission };

const ofAccount = ({ accountId }: { accountId: number }): number => accountId;

/** Nothing chosen means all of them. */
const asked = ({ query }: Call, key: string): string | null => {
  // A missing key, an empty one, 'all' and '0' are the same here, so a filter whose real value is
  // 0 can't be asked for.
  const value = String(query[key] ?? '');
  return ['', 'all', '0'].includes(value) ? null : value;
};

/**
 * Both sides are compared as text, since the query holds text and the rows may hold numbers: 2
 * fits '2'. If nothing is asked, everything fits, even an undefined value; once something is
 * asked, undefined no longer does.
 */
const fits = (call: Call, key: string, value: unknown): boolean => [null, String(value)].includes(asked(call, key));

const homeOf = (id: number | null, { store }: Call): PropertyRow | undefined => store.find(properties, id);

const countedProperties: Countable<PropertyRow> = {
  table: properties,
  when: ({ created_at }) => created_at,
  accountId: ofAccount,
  country: ({ country }) => country,
  // The same key filters homes here and leases below, but units have no such filter.
  where: ({ type }, call) => fits(call, 'property_type', type),
  asks: ['property_type'],
};

const countedUnits: Countable<UnitRow> = {
  table: units,
  // A unit without a date of its own counts from the day on which its home was added.
  when: ({ created_at, property_id }, call) => created_at ?? homeOf(property_id, call)?.created_at,
  accountId: ofAccount,
  country: ({ property_id }, call) => homeOf(property_id, call)?.country,
};

const countedLeases: Countable<LeaseRow> = {
  table: leases,
  // Leases count on the day they were activated, not on the day they were written.
  when: ({ activated_on }) => activated_on,
  accountId: ofAccount,
  country: ({ property_id }, call) => homeOf(property_id, call)?.country,
  // A lease has no type of its own and takes that of its home. If the home isn't found, the lease
  // counts only while no type is asked for.
  where: ({ property_id }, call) => fits(call, 'property_type', homeOf(property_id, call)?.type),
  asks: ['property_type'],
};

/** Who has filled it in. */
const kindOf = ({ user_id }: ApplicationRow): ApplicationType => (user_id ? ApplicationType.Renter : ApplicationType.Landlord);

const countedApplications: Countable<ApplicationRow> = {
  table: applications,
  when: ({ created_at }) => created_at,
  accountId: ofAccount,
  where: (application, call) => fits(call, 'application_type', kindOf(application)),
  asks: ['application_type'],
};

const isListed = ({ status }: ListingRow): boolean => status === ListingStatus.Listed;

const countedListings: Countable<ListingRow> = {
  table: listings,
  when: ({ created_at }) => created_at,
  accountId: ofAccount,
  country: ({ property_id }, call) => homeOf(property_id, call)?.country,
  where: (listing, call) => fits(call, 'display', isListed(listing) ? 'listed' : 'unlisted'),
  asks: ['display'],
};

/** Those that have arrived. */
const onlinePayments: Countable<PaymentRow> = {
  table: paymentTable,
  when: ({ date }) => date,
  accountId: ofAccount,
  // A payment without `online` has no status, so it fails the comparison and stays out.
  where: ({ is_refund, online }) => online?.status === PaymentStatus.Success && !is_refund,
};

/**
 * Keeps table, day and account, and replaces the filter: payments that failed or were never online
 * count here too, refunds still don't.
 */
const allPayments: Countable<PaymentRow> = { ...onlinePayments, where: ({ is_refund }) => !is_refund };

const countedAutopays: Countable<AutopayRow> = { table: autopayTable, when: ({ created_at }) => created_at, accountId: ofAccount };

const totalOf = <R extends Row>(call: Call, counted: Countable<R>): number => findCounted(call, counted).length;

/** How many landlords have so many homes: one by one at first, then by tens and hundreds. */
function perLandlord(call: Call) {
  const { store } = call;
  // A scale that isn't known counts as singles.
  const size = { singles: 1, tens: 10, hundreds: 100 }[String(call.query['scale'] ?? 'singles')] ?? 1;
  const showsUnits = call.query['show_units'] === '1';
  const mode = asked(call, 'landlord_mode');
  const counts = new Map<number, number>();
  for (const { row } of findCounted(call, countedProperties)) {
    const owner = store.find(userTable, row.accountId) as User;
    // A landlord without a mode counts as mode 1.
    if (mode && String(owner.mode ?? 1) !== mode) continue;
    // Adds 1 for each home, or the number of its units: homes with 3 and 4 units make 7 instead of
    // 2.
    counts.set(row.accountId, (counts.get(row.accountId) ?? 0) + (showsUnits ? unitsOf(row.id, call).length : 1));
  }
  // Nine steps, each as wide as the scale. Tens give 10–19 up to 90–99, so a landlord with 7 homes
  // shows among the singles alone, and one with 1000 or more in none of the scales.
  const steps = Array.from({ length: 9 }, (_, index) => (index + 1) * size);
  const labelOf = (from: number) => (size === 1 ? String(from) : `${from}–${from + size - 1}`);
  const found = steps.map((from): [string, number] => [
    labelOf(from),
    [...counts.values()].filter((count) => count >= from && count < from + size).length,
  ]);
  return found;
}

function byCountry(call: Call) {
  const counts: Record<string, number> = {};
  for (const { row } of findCounted(call, countedProperties)) counts[row.country] = (counts[row.country] ?? 0) + 1;
  // Most homes first. The object keeps this order as long as its keys aren't whole numbers.
  return Object.fromEntries(Object.entries(counts).sort(([, one], [, other]) => other - one));
}

function unitTypes(call: Call) {
  const counts: Record<string, number> = {};
  for (const { row } of findCounted(call, countedUnits)) {
    // Units count only if their home is of the type Multi; one whose home isn't found stays out.
    if (homeOf(row.property_id, call)?.type === PropertyType.Multi) counts[row.type] = (counts[row.type] ?? 0) + 1;
  }
  return counts;
}

/** In US dollars: nobody adds up what is paid in different ones. */
function paidByMonth(call: Call) {
  // The currency stands on the transaction, not on the payment. A payment whose transaction isn't
  // found is left out.
  const paid = findCounted(call, onlinePayments).filter(
    ({ row }) => call.store.find(transactionTable, row.transaction_id)?.currency === Currency.USA,
  );
  const sums = new Map<number, number>();
  for (const { row, when } of paid) {
    // '2002-03-05' gives '03', so 3. The year isn't kept: March of two years in one range makes
    // one sum.
    const month = Number(when.slice(5, 7));
    sums.set(month, (sums.get(month) ?? 0) + row.amount);
  }
  // Sums of fractions drift, as 0.1 + 0.2 does, hence the rounding to cents at the end. Months
  // without payments don't appear.
  return [...sums].sort(([one], [other]) => one - other).map(([month, qnt]) => ({ month, qnt: Math.round(qnt * 100) / 100 }));
}

/**
 * The values of a numeric enum hold its names as well as its numbers; the names have to go.
 */
const leaseStatuses = Object.values(LeaseStatus).filter((status): status is LeaseStatus => typeof status === 'number');

function byLeaseStatus(call: Call) {
  // countBy gets its keys as text, so the statuses become text here and numbers again below. The
  // status is worked out by statusOf at the time of the call.
  const counts = countBy(call, countedLeases, leaseStatuses.map(String), (lease) => String(statusOf(lease, call)));
  // Statuses that no lease has are dropped.
  return { stats: Object.entries(counts).flatMap(([status, count]) => (count ? { lease_status: Number(status), count } : [])) };
}

const applicationStatuses = Object.values(ApplicationStatusClient);
/**
 * Several stored statuses can be shown as one. The first shown status that covers the stored one
 * wins, so the order of the enum matters if two cover it.
 */
const shownStatus = ({ status }: ApplicationRow) =>
  applicationStatuses.find((each) => ApplicationStatusClientConverter.convertStatusClientToPayload(each).includes(status));

export const serviceUseRoutes = routes((api) => {
  // Registers a route whose chart has a single line with this label. Counting happens at each
  // call, not here.
  const series = <R extends Row>(path: string, label: string, counted: Countable<R>) =>
    api.get(path, access, (call) => ({ data: countOverTime(call, counted, [{ label }]) }));
  series('/admin/stats/activity/properties', 'Properties', countedProperties);
  series('/admin/stats/activity/applications', 'Applications', countedApplications);
  series('/admin/stats/activity/leases', 'Leases', countedLeases);
  series('/admin/stats/activity/payments', 'Payments', allPayments);
  series('/admin/graphs/transactions', 'Online payments', onlinePayments);
  series('/admin/graphs/autopay', 'Automatic payments', countedAutopays);
  api.get('/admin/stats/activity/listings', access, (call) => ({
    data: countOverTime(call, countedListings, [
      { label: 'standard', of: ({ syndication }) => !ListingSyndicationHelper.isPaid(syndication, call.time) },
      { label: 'advanced', of: ({ syndication }) => ListingSyndicationHelper.isPaid(syndication, call.time) },
    ]),
  }));

  api.get('/admin/stats/property/leases', access, byLeaseStatus);
  api.get('/admin/stats/property/property_and_units', access, (call) => ({
    properties: totalOf(call, countedProperties),
    units: totalOf(call, countedUnits),
  }));
  api.get('/admin/stats/property/units', access, unitTypes);
  api.get('/admin/stats/property/properties', access, byCountry);
  api.get('/admin/stats/property/landlords', access, perLandlord);

  api.get('/admin/stats/transactions', access, (call) => ({
    transactions: totalOf(call, { table: transactionTable, when: ({ date }) => date, accountId: ofAccount }),
    recurring: totalOf(call, { table: recurringTable, when: ({ start_date }) => start_date, accountId: ofAccount }),
    payments: totalOf(call, allPayments),
  }));
  api.get('/admin/stats/monthly_payments', access, paidByMonth);
  api.get('/admin/stats/autopay', access, (call) => {
    const found = findCounted(call, countedAutopays);
    // Whatever isn't enabled has ended: of 5 autopays with 3 enabled, 2 are `ended`.
    const active = found.filter(({ row }) => row.is_enabled).length;
    return { active, ended: found.length - active };
  });
  api.get('/admin/stats/applications', access, (call) => countBy(call, countedApplications, applicationStatuses, shownStatus));
  api.get('/admin/stats/listings', access, (call) =>
    countBy(call, countedListings, ['listed', 'unlisted'], (listing) => (isListed(listing) ? 'listed' : 'unlisted')),
  );
});
