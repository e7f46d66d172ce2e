/** What the columns of a file can hold, in the order in which they are mapped. A row is one unit, with the property it belongs to. */
export const propertyImportFieldI18n = {
  property_name: $localize`Property name`,
  unit_number: $localize`Unit number`,
  street_address: $localize`Street address`,
  city: $localize`City`,
  state: $localize`State / region`,
  zip: $localize`ZIP / Postal code`,
  country: $localize`Country`,
  year: $localize`Year built`,
  currency: $localize`Currency`,
  unit_type: $localize`Unit type`,
  unit_size: $localize`Unit size`,
  beds: $localize`Bedrooms`,
  baths: $localize`Bathrooms`,
  price: $localize`Market rent`,
  deposit: $localize`Deposit`,
};

export type PropertyImportField = keyof typeof propertyImportFieldI18n;

export const propertyImportFields = Object.keys(propertyImportFieldI18n) as PropertyImportField[];

const optional: readonly PropertyImportField[] = ['year', 'unit_size', 'beds', 'baths', 'price', 'deposit'];

export const isRequiredInImport = (field: PropertyImportField): boolean => !optional.includes(field);

/** Where a row holds what a column says. */
export const propertyImportPaths: Readonly<Record<PropertyImportField, string>> = {
  property_name: 'name',
  unit_number: 'units.0.name',
  street_address: 'address1',
  city: 'city',
  state: 'state',
  zip: 'zip',
  country: 'country',
  year: 'year',
  currency: 'currency',
  unit_type: 'units.0.type',
  unit_size: 'units.0.size',
  beds: 'units.0.bedrooms',
  baths: 'units.0.bathrooms',
  price: 'units.0.price',
  deposit: 'units.0.deposit',
};

/** What a row becomes. */
export interface ImportedProperty {
  name: string;
  address1: string;
  city: string;
  state: string;
  zip: string;
  country: string;
  currency: string;
  year: number | null;
  /** There is such a property already. */
  property_id: number | null;
  /** The unit is added to that one, not to a new one beside it. */
  import_to_existing: boolean | null;
  units: readonly Partial<ImportedUnit>[];
}

export interface ImportedUnit {
  name: string;
  type: number;
  size: number | null;
  bedrooms: number | null;
  bathrooms: number | null;
  price: number | null;
  deposit: number | null;
}
