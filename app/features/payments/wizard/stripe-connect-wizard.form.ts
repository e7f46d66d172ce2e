/*
 * Builds the reactive forms behind the wizard out of an account entity that may hold little or
 * nothing yet. A new account starts with blanks and the user's own name and e-mail, while one
 * taken up again shows what it already has. wizardForms is the entry: it hands the same entity and
 * holder to the builders and adds two single controls for the questions about owners and bank.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { User } from '@app/core/user/user';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import type { StripeConnectEntity } from '../api/stripe-connect-account';
import { personForm } from '../account/owner/person.form';
import { usAddressForm } from '../account/owner/us-address';
import type { StripeConnectWizardBankType } from './stripe-connect-wizard-step';

const { maxLength, minLength, required } = Validators;

type Entity = Partial<StripeConnectEntity>;
type Holder = Pick<User, 'firstName' | 'lastName' | 'email'>;

/**
 * Null and undefined become an empty string, which required then refuses.
 */
const phone = (value?: string | null) => new FormControl(value ?? '', [required, FormValidators.phoneNumber()]);

/** Of an individual. The e-mail is that of the user's account, and the host has it. */
export function personalDetailsForm({ doing_business_as, email, individual }: Entity, holder: Holder) {
  // The fallback to the holder's name works on null and undefined alone, so an empty name on the
  // account stays empty.
  const name = (value?: string | null) => new FormControl(value ?? '', [minLength(2), maxLength(32)]);
  // Disabled controls count neither in the validity nor in value, only in getRawValue(). So once
  // id_number_provided is set, the empty id_number no longer blocks the form.
  return new FormGroup({
    doing_business_as: new FormControl(doing_business_as ?? '', maxLength(128)),
    first_name: name(individual?.first_name ?? holder.firstName),
    last_name: name(individual?.last_name ?? holder.lastName),
    dob: new FormControl(individual?.dob ?? null, required),
    email: new FormControl({ value: email ?? holder.email, disabled: true }),
    phone: phone(individual?.phone),
    id_number: new FormControl({ value: '', disabled: !!individual?.id_number_provided }, [required, minLength(9), FormValidators.ssn()]),
    address: usAddressForm(individual?.address),
  });
}

/**
 * ein is passed as a validator itself, while phoneNumber() and ssn() are called to make one.
 */
export function businessDetailsForm({ company }: Entity) {
  return new FormGroup({
    name: new FormControl(company?.name ?? '', [required, minLength(2), maxLength(64)]),
    tax_id: new FormControl(company?.tax_id ?? '', [required, FormValidators.ein]),
    phone: phone(company?.phone),
    address: usAddressForm(company?.address),
  });
}

/** Speaks for the company, and uses the account: so the e-mail is known. */
export function representativeForm({ meta }: Entity, { email }: Holder) {
  // The e-mail comes after the spread, so the holder's replaces that of a saved representative.
  // Without a representative the spread adds nothing.
  const form = personForm({ ...meta?.representative, email }, true);
  form.controls.email.disable();
  return form;
}

/**
 * hasOwners starts as true or null, never as false. Null fails required, so the question has to be
 * answered, and "No" passes because required accepts false. A reset of bankType returns to the
 * type given here, not to null.
 */
export const wizardForms = (entity: Entity, holder: Holder, bankType: StripeConnectWizardBankType, hasOwners: true | null) => ({
  personal: personalDetailsForm(entity, holder),
  business: businessDetailsForm(entity),
  representative: representativeForm(entity, holder),
  hasOwners: new FormControl<boolean | null>(hasOwners, required),
  bankType: new FormControl(bankType, { nonNullable: true }),
});

/**
 * Derived from the builder, so a control added there is known here at once.
 */
export type StripeConnectWizardForms = ReturnType<typeof wizardForms>;
