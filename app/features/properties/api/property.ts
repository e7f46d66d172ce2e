import type { Country } from '@app/core/model/country';
import type { FiltersOf, Model } from '@app/core/http/api-record';
import type { AvatarRecord } from '@app/core/model/avatar-record';
import type { StoredFileRecord } from '@app/core/model/stored-file';
import type { UserRecord } from '@app/core/user/user';
import type { ImportForbidReason } from '@app/features/contacts/import/api/import-entity';
import type { ListingMarketingStatus } from '@app/features/listings/api/listing-terms';
import type { ScreeningPackageType } from '@app/features/screening/api/screening-package-type';
import type { HomeSpecs, PropertyFinancials } from './home-records';
import type { PropertyOwnership, UtilityProvider } from './ownership';
import type { PropertyKeyRecord } from './property-key';
import type { CommunityAmenity, OccupancyStatus, PropertyBalance, PropertyManagementStatus, PropertyType } from './property-terms';
import type { UnitRecord } from './unit';

declare module '@app/core/user/user' {
  interface UserAttributes {
    /** Of the account. */
    has_property?: boolean;
  }
}

/**
 * What can be counted at a property and its units, and how that is filtered. Who names "keys" in `with_counts` finds `keys_count` in
 * the property's `meta`. Other features declare this interface once more, see `EquipmentRecord`.
 */
export interface CountedAtProperty {
  keys: FiltersOf<PropertyKeyRecord>;
}

export interface PropertyMetaRecord {
  type: 'property_meta';
  attributes: {
    units_count: number;
    occupied_units_count: number;
    vacant_units_count: number;
    has_active_lease: boolean;
    /** On the market. */
    has_listings?: boolean;
    /** They are in its currency, which stays from then on. */
    has_transactions: boolean;
    /** Which reports about applicants can be ordered there. */
    requestable_screening_package_types: ScreeningPackageType[];
    /** What others owe there, in the property's currency. Nothing for whoever has no right to the books. */
    balance?: { total: number } | null;
    /** The share of the owner who is asked for: what was received and spent there, and what remains. Each only on demand. */
    owner_balance_amount?: number | null;
    owner_balance_income_amount?: number | null;
    owner_balance_expense_amount?: number | null;
  } & { [Name in keyof CountedAtProperty as `${Name}_count`]?: number };
}

export enum PropertyWithMeta {
  OwnerBalanceAmount = 'owner_balance_amount',
  OwnerBalanceIncomeAmount = 'owner_balance_income_amount',
  OwnerBalanceExpenseAmount = 'owner_balance_expense_amount',
}

/** Other features add to it. */
export interface PropertyAttributes {
  type: PropertyType;
  name: string;
  address1: string;
  city: string;
  state: string;
  zip: string;
  country: string;
  county: string | null;
  /** City, state and zip in one text. */
  cityAddress: string;
  /** With the street before it. */
  fullAddress: string;
  currency: string;
  year: number | null;
  mls: number | null;
  property_status: PropertyManagementStatus;
  amenities: CommunityAmenity[];
  custom_amenities: string[];
  archived_at: string | null;
}

export interface PropertyRecord {
  type: 'property';
  section: 'properties';
  attributes: PropertyAttributes & Partial<HomeSpecs & PropertyFinancials & PropertyOwnership & { providers: UtilityProvider[] }>;
  relations: {
    avatar: AvatarRecord | null;
    gallery: StoredFileRecord[];
    files: StoredFileRecord[];
    units: UnitRecord[];
    /** Those of the house itself. */
    keys?: PropertyKeyRecord[];
    /** The only unit of a property of that type. */
    unitSingle: UnitRecord | null;
    meta: PropertyMetaRecord;
    /** The team members who work with it. */
    assignedAdmins?: UserRecord[];
  };
  filters: {
    search: string;
    /** Properties with which one of these team members works. */
    user_id: number[];
    display: 'active' | 'archived' | 'all';
    occupancy_status: OccupancyStatus;
    type: PropertyType;
    country: Country;
    property_status: PropertyManagementStatus;
    property_balance?: PropertyBalance;
    /** Of any of its units. */
    marketing_status?: ListingMarketingStatus;
    /** One of those to whom it belongs. */
    owner?: number;
    /** Any of those to whom it belongs. */
    owner_id?: number[];
    with_meta?: PropertyWithMeta[];
    /** Only properties that have some. */
    with_counts?: (keyof CountedAtProperty)[];
    with_counts_filters?: Partial<CountedAtProperty>;
  };
  sorts: 'name';
  meta: { import_forbid_reason: ImportForbidReason | null };
}

export type Property = Model<PropertyRecord>;
