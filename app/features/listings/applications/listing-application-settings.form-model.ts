/*
 * Turns a listing's application terms into a form group whose fee and package fields are enabled
 * by the three switches. Each change of a switch, and the start itself, goes through the same
 * subscription, so the group is consistent as soon as it is built.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { CountryHelper } from '@app/core/model/country.helper';
import { FormModel } from '@app/ui/forms/model/form-model';
import { merge, startWith } from 'rxjs';
import type { Listing } from '../api/listing';

export type ApplicationTerms = Pick<
  Listing,
  'enable_receive_online' | 'fee_enabled' | 'fee_amount' | 'screening_required' | 'screening_package_type'
>;

/**
 * Null, for an unanswered question, becomes false, so a switch has two states and `nonNullable`
 * resets it to its first value.
 */
const choice = (value: boolean | null) => new FormControl(!!value, { nonNullable: true });

/** On which terms renters apply for a home. What isn't asked for can't be wrong. */
export class ListingApplicationSettingsFormModel extends FormModel {
  override readonly formGroup;

  constructor(listing: ApplicationTerms & Pick<Listing, 'property'>) {
    super();
    const { required, min, max } = Validators;
    const isOnline = choice(listing.enable_receive_online);
    const hasFee = choice(listing.fee_enabled);
    const isScreened = choice(listing.screening_required);
    this.formGroup = new FormGroup({
      enable_receive_online: isOnline,
      fee_enabled: hasFee,
      fee_amount: new FormControl(listing.fee_amount, [required, min(1), max(100_000_000)]),
      screening_required: isScreened,
      screening_package_type: new FormControl(listing.screening_package_type, required),
    });
    // `startWith` runs the rules once at construction; `valueChanges` alone stays silent until
    // someone moves a switch.
    merge(isOnline.valueChanges, hasFee.valueChanges, isScreened.valueChanges)
      .pipe(startWith(undefined))
      .subscribe(() => {
        const canBeScreened = CountryHelper.isUSA(listing.property?.country);
        // Both must be on. With online applications off, an empty amount doesn't block the save,
        // even if the fee switch is still on.
        this.toggleEnable('fee_amount', isOnline.value && hasFee.value);
        this.toggleEnable('screening_package_type', isOnline.value && isScreened.value && canBeScreened);
      });
  }
}
