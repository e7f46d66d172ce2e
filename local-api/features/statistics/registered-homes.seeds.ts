/*
 * Seeds homes, units, rentability reports and moving offers for the accounts with ids from 9000 to
 * 9099. The rows point to each other by computed ids rather than by lookups: a unit's id follows
 * from its property, and a report's file from its index. Users and leases must be there before,
 * and properties before units and reports. Dates go back in even steps, so that charts have
 * something to show over time.
 */
import { Country } from '@app/core/model/country';
import { UserRole } from '@app/core/user/user-role';
import { MOVING_SERVICE, MoveWeight, MoverStep } from '@app/features/moving/api/moving';
import { PropertyType } from '@app/features/properties/api/property-terms';
import { Bedrooms, UnitType } from '@app/features/properties/api/unit-terms';
import { FileOther } from '@app/ui/services/media/file-other';
import { seeds } from '../../core/feature';
import type { SeededRows } from '../../core/seeded-rows';
import { type Account, users } from '../accounts/users';
import { files } from '../files/stored-files';
import { leases } from '../leases/leases';
import { movingOffers } from '../moving/moving';
import { emptyProperty, emptyUnit, properties, units } from '../properties/properties';
import { rentabilityReports } from '../rentability/rentability';

const registered = (seeded: SeededRows, role: UserRole): Account[] =>
  seeded.all(users).filter((user) => user.id >= 9000 && user.id < 9100 && user.role === role && !user.is_deleted);

/**
 * Taken in turn by index, so the fifth home is 14 Aspen Street. Numbers rise with each home and
 * keep the addresses apart.
 */
const STREETS = ['Aspen Street', 'Beech Lane', 'Cherry Road', 'Dogwood Drive'];
/**
 * Landlords from any country but Canada get the town in the USA.
 */
const towns = {
  [Country.USA]: { city: 'Albany', state: 'NY', zip: '12207', country: Country.USA, currency: 'USD' },
  [Country.Canada]: { city: 'Toronto', state: 'ON', zip: 'M5V 2T6', country: Country.Canada, currency: 'CAD' },
};

/** One to three for each landlord who came within the last year. */
export const registeredHomes = seeds(properties, [9000, 9099], (seeded) =>
  registered(seeded, UserRole.Landlord)
    .flatMap((owner, index) => Array.from({ length: 1 + (index % 3) }, () => owner))
    .map(({ id: accountId, country }, index) => ({
      ...emptyProperty,
      ...towns[country === Country.Canada ? Country.Canada : Country.USA],
      id: 9000 + index,
      accountId,
      name: `${10 + index} ${STREETS[index % 4]}`,
      address1: `${10 + index} ${STREETS[index % 4]}`,
      type: PropertyType.Single,
      created_at: seeded.time(-3 - index * 5),
    })),
);

/**
 * Picks homes by their id range, which leaves out properties seeded elsewhere with other ids.
 */
const homesIn = (seeded: SeededRows) => seeded.all(properties).filter(({ id }) => id >= 9000 && id < 9100);

/**
 * Property 9003 gets unit 900301 at a price of 1400 + 3 * 80 = 1640. The reports repeat the id
 * formula, so both must change together, and ids up to 9099 stay within the reserved range.
 */
export const registeredUnits = seeds(units, [900_000, 909_999], (seeded) =>
  homesIn(seeded).map(({ accountId, id, created_at }) => ({
    ...emptyUnit,
    id: id * 100 + 1,
    accountId,
    property_id: id,
    created_at,
    name: '1',
    type: UnitType.SingleUnit,
    bedrooms: Bedrooms.Three,
    price: 1400 + (id % 10) * 80,
  })),
);

const REPORTS = 30;
/**
 * Starts again from the first home when there are fewer than 30; with 21 homes, report 21 is about
 * home 0 again. At least one home is needed, or the callers would take fields from undefined.
 * Files and reports both use this list, so the same index means the same home in both.
 */
const reportedHomes = (seeded: SeededRows) => {
  const homes = homesIn(seeded);
  return Array.from({ length: REPORTS }, (_, index) => homes[index % homes.length]!);
};

/** What rents near these homes are, bought over half a year. Their landlords have put them away. */
export const boughtReportFiles = seeds(files, [98_200, 98_299], (seeded) =>
  reportedHomes(seeded).map(({ accountId }, index) => ({
    id: 98_200 + index,
    token: `rentability-report-${index}`,
    accountId,
    type: FileOther.UnitFile,
    position: index,
    name: 'Rentability report.pdf',
    ext: 'pdf',
    media: 'application/pdf',
    size: 42_000,
    created_at: seeded.time(-1 - index * 6),
    content: 'lease.pdf',
  })),
);

/**
 * The file id must match the one given in boughtReportFiles, because a report's date is read from
 * its file.
 */
export const boughtReports = seeds(rentabilityReports, [9000, 9099], (seeded) =>
  reportedHomes(seeded).map(({ accountId, id: property_id }, index) => ({
    id: 9000 + index,
    accountId,
    property_id,
    unit_id: property_id * 100 + 1,
    file_id: 98_200 + index,
    is_paid: true,
  })),
);

/** Asked for quotes, begun to, declined, or left alone. */
export const shownOffers = seeds(movingOffers, [9000, 9099], (seeded) => {
  const tenants = registered(seeded, UserRole.Tenant);
  const rented = seeded.all(leases);
  return Array.from({ length: 30 }, (_, index) => {
    const { email, firstName, id: userId, lastName } = tenants[index % tenants.length]!;
    const { id: lease_id } = rented[index % rented.length]!;
    // The remainder by four decides the fate: 0 has reached the contact step and has a request id,
    // 1 stopped at the details, 2 was skipped half a day after being shown, and 3 was left alone.
    // Of the 30 offers, 8 are thus quoted and 7 skipped.
    const hasBegun = index % 4 < 2;
    return {
      id: 9000 + index,
      userId,
      lease_id,
      shown_at: seeded.time(-1 - index * 4),
      skipped_at: index % 4 === 2 ? seeded.time(-0.5 - index * 4) : null,
      item: hasBegun
        ? {
            service: MOVING_SERVICE,
            parent_id: lease_id,
            step: index % 4 ? MoverStep.Details : MoverStep.ContactInformation,
            zip_from: '12207',
            zip_to: '78704',
            date: seeded.day(20 - index * 4),
            weight: MoveWeight.OneBedroom,
            first_name: firstName,
            last_name: lastName,
            email,
            phone: '+12125550177',
            requestid: index % 4 ? null : `MQ${9000 + index}`,
            term: null,
          }
        : null,
    };
  });
});
