/*
 * Models the search preferences form and translates between stored preferences and form values.
 * Subscriptions set up in the constructor tie the fields together: the public switch enables the
 * address, a changed address clears the town data, and a changed city validates the address again.
 * On the way out, only what was entered is sent, with a few values filled up from the whole form.
 * Whoever creates the model must call destroy to end these subscriptions.
 */
import { type AbstractControl, FormControl, FormGroup, type ValidationErrors, Validators } from '@angular/forms';
import type { SearchPreferences } from '@app/features/listings/search/api/nestora-tenant.api';
import { NestoraPreferenceMapper } from '@app/features/listings/search/api/nestora-preference-mapper';
import { AddressFormatter } from '@app/ui/forms/address/address-formatter';
import { MeasurementConverter } from '@app/ui/forms/controls/measurement-converter';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { together } from '@app/ui/forms/model/form-changes';
import { FormModel } from '@app/ui/forms/model/form-model';
import { Subscription, distinctUntilChanged } from 'rxjs';

/**
 * Starting value of the upper price limit. It also reaches the server on a first save, even if the
 * price was never touched.
 */
const FIRST_MAX_PRICE = 5000;

const text = () => new FormControl<string | null>('');

/** Its town comes with the choice, and homes are searched around there. */
const isFound = ({ value, parent }: AbstractControl): ValidationErrors | null =>
  !value || parent?.get('city')?.value ? null : { pattern: { reason: $localize`Choose an address from the list` } };

/** What a renter looks for. Without a public profile, no address is needed. */
export class RenterProfileSearchPreferencesForm extends FormModel {
  /**
   * The list controls are nonNullable, so a reset returns them to an empty list. The others reset
   * to null, which includes the upper price: it does not go back to 5000.
   */
  override readonly formGroup = new FormGroup({
    is_enabled: new FormControl<number | null>(null),
    // First, since what belongs to the address follows it.
    ...together({
      address: new FormControl<string | null>('', [Validators.required, isFound]),
      city: text(),
      state: text(),
      zip: text(),
      county: text(),
      country: new FormControl<string | null>(null),
      viewport_coordinates: new FormControl<number[] | null>(null),
    }),
    pets_allowed: new FormControl<boolean | null>(null),
    rentals: new FormControl<number[]>([], { nonNullable: true }),
    min_size: new FormControl<number | null>(null),
    beds: new FormControl<number[]>([], { nonNullable: true }),
    baths: new FormControl<number[]>([], { nonNullable: true }),
    priceRange: new FormGroup({ min: new FormControl<number | null>(null), max: new FormControl<number | null>(FIRST_MAX_PRICE) }),
  });

  private readonly rules = new Subscription();

  constructor() {
    super();
    const { address, city, country, county, is_enabled, state, viewport_coordinates, zip } = this.formGroup.controls;
    // The stored value is a number or null, so !! turns 0 and null into off. A disabled control is
    // not validated, which is why a profile that is off can be saved without an address.
    this.rules.add(is_enabled.valueChanges.subscribe((isEnabled) => this.toggleEnable('address', !!isEnabled)));
    // What is typed after a choice is another address.
    this.rules.add(
      address.valueChanges.pipe(distinctUntilChanged()).subscribe(() => {
        for (const control of [city, country, county, state, viewport_coordinates, zip]) control.reset();
      }),
    );
    // The address validator reads the city from the parent group, and Angular does not rerun it
    // when a sibling changes. Typing "Main" clears the city and gives the list error; choosing an
    // entry sets the city, and this call removes the error.
    this.rules.add(city.valueChanges.subscribe(() => address.updateValueAndValidity()));
  }

  destroy(): void {
    this.rules.unsubscribe();
  }

  /** As the host keeps what was entered. */
  preferencesOf(entered: Entered<typeof this.formGroup>, { max_price }: SearchPreferences): SearchPreferences {
    // The named fields are taken out because they need converting; the rest, such as city or
    // pets_allowed, goes out as entered. The viewport is dropped here and added back only together
    // with an address.
    const { address, beds, baths, rentals, min_size, priceRange, viewport_coordinates: _area, ...same } = entered;
    // The raw value includes disabled controls and untouched fields, which entered may lack. The
    // address, beds, baths and prices are built from it because they need complete values.
    const value = this.formGroup.getRawValue();
    // Each conditional spread adds its keys only if that field was entered. The size is compared
    // with undefined so that a cleared one, which is null, still counts as entered. Prices are
    // also sent when nothing is stored yet: an untouched range then goes out as min_price 0 and
    // max_price 5000.
    return {
      ...same,
      ...(address && {
        street_address: address,
        address: AddressFormatter.getFormatted({ ...value, street_address: address }),
        viewport_coordinates: value.viewport_coordinates,
      }),
      ...(beds && NestoraPreferenceMapper.getBedsData(value.beds)),
      ...(baths && NestoraPreferenceMapper.getBathroomData(value.baths)),
      ...(rentals && { rentals: value.rentals }),
      ...(min_size !== undefined && { min_size: MeasurementConverter.metersToFeet(min_size, 'feet') }),
      // The form brings a first limit of its own.
      ...((priceRange || max_price === undefined) && NestoraPreferenceMapper.getPrices(value.priceRange)),
    };
  }

  /** What the form holds of stored preferences. */
  static fromPreferences(stored: SearchPreferences): object {
    const { address, street_address, is_enabled, max_price, min_price, min_size, rentals } = stored;
    // The spread comes first so that the converted fields below replace the stored ones. The
    // switch becomes 0 or 1, even if nothing is stored. A stored minimum of 0 is shown as an empty
    // field, mirroring the save, where an empty minimum is sent as 0.
    return {
      ...stored,
      is_enabled: Number(!!is_enabled),
      address: street_address ?? address ?? '',
      rentals: rentals ?? [],
      min_size: MeasurementConverter.feetToMeters(min_size, 'feet'),
      beds: NestoraPreferenceMapper.getBeds(stored),
      baths: NestoraPreferenceMapper.getBaths(stored),
      priceRange: { min: min_price || null, max: max_price },
    };
  }
}
