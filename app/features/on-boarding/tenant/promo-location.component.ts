/*
 * Holds the address form of the home search and the fields that edit it. locationForm() builds the
 * form from saved preferences, the component fills it from the address picker or the browser's
 * position, and locationOf() turns it back into what gets saved. The city carries the rule: it is
 * required, and a change of street empties it, so a typed street alone leaves the form invalid.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, inject, input, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import type { SearchPreferences } from '@app/features/listings/search/api/nestora-tenant.api';
import { AddressFormatter } from '@app/ui/forms/address/address-formatter';
import { GeoAddressPipe } from '@app/ui/forms/address/geo-address.pipe';
import { GeoComponent } from '@app/ui/forms/address/geo.component';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { BrowserGeoService } from './browser-geo.service';

/**
 * Derived from the builder, so a control added there reaches the component and locationOf()
 * without a second declaration.
 */
export type LocationForm = ReturnType<typeof locationForm>;

/** Only a place that the host knows can be searched around: its town comes with the choice. */
export function locationForm(known: SearchPreferences) {
  // These parts are optional: a place without a state, zip, country or county is still valid.
  const text = (value?: string | null) => new FormControl(value);
  // Saved values go in through the constructors, before the subscription below exists, so a known
  // city survives the start. Later, patchValue() writes keys in the order of the object it is
  // given: street_address has to come before city there, or the street's change would wipe the
  // city just written.
  const form = new FormGroup({
    street_address: new FormControl(known.street_address, Validators.required),
    city: new FormControl(known.city, Validators.required),
    state: text(known.state),
    zip: text(known.zip),
    country: text(known.country),
    county: text(known.county),
    viewport_coordinates: new FormControl(known.viewport_coordinates),
  });
  // What is typed after a choice is another address.
  form.controls.street_address.valueChanges.subscribe(() => form.controls.city.reset());
  return form;
}

/**
 * The formatted address is computed from the same raw values at the moment of the call, so it
 * can't lag behind its parts.
 */
export const locationOf = (form: LocationForm) => ({ ...form.getRawValue(), address: AddressFormatter.getFormatted(form.getRawValue()) });

/** Around which place a tenant looks for a home. */
@Component({
  selector: 'on-boarding-promo-location',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, GeoAddressPipe, GeoComponent, ReactiveFormsModule, ValidationFieldDirective],
  template: `
    <div [formGroup]="form()">
      <geo
        data-test="address"
        formControlName="street_address"
        i18n-label
        i18n-placeholder
        label="Address"
        placeholder="Start typing, and choose from the list"
        validationField
        [parentFormGroup]="form()"
      />
    </div>
    @if (form().value.city) {
      <p data-test="place">{{ form().value | geoAddress }}</p>
    }
    <button
      btn-default
      color="neutral"
      data-test="current-location"
      i18n
      icon="ri-map-pin-user-line"
      type="button"
      [disabled]="isSearching()"
      (click)="useCurrentLocation()"
    >
      Use my current location
    </button>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
      justify-items: start;
    }

    div {
      width: 100%;
    }
  `,
})
export class PromoLocationComponent {
  readonly form = input.required<LocationForm>();

  private readonly browserGeoService = inject(BrowserGeoService);
  /**
   * Disables the button while a lookup runs, so a second click can't start another.
   */
  protected readonly isSearching = signal(false);

  protected async useCurrentLocation(): Promise<void> {
    this.isSearching.set(true);
    try {
      const address = await this.browserGeoService.getAddress();
      // Without an address the form keeps what it had. With one, the patch also triggers the
      // street's subscription, see locationForm().
      if (address) this.form().patchValue(address);
    } catch (error) {
      // The interceptors have told of what the API host refuses.
      if (error instanceof HttpErrorResponse) throw error;
      // Anything but an HTTP error is treated as the browser failing or refusing to give a
      // position, and ends in a warning instead of a rejection.
      this.browserGeoService.notifyWarning(error as GeolocationPositionError);
    } finally {
      // Runs after the rethrow too, so the button can't stay disabled.
      this.isSearching.set(false);
    }
  }
}
