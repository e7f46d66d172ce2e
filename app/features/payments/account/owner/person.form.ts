/*
 * Builds the form for one person of a company, empty for a new one and filled for a known one.
 * Unlike the form for verifying an entity, it marks its text fields as required.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import type { StripeConnectPerson } from '../../api/stripe-connect-account';
import { usAddressForm } from './us-address';

const { email, maxLength, minLength, required } = Validators;

/** Of an owner of a company, or of whoever represents it. */
export const personForm = (person?: Partial<StripeConnectPerson> | null, isRepresentative = false) => {
  // Without a person these are undefined, and the flags below then start as false.
  const { title, owner, director, executive } = person?.relationship ?? {};
  const flag = (value = false) => new FormControl(value, { nonNullable: true });
  const name = (value?: string | null) => new FormControl(value ?? '', [required, minLength(2), maxLength(32)]);
  // A representative needs at least one of the checkboxes in `relationship`; other people may
  // leave them empty. Angular leaves a disabled control out of validation and of `value`, so an id
  // number already provided does not block the form.
  return new FormGroup({
    first_name: name(person?.first_name),
    last_name: name(person?.last_name),
    relationship: new FormGroup(
      {
        title: new FormControl(title ?? '', [required, maxLength(128)]),
        owner: flag(owner),
        director: flag(director),
        executive: flag(executive),
      },
      isRepresentative ? FormValidators.requireCheckboxesToBeChecked() : null,
    ),
    email: new FormControl(person?.email ?? '', [required, email, maxLength(128)]),
    phone: new FormControl(person?.phone ?? '', [required, FormValidators.phoneNumber()]),
    dob: new FormControl(person?.dob ?? null, required),
    // The provider has it already, and gives it back to nobody.
    id_number: new FormControl({ value: '', disabled: !!person?.id_number_provided }, [required, minLength(9), FormValidators.ssn()]),
    address: usAddressForm(person?.address),
  });
};
