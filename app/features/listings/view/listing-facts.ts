/*
 * Turns a listing into labelled facts for its page, grouped by home, amenities, lease and pets,
 * and into short sentences about its time on the market. Each group is a list of label, value and
 * test id. Where the type of unit decides whether a field makes sense, hasField sets isShown, and
 * known drops those that don't apply. The lists can then be shown as they are, or joined into one
 * line by inShort and inWords, which skip facts without a value.
 */
import { Injectable, inject } from '@angular/core';
import { MeasurementPipe } from '@app/features/properties/api/measurement.pipe';
import { OccupancyStatusLabels } from '@app/features/properties/api/property-labels';
import { OccupancyStatus } from '@app/features/properties/api/property-terms';
import { type UnitField, UnitFieldRules } from '@app/features/properties/api/unit-field-rules';
import {
  BathroomLabels,
  BedroomLabels,
  CoolingTypeLabels,
  LaundryTypeLabels,
  ParkingTypeLabels,
  UnitTypeLabels,
} from '@app/features/properties/api/unit-labels';
import type { Fact } from '@app/ui/patterns/view/facts.component';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { LeaseLengthHelper } from '../api/lease-length.helper';
import type { Listing } from '../api/listing';
import { rentStyleI18n, unitPetTypeI18n } from '../api/listing-labels';
import { ListingStatusHelper, UnlistedReason } from '../api/listing-terms';
import { marketTime } from '../api/market-time';

/** A parking space has no bedrooms, and takes no pets. */
export const hasField = ({ unit }: Pick<Listing, 'unit'>, field: UnitField): boolean => UnitFieldRules.checkPermission(unit?.type, field);

/** Those that need no label to be understood, in one line. */
export const inShort = (facts: readonly Fact[], ...tests: string[]): string =>
  facts.flatMap(({ value, test }) => (value && tests.includes(test!) ? value : [])).join(', ');

/**
 * An empty array vanishes in flatMap, so a fact without a value leaves no stray comma: bedrooms
 * '2', size null and year 1990 give 'Bedrooms: 2, Year built: 1990'.
 */
export const inWords = (facts: readonly Fact[]): string =>
  facts.flatMap(({ label, value }) => (value ? `${label}: ${value}` : [])).join(', ');

/**
 * A fact that says nothing about isShown stays, and so does one whose value is null. Not
 * applicable and not known are different things: a parking space loses its bedrooms, a flat with
 * an unknown size keeps the row.
 */
const known = (facts: Fact[]): Fact[] => facts.filter(({ isShown = true }) => isShown);

/** What the page of a listing says of it. Provided there, with `MeasurementPipe`. */
@Injectable()
export class ListingFacts {
  private readonly currencyService = inject(CurrencyService);
  private readonly dateFormatService = inject(DateFormatService);
  private readonly measurementPipe = inject(MeasurementPipe);

  home(listing: Listing): Fact[] {
    const { unit, property } = listing;
    // All facts here hang on the unit, so without one there are none, not even the year of the
    // property.
    if (!unit) return [];
    const { type, bedrooms, bathrooms, size, is_rented } = unit;
    const occupancy = OccupancyStatusLabels[is_rented ? OccupancyStatus.Occupied : OccupancyStatus.Vacant];
    // The && guards pass a null on as the value instead of looking up a label for it.
    return known([
      { label: $localize`Unit type`, value: UnitTypeLabels[type], test: 'unit-type' },
      { label: $localize`Bedrooms`, value: bedrooms && BedroomLabels[bedrooms], isShown: hasField(listing, 'beds'), test: 'bedrooms' },
      {
        label: $localize`Bathrooms`,
        value: bathrooms && BathroomLabels[bathrooms],
        isShown: hasField(listing, 'baths'),
        test: 'bathrooms',
      },
      { label: $localize`Size`, value: this.measurementPipe.transform(size, true), isShown: hasField(listing, 'size'), test: 'size' },
      { label: $localize`Year built`, value: property?.year, test: 'year' },
      { label: $localize`Occupancy`, value: occupancy, test: 'occupancy' },
    ]);
  }

  basicAmenities(listing: Listing): Fact[] {
    const { parking_type: parking, laundry_type: laundry, air_conditioning_type: cooling } = listing;
    // The field name does double duty, as the key of the rule for the unit type and as the test id
    // by which inShort picks the fact.
    const fact = (field: UnitField, label: string, value: string | null): Fact => ({
      label,
      value,
      isShown: hasField(listing, field),
      test: field,
    });
    return known([
      fact('parking_type', $localize`Parking`, parking && ParkingTypeLabels[parking]),
      fact('laundry_type', $localize`Laundry`, laundry && LaundryTypeLabels[laundry]),
      fact('air_conditioning_type', $localize`Air conditioning`, cooling && CoolingTypeLabels[cooling]),
    ]);
  }

  lease(listing: Listing): Fact[] {
    const { deposit, refundable_amount, available, lease_length, is_month_to_month_after_end, rent_style } = listing;
    // Rent style is the one row here that goes when its value is null; deposit, dates and length
    // stay without one. Its isShown is made a boolean because known would take undefined for
    // shown.
    return known([
      { label: $localize`Deposit`, value: this.amount(listing, deposit), isStrong: true, test: 'deposit' },
      { label: $localize`Refundable amount`, value: this.amount(listing, refundable_amount), isStrong: true, test: 'refundable-amount' },
      { label: $localize`Available`, value: available && this.dateFormatService.format(available, 'date'), test: 'available' },
      { label: $localize`Lease length`, value: lease_length && LeaseLengthHelper.previewValue(lease_length), test: 'lease-length' },
      { label: $localize`Afterwards`, value: $localize`Month to month`, isShown: is_month_to_month_after_end, test: 'month-to-month' },
      { label: $localize`Rent`, value: rent_style && rentStyleI18n[rent_style], isShown: !!rent_style, test: 'rent-style' },
    ]);
  }

  pets(listing: Listing): Fact[] {
    const { pets_allowed, pets, pets_fee, pets_deposit } = listing;
    // Fee and deposit are left out even if the listing still carries amounts for them.
    if (!pets_allowed) return [{ label: $localize`Pets allowed`, value: $localize`No`, test: 'pets-allowed' }];
    // The kinds of pets stand in for a yes. Nothing sets isShown here, so known isn't needed.
    return [
      { label: $localize`Pets allowed`, value: pets.map((pet) => unitPetTypeI18n[pet]).join(', '), test: 'pets-allowed' },
      { label: $localize`Pet fee`, value: this.amount(listing, pets_fee), isStrong: true, test: 'pet-fee' },
      { label: $localize`Pet deposit`, value: this.amount(listing, pets_deposit), isStrong: true, test: 'pet-deposit' },
    ];
  }

  /**
   * Inside the method the bare name means the imported function, so this is no recursion; it just
   * adds the date service.
   */
  marketTime(listing: Listing): string | null {
    return marketTime(listing, this.dateFormatService);
  }

  /** Who has listed it or taken it off the market, and when. Nothing for a home that has yet to be listed. */
  lastStep({ status, unlisted_reason, listed_at, expired_at, listed_by }: Listing): string | null {
    const name = listed_by?.name;
    // For a home on the market expired_at lies ahead; it is used below just where the listing has
    // ended.
    const [listed, ended] = [this.dayOf(listed_at), this.dayOf(expired_at)];
    // The status goes before the reason: a home that is listed again reads as listed, even if a
    // reason from an earlier end were still there. The :name: and :date: parts name the
    // placeholders for translators and don't show in the text.
    if (ListingStatusHelper.isListed(status)) return $localize`Listed by ${name}:name: on ${listed}:date:`;
    if (ListingStatusHelper.isPending(status)) return $localize`Sent for review by ${name}:name: on ${listed}:date:`;
    if (unlisted_reason === UnlistedReason.Expired) return $localize`Expired on ${ended}:date:`;
    if (unlisted_reason === UnlistedReason.Declined) return $localize`Listing declined on ${ended}:date:`;
    // Any other reason ends here, null included, which is the case of a home not listed yet.
    if (unlisted_reason !== UnlistedReason.Unlisted) return null;
    // The name may be unknown, and the sentence then does without it.
    return name ? $localize`Unlisted by ${name}:name: on ${ended}:date:` : $localize`Unlisted on ${ended}:date:`;
  }

  private amount({ property }: Listing, value: number | null): string | null {
    // Compared with null on purpose: a deposit of 0 is a known amount and gets formatted, where a
    // check for truth would drop it.
    return value === null ? null : this.currencyService.getAmount(value, property?.currency);
  }

  /**
   * Gives an empty text for no moment, so lastStep can work out both days before it knows which
   * one it needs.
   */
  private dayOf(moment: string | null): string {
    return moment ? this.dateFormatService.format(moment, 'date') : '';
  }
}
