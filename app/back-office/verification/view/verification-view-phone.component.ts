/*
 * Shows a phone number with its carrier, country and kind, and the bills below if there are some.
 * The facts are computed from the phone input, and the bills go to the shared file list together
 * with the user's id.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { CountryOptions } from '@app/ui/forms/address/country.options';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import type { StaffVerification } from '../api/staff-verification';
import { PrivateFilesComponent } from './private-files.component';
import { VerificationRowComponent } from './verification-row.component';

/** The number that somebody has proved to have, and the bill for one that gets no text messages. */
@Component({
  selector: 'verification-view-phone',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FactsComponent, PrivateFilesComponent, VerificationRowComponent],
  template: `
    <verification-row data-test="phone-section" heading="Phone Verification" i18n-heading icon="ri-smartphone-line">
      <facts [facts]="facts()" />
      @if (phone().bills.length) {
        <private-files data-test="bills" [files]="phone().bills" [userId]="userId()" />
      }
    </verification-row>
  `,
})
export class VerificationViewPhoneComponent {
  /**
   * The field is optional in the record, so the parent has to check for a phone before it draws
   * this section.
   */
  readonly phone = input.required<NonNullable<StaffVerification['phone']>>();
  readonly userId = input.required<number>();

  protected readonly facts = computed((): Fact[] => {
    const { information, is_mobile, number } = this.phone();
    // Comes from the carrier information, not from the country field of the phone itself. Its key
    // is looked up among the options for a name; an unlisted key is shown as it is, and without a
    // country the fact is hidden.
    const country = information?.country;
    return [
      { label: $localize`Phone`, value: number, href: `tel:${number}`, test: 'phone_number' },
      { label: $localize`Carrier`, value: information?.name, isShown: !!information?.name, test: 'phone-information' },
      {
        label: $localize`Country`,
        value: CountryOptions.find(({ key }) => key === country)?.value ?? country,
        isShown: !!country,
        test: 'country',
      },
      { label: $localize`Wireless`, value: is_mobile ? $localize`Yes` : $localize`No`, test: 'phone-type' },
    ];
  });
}
