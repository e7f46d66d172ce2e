/*
 * Turns the address in the newest attempt's report into two rows, the whole address in one line
 * and the country by name, and places them inside the shared section component.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { CountryOptions } from '@app/ui/forms/address/country.options';
import { FactsComponent } from '@app/ui/patterns/view/facts.component';
import type { IdentityAttempt } from '../api/staff-verification';
import { VerificationViewStripeSectionComponent } from './verification-view-stripe-section.component';

/** Where somebody lives, as their papers say. */
@Component({
  selector: 'verification-view-stripe-address',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FactsComponent, VerificationViewStripeSectionComponent],
  template: `
    <verification-view-stripe-section
      data-test="address-section"
      i18n-sectionName
      icon="ri-map-pin-line"
      sectionName="Address verification"
      [items]="items()"
    >
      <facts [facts]="facts()" />
    </verification-view-stripe-section>
  `,
})
export class VerificationViewStripeAddressComponent {
  readonly items = input.required<readonly IdentityAttempt[]>();

  protected readonly facts = computed(() => {
    const address = this.items()[0]?.stripe_report?.address?.address;
    // Projected content is created even while the section shows its banner instead, so a missing
    // report has to end in an empty list here.
    if (!address) return [];
    const { city, country, line1, line2, postal_code, state } = address;
    // Empty parts drop out before joining, so no stray commas remain: Austin, TX, 78701 and US
    // give "Austin, TX 78701, US", and without state and postal code "Austin, US".
    const place = [city, [state, postal_code].filter(Boolean).join(' '), country].filter(Boolean).join(', ');
    return [
      { label: $localize`Address`, value: [line1, line2, place].filter(Boolean).join(', '), test: 'address' },
      { label: $localize`Country`, value: CountryOptions.find(({ key }) => key === country)?.value ?? country, test: 'country' },
    ];
  });
}
