/*
 * Declares the property and unit resources: which rows a caller sees, what is worked out on
 * reading, and how lists are filtered. Rows are limited to the caller's account, and occupancy
 * comes from leases through isOccupied, which the counts, filters and is_rented share. The two
 * resources and the helpers further down refer to one another. That works because such uses sit
 * inside functions that run after the module has loaded; passing a later const directly would fail
 * on loading.
 */
import type { StoredFile } from '@app/core/model/stored-file';
import { OnBoardingStatisticEntryName } from '@app/features/account-setup/api/on-boarding-statistic';
import type { PropertyAttributes, PropertyRecord } from '@app/features/properties/api/property';
import { ImportEntity } from '@app/features/contacts/import/api/import-entity';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { OccupancyStatus, PropertyManagementStatus, PropertyType } from '@app/features/properties/api/property-terms';
import type { UnitRecord } from '@app/features/properties/api/unit';
import { UnitTypeLabels } from '@app/features/properties/api/unit-labels';
import type { Call } from '../../core/call';
import type { Frozen } from '../../core/declaration';
import { type RowOf, goesWith, resource } from '../../core/feature';
import { isRecord } from '../../core/query';
import { containing, isAsked, oneOf } from '../../core/rules';
import type { Row, Rows } from '../../core/store';
import { transactionTable } from '../accounting/rows';
import { setupStep } from '../account-setup/setup-step.part';
import { rowFiles } from '../files/row-files';
import { recordOf } from '../files/stored-files';
import { importForbidReason } from '../imports/import-rows';
import { isLet } from '../leases/leases';
import { requestablePackages } from '../screenings/packages';
import { worksWith } from '../team/access';
import { propertyPapers } from './property-papers.part';

/**
 * The two addresses are left out because they are put together on each read and never stored.
 */
export interface PropertyRow extends Row, Frozen<Omit<PropertyAttributes, 'cityAddress' | 'fullAddress'>> {
  accountId: number;
  /** For the service's own figures. */
  created_at?: string;
}

/**
 * is_rented is no column either: it follows from the leases, so it can't go stale in the row.
 */
export interface UnitRow extends Omit<RowOf<UnitRecord>, 'is_rented' | 'residents'> {
  accountId: number;
  property_id: number;
  created_at?: string;
}

const section = 'properties';

/**
 * Both must stand before the resources, which call them while they are being defined.
 */
export const propertyFiles = rowFiles('property');
export const unitFiles = rowFiles('units');

/**
 * The texts a unit is searched by: its name as lists show it, the address of its property, and the
 * label of its type. The property has to exist, as fullAddress reads its fields without a check.
 */
const unitWords = containing<UnitRow>(({ id, type, property_id }, call) => [
  placeName({ property_id, unit_id: id }, call),
  fullAddress(call.store.find(properties, property_id)!),
  UnitTypeLabels[type],
]);

export const units = resource<UnitRow, UnitRecord>({
  type: 'units',
  section,
  property: 'property_id',
  visible: (unit, { me }) => unit.accountId === me.accountId,
  hidden: { property_id: true, created_at: true },
  attributes: { is_rented: (unit, call) => isOccupied(unit, call) },
  relations: {
    avatar: unitFiles.one('avatar'),
    gallery: unitFiles.many('gallery'),
    files: unitFiles.many('files'),
    property: { of: 'property', one: 'property_id' },
  },
  filters: {
    q: unitWords,
    search: unitWords,
    // "all" lets everything through and "occupied" takes the let units. Any other value takes the
    // ones that are not let.
    display: (unit, asked, call) => asked === 'all' || (asked === 'occupied') === isOccupied(unit, call),
    unit_type: oneOf(({ type }) => type),
    // Takes two forms. An object such as { archived: '1' } chooses by whether the property is
    // archived, and any value but '1' means not archived. Anything else is compared with the
    // property's id.
    property: ({ property_id }, asked, { store }) =>
      isRecord(asked) ? !!store.find(properties, property_id)!.archived_at === (asked['archived'] === '1') : isAsked(asked, property_id),
  },
  sorts: { name: ({ name }) => name },
});

/**
 * Gives "Austin, TX 78704". This and fullAddress are handed to the resource directly, so they have
 * to stand above it.
 */
export const cityAddress = ({ city, state, zip }: PropertyRow): string => `${city}, ${state} ${zip}`;
export const fullAddress = (property: PropertyRow): string => `${property.address1}, ${cityAddress(property)}`;

/** Its own, and papers about it that others keep. */
const filesOf = (property: PropertyRow, call: Call): readonly Frozen<StoredFile>[] => [
  ...propertyFiles.many('files').made(property, call),
  ...call.registry
    .of(propertyPapers)
    .flatMap(({ find }) => find(property.id, call))
    .map((file) => ({ ...recordOf(call, file), cannot_remove: true })),
];

export const properties = resource<PropertyRow, PropertyRecord>({
  type: 'property',
  section,
  property: 'id',
  visible: (property, { me }) => property.accountId === me.accountId,
  hidden: { created_at: true },
  attributes: { cityAddress, fullAddress },
  relations: {
    avatar: propertyFiles.one('avatar'),
    gallery: propertyFiles.many('gallery'),
    files: { of: 'file', made: filesOf },
    units: { of: 'units', by: 'property_id' },
    unitSingle: { of: 'units', found: (property, call) => onlyUnitOf(property, call) },
    meta: {
      of: 'property_meta',
      attributes: {
        units_count: ({ id }, call) => unitsOf(id, call).length,
        occupied_units_count: ({ id }, call) => occupiedIn(id, call),
        // With four units of which three are let, this gives 4 - 3 = 1.
        vacant_units_count: ({ id }, call) => unitsOf(id, call).length - occupiedIn(id, call),
        // Follows from occupancy, so a lease that doesn't make a unit count as let doesn't show
        // here.
        has_active_lease: ({ id }, call) => occupiedIn(id, call) > 0,
        // Wrapped in a function because hasTransactions is declared further down and has no value
        // yet when this object is built.
        has_transactions: (property, call) => hasTransactions(property, call),
        requestable_screening_package_types: (property, call) => requestablePackages(call, property),
      },
    },
  },
  filters: {
    search: containing((property) => [`${property.name}, ${fullAddress(property)}`]),
    // One id or several may be asked for, and working with one of those users is enough.
    user_id: ({ id }, asked, { store }) => [asked].flat().some((userId) => worksWith(Number(userId), id, store)),
    // Same pattern as for units: "all" takes everything, "archived" those with a date, and other
    // values those without.
    display: ({ archived_at }, asked) => asked === 'all' || (asked === 'archived') === !!archived_at,
    // The comparison with 0 binds first, so this asks whether "occupied was asked for" equals "at
    // least one unit is let". A property with one of four units let counts as occupied, and one
    // without units as vacant.
    occupancy_status: ({ id }, asked, call) => (asked === OccupancyStatus.Occupied) === occupiedIn(id, call) > 0,
    type: oneOf(({ type }) => type),
    country: oneOf(({ country }) => country),
    property_status: oneOf(({ property_status }) => property_status),
  },
  sorts: { name: ({ name }) => name },
  meta: { import_forbid_reason: (_found, call) => importForbidReason(call, (type) => type === ImportEntity.Property) },
});

/**
 * Whatever has these two ids fits; unitWords builds one from a unit's own id.
 */
interface Place {
  readonly property_id: number | null;
  readonly unit_id: number | null;
}

/** The name of a home, also for those who don't see properties: "Camden Mews, Unit 3". */
export const homeOf = ({ property_id, unit_id }: Place, store: Pick<Rows, 'find'>): string =>
  PropertyHelper.getName(store.find(properties, property_id), store.find(units, unit_id)?.name);

/** The same as far as whoever looks may see it. */
export const placeName = ({ property_id, unit_id }: Place, call: Call): string =>
  PropertyHelper.getName(call.seen(properties, property_id), call.seen(units, unit_id)?.name);

/**
 * True from the first property on. Archived ones count as well, since archived_at isn't looked at.
 */
export const propertyStep = setupStep(
  OnBoardingStatisticEntryName.Property,
  ({ me, store }) => !!store.by(properties, 'accountId', me.accountId).length,
);

export const unitsOfProperty = goesWith(properties, units, 'property_id');

/**
 * Reads the store directly, without looking at the account, so the id should come from a property
 * that the caller may see.
 */
export const unitsOf = (id: number, { store }: Call): readonly UnitRow[] => store.by(units, 'property_id', id);

/**
 * The one place that decides what occupied means; a change here moves the counts, the filters and
 * is_rented together.
 */
export const isOccupied = (unit: UnitRow, call: Call): boolean => isLet(unit, call);

/**
 * Counts units, not leases: a unit adds one at most.
 */
export const occupiedIn = (id: number, call: Call): number => unitsOf(id, call).filter((unit) => isOccupied(unit, call)).length;

/** Also void ones: they may be restored. */
export const hasTransactions = ({ id }: Row, { store }: Call): boolean => store.by(transactionTable, 'property_id', id).length > 0;

/**
 * Goes by the type, not by the number of units: a multi-unit property gives undefined even when it
 * has just one.
 */
export const onlyUnitOf = ({ id, type }: PropertyRow, call: Call): UnitRow | undefined =>
  type === PropertyType.Single ? unitsOf(id, call)[0] : undefined;

/**
 * Lists start empty and the status starts as active, not null. satisfies checks the names and
 * types against the row and still keeps the exact types for whoever spreads this.
 */
export const emptyProperty = {
  county: null,
  year: null,
  mls: null,
  property_status: PropertyManagementStatus.Active,
  amenities: [],
  custom_amenities: [],
  archived_at: null,
} satisfies Partial<PropertyRow>;

/**
 * Covers the fields of unitFields except name and type, for which there is no blank value.
 */
export const emptyUnit = {
  price: null,
  deposit: null,
  size: null,
  bedrooms: null,
  bathrooms: null,
  parking_type: null,
  laundry_type: null,
  air_conditioning_type: null,
  features: [],
  custom_features: [],
  description: null,
  mls: null,
  insurance_is_mobile_home: null,
  insurance_is_construction_type_masonry: null,
  options_utilities_payers: {},
} satisfies Partial<UnitRow>;
