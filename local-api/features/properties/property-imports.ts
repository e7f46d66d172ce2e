import { ImportEntity } from '@app/features/contacts/import/api/import-entity';
import { PropertyType } from '@app/features/properties/api/property-terms';
import { UnitFieldRules } from '@app/features/properties/api/unit-field-rules';
import { BathroomLabels, BedroomLabels, UnitTypeLabels } from '@app/features/properties/api/unit-labels';
import { Bathrooms, Bedrooms, UnitType } from '@app/features/properties/api/unit-terms';
import {
  type ImportedProperty,
  type ImportedUnit,
  type PropertyImportField,
  isRequiredInImport,
  propertyImportFieldI18n,
  propertyImportFields,
} from '@app/features/properties/import/api/property-import';
import { UserRole } from '@app/core/user/user-role';
import { CountryOptions } from '@app/ui/forms/address/country.options';
import { MeasurementConverter } from '@app/ui/forms/controls/measurement-converter';
import { readNumber } from '@app/ui/forms/controls/read-number';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { anything, choice, type Kind, list, maybe, record, text, whole, yesNo } from '../../core/fields';
import type { Cell } from '../../core/spreadsheet';
import { importKind } from '../imports/import-kind.part';
import { bare, findKey, isSame, readCountry, withWholeZip } from '../imports/written';
import { type PropertyRow, properties, unitsOf } from './properties';
import { demandState, unitFields } from './property-fields';
import { addProperty, addUnit } from './property-routes';

type Written = string | null | undefined;

/** What is no number stays as it was written, so that it can be told. */
const toNumber = (written: Written): number | string | null => {
  const number = readNumber(written ?? '');
  return Number.isNaN(number) ? written! : number;
};

/** "1,250 sq.ft", in square metres. */
function readSize(written: Written, { me }: Call): number | string | null {
  const size = toNumber(written?.replace(/\s*(sq\.?\s*)?(ft|feet|m|meters?|metres?)[²2]?\.?$/i, ''));
  return typeof size === 'number' ? MeasurementConverter.feetToMeters(size, me.measurement) : size;
}

/** Beside the names of the list. */
const otherTypes: Readonly<Record<string, UnitType>> = {
  house: UnitType.SingleUnit,
  home: UnitType.SingleUnit,
  flat: UnitType.Apartment,
  parking: UnitType.Parking,
  garage: UnitType.Parking,
};

const readType = (written: Written): number | Written =>
  findKey(UnitTypeLabels, written ?? '') || (otherTypes[bare(written ?? '')] ?? written);

/** "2", "2.0", "Studio" or "12". */
function readRooms(written: Written, labels: Readonly<Record<number, string>>, { none, most }: { none: number; most: number }) {
  const rooms = toNumber(written);
  if (rooms === 0) return none;
  return findKey(labels, String(rooms)) || (Number(rooms) >= 10 ? most : rooms);
}

const currencies = Intl.supportedValuesOf('currency');
const signs: Readonly<Record<string, string>> = { $: 'USD', '€': 'EUR', '£': 'GBP' };
const names = new Intl.DisplayNames('en', { type: 'currency' });

const readCurrency = (written: Written): Written =>
  written && (signs[written] ?? currencies.find((code) => isSame(code, written) || isSame(names.of(code)!, written)) ?? written);

function read(cells: Readonly<Record<string, Written>>, call: Call): Partial<Record<keyof ImportedProperty, unknown>> {
  const { property_name: name, street_address: address1, city, state, zip, country, currency } = cells;
  const unit: Partial<Record<keyof ImportedUnit, unknown>> = {
    name: cells['unit_number'],
    type: readType(cells['unit_type']),
    size: readSize(cells['unit_size'], call),
    bedrooms: readRooms(cells['beds'], BedroomLabels, { none: Bedrooms.Studio, most: Bedrooms.TenPlus }),
    bathrooms: readRooms(cells['baths'], BathroomLabels, { none: Bathrooms.Zero, most: Bathrooms.TenPlus }),
    // "0" says that there is none.
    price: toNumber(cells['price']) || null,
    deposit: toNumber(cells['deposit']) || null,
  };
  const place = { address1, city, state, zip, country: country && readCountry(country) };
  return { name, ...place, currency: readCurrency(currency), year: toNumber(cells['year']), units: [unit] };
}

type Home = Pick<PropertyRow, 'name' | 'address1' | 'city' | 'zip'>;

const isSameHome = (one: Home, other: Home): boolean =>
  (['name', 'address1', 'city', 'zip'] as const).every((key) => isSame(String(one[key] ?? ''), String(other[key] ?? '')));

/** Those of the user with this name and address, the oldest first. */
const knownHomes = (call: Call, home: Home): readonly PropertyRow[] =>
  call.store
    .by(properties, 'accountId', call.me.accountId)
    .filter((property) => !property.archived_at && isSameHome(property, home) && call.sees(properties, property));

/** A parking space with "n/a" bedrooms is none the worse for it. */
function complete(sent: Partial<ImportedProperty>, call: Call): Partial<ImportedProperty> {
  const data = withWholeZip(sent);
  const known = knownHomes(call, data as ImportedProperty).at(-1);
  const { bedrooms, bathrooms, deposit, ...unit } = data.units?.[0] ?? {};
  const has = (field: 'beds' | 'baths' | 'deposit') => UnitFieldRules.checkPermission(unit.type, field);
  return {
    ...data,
    property_id: known?.id ?? null,
    import_to_existing: known ? (data.import_to_existing ?? true) : null,
    units: [
      {
        ...unit,
        bedrooms: has('beds') ? bedrooms : null,
        bathrooms: has('baths') ? bathrooms : null,
        deposit: has('deposit') ? deposit : null,
      },
    ],
  };
}

/** The property to which the row adds a unit. Of several new rows for one property, the first one has made it after all known ones. */
function homeFor(call: Call, row: Home & Partial<Pick<ImportedProperty, 'property_id' | 'import_to_existing'>>): PropertyRow | undefined {
  const { import_to_existing, property_id } = row;
  return knownHomes(call, row).find(({ id }) => (import_to_existing ? id === property_id : id > (property_id ?? 0)));
}

const year: Kind<number> = { read: (sent, place) => whole(1800, Number(place.call.today.slice(0, 4))).read(sent, place) };

const street: Kind<string> = {
  read(sent, place) {
    const address = text(255).read(sent, place);
    if (address && !/\p{L}/u.test(address)) place.errors[place.path] = 'A street has a name, not only a number.';
    return address;
  },
};

const { name, type, size, bedrooms, bathrooms, price, deposit } = unitFields;

const examples: readonly Partial<Record<PropertyImportField, Cell>>[] = [
  {
    property_name: 'Elm Court',
    unit_number: '1A',
    unit_type: 'Apartment',
    unit_size: 820,
    beds: 2,
    baths: 1.5,
    price: 1850,
    deposit: 1850,
  },
  { property_name: 'Elm Court', unit_number: '1B', unit_type: 'Apartment', unit_size: 460, beds: 'Studio', baths: 1, price: 1200 },
];

export const propertyImport = importKind({
  type: ImportEntity.Property,
  section: 'properties',
  roles: [UserRole.Landlord, UserRole.LandlordAdmin],
  titles: Object.fromEntries(
    propertyImportFields.map((field) => [field, `${propertyImportFieldI18n[field]}${isRequiredInImport(field) ? '*' : ''}`]),
  ),
  examples: examples.map((example) => {
    const place = { street_address: '12 Elm Street', city: 'Austin', state: 'TX', zip: '78704', country: 'United States', currency: 'USD' };
    const cells: Partial<Record<PropertyImportField, Cell>> = { ...place, year: 1998, ...example };
    return propertyImportFields.map((field) => cells[field] ?? null);
  }),
  read,
  complete,
  fields: {
    name: text(64, 3),
    address1: street,
    city: text(64),
    state: text(64),
    zip: text(16),
    country: choice(CountryOptions.map(({ key }) => key)),
    currency: choice(currencies),
    year: maybe(year),
    property_id: anything as Kind<number | null>,
    import_to_existing: maybe(yesNo),
    units: list(record({ name, type, size, bedrooms, bathrooms, price, deposit }), 1),
  },
  check(row, call, above) {
    demandState(row);
    const home = homeFor(call, row);
    const others = (above as unknown as readonly ImportedProperty[]).filter(
      (other) => isSameHome(other, row) && other.import_to_existing === row.import_to_existing,
    );
    const taken = [...(home ? unitsOf(home.id, call) : []), ...others.flatMap(({ units }) => units)];
    if (taken.some((unit) => isSame(String(unit.name ?? ''), row.units[0]!.name))) {
      throw invalid({ 'units.0.name': 'Another unit of this property has this name.' });
    }
  },
  address: ['address1', 'city', 'state', 'zip', 'country'],
  take({ units, import_to_existing, property_id, ...fields }, call) {
    const home = homeFor(call, { ...fields, import_to_existing, property_id });
    // A house that gets a second unit is no house any more.
    if (home?.type === PropertyType.Single) call.store.change(properties, home.id, { type: PropertyType.Multi });
    addUnit(call, home ?? addProperty(call, { ...fields, type: PropertyType.Single }), units[0]!);
  },
});
