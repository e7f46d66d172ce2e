/*
 * Builds the form group for the sender of tax forms from data that may be partial. One helper
 * makes the text controls, while the tax identity comes as a nested group from a shared builder. A
 * flag from the caller decides whether a phone number is asked for.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import type { TaxFormSender } from '../api/tax-form';
import { taxIdentityGroup } from '../shared/tax-identity.form';

const { email, maxLength, required } = Validators;

/** The landlord, as forms name them. Which names are required follows from `isCompany`, where they are entered. */
export class TaxFormSenderForm extends FormModel {
  override readonly formGroup;

  constructor(data: { [Key in keyof TaxFormSender]?: TaxFormSender[Key] | undefined }, requirePhone = true) {
    super();
    // Null and undefined become an empty string, but a later reset sets such a control to null.
    const line = (value: string | null | undefined, ...validators: (typeof required)[]) => new FormControl(value ?? '', validators);
    this.formGroup = new FormGroup({
      firstName: line(data.firstName),
      lastName: line(data.lastName),
      isCompany: new FormControl(!!data.isCompany, { nonNullable: true }),
      company: line(data.company),
      phone: line(data.phone, ...(requirePhone ? [required, FormValidators.phoneNumber()] : [])),
      email: line(data.email, email, maxLength(128)),
      tax: taxIdentityGroup(data.tax),
      address1: line(data.address1, required, maxLength(127)),
      address2: line(data.address2, maxLength(127)),
      city: line(data.city, required, maxLength(64)),
      country: line(data.country, required),
      zip: line(data.zip, required),
      state: line(data.state, required),
    });
  }
}
