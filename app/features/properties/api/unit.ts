import type { Model } from '@app/core/http/api-record';
import type { AvatarRecord } from '@app/core/model/avatar-record';
import type { StoredFileRecord } from '@app/core/model/stored-file';
import type { PartySide } from '@app/core/model/party-side';
import type { ListingFilters, ListingRecord } from '@app/features/listings/api/listing';
import type { HomeSpecs } from './home-records';
import type { PropertyRecord } from './property';
import type { PropertyKeyRecord } from './property-key';
import type { Bathrooms, Bedrooms, CoolingType, LaundryType, ParkingType, UnitFeature, UnitType } from './unit-terms';

/** The same as `CountedAtProperty`, for units alone. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type -- other features declare it once more
export interface CountedAtUnit {}

export interface UnitMetaRecord {
  type: 'unit_meta';
  attributes: { [Name in keyof CountedAtUnit as `${Name}_count`]?: number };
}

/** Of one lease. */
export interface UnitResidents {
  /** Nobody where they are closed to whoever looks. */
  names: string[];
  /** When they come. Nothing once they live there. */
  from: string | null;
}

/** Other features add to it. */
export interface UnitAttributes {
  name: string;
  type: UnitType;
  /** The rent that the market gives. */
  price: number | null;
  deposit: number | null;
  /** In square metres. */
  size: number | null;
  bedrooms: Bedrooms | null;
  bathrooms: Bathrooms | null;
  parking_type: ParkingType | null;
  laundry_type: LaundryType | null;
  air_conditioning_type: CoolingType | null;
  features: UnitFeature[];
  custom_features: string[];
  /** With markup. */
  description: string | null;
  mls: number | null;
  insurance_is_mobile_home: boolean | null;
  insurance_is_construction_type_masonry: boolean | null;
  /** Who pays, by the number of the utility. */
  options_utilities_payers: Record<string, PartySide>;
  is_rented: boolean;
  residents?: UnitResidents[];
}

export interface UnitRecord {
  type: 'units';
  section: 'properties';
  attributes: UnitAttributes & Partial<HomeSpecs>;
  relations: {
    avatar: AvatarRecord | null;
    gallery: StoredFileRecord[];
    files: StoredFileRecord[];
    property: PropertyRecord;
    keys?: PropertyKeyRecord[];
    listing?: ListingRecord | null;
    meta?: UnitMetaRecord;
  };
  filters: {
    q: string;
    display: 'all' | 'occupied' | 'vacant';
    unit_type: UnitType;
    property: number | { archived: boolean };
    /** The same as `q`, as pickers ask. */
    search: string;
    /** Whether the home is on the market. */
    listed?: boolean;
    listing?: ListingFilters;
    /** Only units that have some. */
    with_counts?: (keyof CountedAtUnit)[];
    with_counts_filters?: Partial<CountedAtUnit>;
  };
  sorts: 'name';
}

export type Unit = Model<UnitRecord>;
