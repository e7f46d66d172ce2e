/*
 * Builds the form groups for a listing's terms, contact and ribbon, and for a visitor's message,
 * each with its rules. The listing's groups start with the values of the listing they are given,
 * and with a few defaults where it has none. Fields that depend on each other, such as the two
 * ends of a lease, sit in one control, so one validator sees them together.
 */
import { type AbstractControl, FormControl, FormGroup, type ValidationErrors, type ValidatorFn, Validators } from '@angular/forms';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { RichTextValidators } from '@app/ui/forms/validation/validators/rich-text-validators';
import type { Listing } from '../../api/listing';
import { type LeaseLength, LeaseLengthType, type ListingRibbon } from '../../api/listing-terms';
import { RibbonColor } from './ribbon-options';

type Source = Partial<Listing>;

const { email, required } = Validators;
/**
 * Both limits skip empty values, so deposit and refundable amount may be left blank. The price
 * adds `required` for that reason.
 */
const aboutRent = [Validators.min(1), Validators.max(100_000_000)];

/** The shortest lease comes first. */
export function leaseValidation({ value }: AbstractControl<LeaseLength | null>): ValidationErrors | null {
  // Null becomes an object without a type and passes here; refusing it is left to `required`.
  const { type, min_months, max_months } = value ?? {};
  // 6 to 6 passes and 12 to 6 fails. Null counts as 0 in the comparison, so 6 with no longest
  // lease fails too.
  return type !== LeaseLengthType.MinMax || max_months! >= min_months! ? null : { leaseValidation: true };
}

export const termsForm = (listing: Source = {}) =>
  new FormGroup({
    price: new FormControl(listing.price, [required, ...aboutRent]),
    deposit: new FormControl(listing.deposit, aboutRent),
    refundable_amount: new FormControl(listing.refundable_amount, aboutRent),
    available: new FormControl(listing.available, required),
    lease_length: new FormControl(listing.lease_length, [required, leaseValidation]),
    is_month_to_month_after_end: new FormControl(listing.is_month_to_month_after_end ?? false, { nonNullable: true }),
    rent_style: new FormControl(listing.rent_style),
    terms: new FormControl(listing.terms, RichTextValidators.maxCharacters(250)),
  });

/**
 * `??` keeps a saved false: `display_phone` becomes true only when the listing has no value for
 * it. The email's control is disabled, so its rules don't count towards the group's validity.
 */
export const contactForm = (listing: Source = {}) =>
  new FormGroup({
    contact_id: new FormControl(listing.contact_id, required),
    contact_name: new FormControl(listing.contact_name),
    // That of the account, whichever it is by then.
    contact_email: new FormControl({ value: listing.contact_email, disabled: true }, [required, email]),
    contact_phone: new FormControl(listing.contact_phone, [required, FormValidators.phoneNumber()]),
    display_phone: new FormControl(listing.display_phone ?? true, { nonNullable: true, validators: required }),
    can_copy_emails: new FormControl(listing.can_copy_emails ?? false, { nonNullable: true, validators: required }),
  });

/** What a visitor writes about a home that a listing partner shows. */
export function partnerMessageForm() {
  // The limit itself still passes: 1000 characters are taken for the message, 1001 are not. Each
  // call makes a new control, so the fields share nothing.
  const text = (most: number, ...rules: ValidatorFn[]) => new FormControl('', [required, Validators.maxLength(most), ...rules]);
  return new FormGroup({
    firstName: text(250),
    lastName: text(250),
    phone: text(50, FormValidators.phoneNumber()),
    email: text(250, email),
    message: text(1000),
  });
}

/**
 * Applies a text validator to the words inside a ribbon. The validator gets an object with nothing
 * but `value`, so only those that read no more than that can be used. A null ribbon returns null,
 * which means no error, before the validator is asked; `{ text: '' }` reaches it and fails
 * `required`.
 */
const ofText = (validate: typeof required) => (control: AbstractControl<ListingRibbon | null>) =>
  control.value && validate({ value: control.value.text } as AbstractControl);

/** Nothing is the answer of whoever wants none. A listing that has none yet is asked for its words. */
export const ribbonForm = ({ ribbon }: Source = {}) =>
  new FormGroup({
    ribbon: new FormControl<ListingRibbon | null>(ribbon ?? { text: '', color: RibbonColor.Greenery }, [
      ofText(required),
      ofText(Validators.maxLength(20)),
    ]),
  });
