/*
 * Holds the rules by which property and unit forms are read, field by field, and those for states,
 * which depend on the country. The field tables check each value alone. demandState needs country
 * and state together, so it stands apart and is called with both.
 */
import { PropertyFormLimits } from '@app/features/properties/api/property-form-limits';
import { CommunityAmenity, PropertyManagementStatus, PropertyType } from '@app/features/properties/api/property-terms';
import { Bathrooms, Bedrooms, CoolingType, LaundryType, ParkingType, UnitFeature, UnitType } from '@app/features/properties/api/unit-terms';
import { CountryHelper } from '@app/core/model/country.helper';
import { PartySide } from '@app/core/model/party-side';
import { isUsState, usStateCode } from '@app/ui/forms/options/us-state.options';
import { invalid } from '../../core/errors';
import {
  choice,
  type Kind,
  list,
  maybe,
  nullable,
  number,
  numbersOf,
  optional,
  recordOf,
  richText,
  text,
  whole,
  yesNo,
} from '../../core/fields';

/**
 * Upper bound for both price and deposit.
 */
const MOST = 100_000_000;

/**
 * null is let through here so that utilityPayers can take it out afterwards.
 */
const payers = recordOf(nullable(choice(Object.values(PartySide))));

/** By utility. Whoever no longer has one sends nothing for it. */
export const utilityPayers: Kind<Record<string, PartySide>> = {
  read: (sent, place) => {
    const read = Object.entries(payers.read(sent, place) ?? {});
    // Keeps the entries that have a payer: of water with a payer and gas with null, just water
    // remains. The cast holds because the nulls are gone.
    return Object.fromEntries(read.filter(([, payer]) => payer)) as Record<string, PartySide>;
  },
};

/**
 * name and type are the two without maybe or optional. A price starts at 1, so 0 is refused, while
 * a size of 0 passes.
 */
export const unitFields = {
  name: text(64),
  type: choice(numbersOf(UnitType)),
  price: maybe(number(1, MOST)),
  deposit: maybe(number(0.01, MOST)),
  size: maybe(number(0, 99_999)),
  bedrooms: maybe(choice(numbersOf(Bedrooms))),
  bathrooms: maybe(choice(numbersOf(Bathrooms))),
  parking_type: maybe(choice(Object.values(ParkingType))),
  laundry_type: maybe(choice(Object.values(LaundryType))),
  air_conditioning_type: maybe(choice(Object.values(CoolingType))),
  features: optional(list(choice(Object.values(UnitFeature)))),
  custom_features: optional(list(text(255), PropertyFormLimits.customFeatures)),
  description: maybe(richText(4000)),
  mls: maybe(number(0.1, 999_999_999)),
  insurance_is_mobile_home: maybe(yesNo),
  insurance_is_construction_type_masonry: maybe(yesNo),
  options_utilities_payers: optional(utilityPayers),
};

/**
 * The country goes along because the same state is read differently by it.
 */
interface Region {
  readonly country: string;
  readonly state: string;
}

/** "TX" in the United States: laws, insurance and searches go by it. */
export const stateOf = ({ country, state }: Region): string => (CountryHelper.isUSA(country) ? usStateCode(state) : state);

/**
 * Only checks, and returns nothing: "Texas" passes because it is turned into its code first, but
 * whoever stores it has to call stateOf. Outside the United States nothing is refused.
 */
export function demandState(home: Region): void {
  if (CountryHelper.isUSA(home.country) && !isUsState(stateOf(home))) throw invalid({ state: 'There is no such state.' });
}

/**
 * A function, since the latest year allowed is taken from today's date: "2024-05-01" gives 2024. A
 * currency has exactly three characters.
 */
export const propertyFields = (today: string) => ({
  type: choice(numbersOf(PropertyType)),
  name: text(255, 3),
  address1: text(255),
  city: text(255),
  state: text(255),
  zip: text(16),
  country: text(64),
  county: maybe(text(255)),
  currency: text(3, 3),
  year: maybe(whole(1800, Number(today.slice(0, 4)))),
  mls: maybe(number(0.1, 999_999_999)),
  property_status: maybe(choice(numbersOf(PropertyManagementStatus))),
  amenities: optional(list(choice(Object.values(CommunityAmenity)))),
  custom_amenities: optional(list(text(255), PropertyFormLimits.customAmenities)),
  sync_to_listings: maybe(yesNo),
});
