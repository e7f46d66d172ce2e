/*
 * Answers the staff's statistics routes on what is sold or offered through partners: tenant
 * screenings, moving offers and rentability reports. Each has a countable that names its table,
 * its date and its account, and findCounted turns that into the matching rows for the call. Charts
 * reduce these rows to totals, while lists sort them, look up the people and places they point to
 * and hand the result to call.page.
 */
import { MoverStep } from '@app/features/moving/api/moving';
import { StatisticsPermission } from '@app/back-office/shell/api/staff-permissions';
import { ScreeningPackageType } from '@app/features/screening/api/screening-package-type';
import type { Call } from '../../core/call';
import { routes } from '../../core/feature';
import { fullName, userTable } from '../../core/user';
import { files } from '../files/stored-files';
import { type MovingRow, movingOffers } from '../moving/moving';
import { fullAddress, placeName, properties } from '../properties/properties';
import { leases } from '../leases/leases';
import { type ReportRow, rentabilityReports } from '../rentability/rentability';
import { type ScreeningRow, screeningRequests } from '../screenings/requests';
import { countVendors } from '../screenings/vendors';
import { userIn } from '../staff-users/access';
import { type Countable, findCounted } from './counting';

const access = { staff: StatisticsPermission };

/** An order counts once it is placed, also where the tenant pays. */
const screenings: Countable<ScreeningRow> = {
  table: screeningRequests,
  when: ({ created_at }) => created_at,
  accountId: ({ accountId }) => accountId,
  // Unplaced orders are dropped whatever the query says. The payer filter is skipped when it is
  // missing, empty or "all".
  where: ({ is_placed, payment_responsible }, { query }) =>
    is_placed && ['', 'all', payment_responsible].includes(String(query['payer'] ?? '')),
  asks: ['payer'],
};

/**
 * Gives null when the id is null or the user isn't found. In buyers this null is spread, which
 * adds no fields, so such a row carries the counts without a person.
 */
const personOf = (call: Call, id: number | null) => {
  const user = call.store.find(userTable, id);
  return user ? { id: user.id, role: user.role, name: fullName(user), email: user.email } : null;
};

/** By package: how many, or for how much. */
function sales(call: Call) {
  // A parameter given once is a string and one given repeatedly is a list; flat() makes a list of
  // both, and a missing one becomes empty, which means all packages.
  const chosen = [call.query['package_types'] ?? []].flat();
  const isSum = call.query['aggregation'] === 'price_sum';
  const values: Record<string, number> = {};
  // Chosen packages start at zero, so one without sales still appears in the chart. Since the loop
  // runs over the known types, an unknown name in the query adds nothing.
  for (const type of Object.values(ScreeningPackageType)) if (!chosen.length || chosen.includes(type)) values[type] = 0;
  for (const { row } of findCounted(call, screenings)) {
    // Packages that were not chosen have no entry and are passed over here.
    if (row.package_type in values) values[row.package_type]! += isSum ? row.price : 1;
  }
  // Rounds to cents, because sums of fractions drift: 0.1 + 0.2 gives 0.30000000000000004, which
  // becomes 0.3.
  return Object.fromEntries(Object.entries(values).map(([type, value]) => [type, Math.round(value * 100) / 100]));
}

/**
 * Groups the orders by account, keeping one package type per order, so the length of the list is
 * the number of orders. The accounts with most orders come first, and equal ones stay in the order
 * in which they were found.
 */
function buyers(call: Call) {
  const byLandlord = new Map<number, ScreeningPackageType[]>();
  for (const { row } of findCounted(call, screenings)) {
    byLandlord.set(row.accountId, [...(byLandlord.get(row.accountId) ?? []), row.package_type]);
  }
  const found = [...byLandlord].sort(([, one], [, other]) => other.length - one.length);
  return call.page(
    found.map(([id, types]) => {
      const { checkr, rentprep, smartmove } = countVendors(types);
      return {
        ...personOf(call, id),
        screenings_by_landlord_count: types.length,
        rentprep_screenings_by_landlord_count: rentprep,
        smartmove_screenings_by_landlord_count: smartmove,
        checkr_screenings_by_landlord_count: checkr,
      };
    }),
  );
}

/** At the price for which each was sold. */
const ordersOf = (call: Call) => ({
  screenings_by_landlord: findCounted(call, screenings)
    .filter(({ row }) => row.accountId === call.id)
    .map(({ row: { id, created_at, ordered, package_type, price } }) => ({
      id,
      created_at,
      package_type,
      price,
      tenant_email: ordered.applicant.email,
    })),
});

const offers: Countable<MovingRow> = {
  table: movingOffers,
  when: ({ shown_at }) => shown_at,
  accountId: ({ userId }) => userId,
};

/**
 * Sorts a copy and leaves the given list alone. The dates are compared as text, which needs the
 * year-first form: "2024-05-02" comes before "2024-04-30" here.
 */
const newestFirst = <R>(found: readonly { row: R; when: string }[]): R[] =>
  [...found].sort((one, other) => other.when.localeCompare(one.when)).map(({ row }) => row);

const reports: Countable<ReportRow> = {
  table: rentabilityReports,
  // A report has no date of its own and counts under that of its file. The list reads the same
  // file without a check, so a report that gets there must still have it.
  when: ({ file_id }, { store }) => store.find(files, file_id)?.created_at,
  accountId: ({ accountId }) => accountId,
  where: ({ is_paid }) => is_paid,
};

export const partnerStatisticRoutes = routes((api) => {
  api.get('/admin/stats/screenings/chart', access, sales);
  api.get('/admin/stats/screenings/list', access, buyers);
  api.get('/admin/stats/screenings/:id', access, (call) => {
    userIn(call);
    return ordersOf(call);
  });

  api.get('/admin/stats/moving/chart', access, (call) => {
    // The three figures overlap: an offer that was quoted or skipped is also among those shown. An
    // offer without an item was never begun and can't be quoted.
    const found = findCounted(call, offers).map(({ row }) => row);
    return {
      shown: found.length,
      quoted: found.filter(({ item }) => item?.step === MoverStep.ContactInformation).length,
      skipped: found.filter(({ skipped_at }) => skipped_at).length,
    };
  });
  api.get('/admin/stats/moving/list', access, (call) =>
    call.page(
      newestFirst(findCounted(call, offers)).map(({ id, lease_id, shown_at, userId }) => {
        // When the lease is gone, the offer stays in the list with null for both landlord and
        // lease.
        const lease = call.store.find(leases, lease_id);
        return {
          id,
          date: shown_at,
          tenant: personOf(call, userId),
          landlord: personOf(call, lease?.accountId ?? null),
          lease: lease ? placeName(lease, call) : null,
        };
      }),
    ),
  );

  api.get('/admin/stats/rentability/graph', access, (call) => ({ total: findCounted(call, reports).length }));
  api.get('/admin/stats/rentability/list', access, (call) =>
    call.page(
      newestFirst(findCounted(call, reports)).map(({ id, accountId, file_id, property_id }) => {
        // A property that isn't found leaves the report in the list without name and address.
        const property = call.store.find(properties, property_id);
        return {
          id,
          date: call.store.find(files, file_id)!.created_at,
          user: personOf(call, accountId),
          property: property && { name: property.name, address: fullAddress(property) },
        };
      }),
    ),
  );
});
