/*
 * Builds the form for what is still wanted of a person, filled from the stored record except for
 * the number and the documents, which start without it. The checks on names, email and number
 * length concern what is entered: Angular's `email`, `minLength` and `maxLength` let an empty
 * value pass.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { AddressFormModel } from '@app/ui/forms/address/address-form.model';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import type { StripeConnectPerson } from '../../api/stripe-connect-account';
import { documentForm } from '../documents/document.form';

/**
 * These are static functions that work without `this`, so they can be taken off the class.
 */
const { email, maxLength, minLength } = Validators;

/** What the provider asks for differs, so nothing of it is required. */
export const verifyOwnerForm = (owner: StripeConnectPerson) =>
  new FormGroup({
    first_name: new FormControl(owner.first_name, maxLength(50)),
    last_name: new FormControl(owner.last_name, maxLength(50)),
    email: new FormControl(owner.email, [email, maxLength(100)]),
    phone: new FormControl(owner.phone, FormValidators.phoneNumber()),
    dob: new FormControl(owner.dob),
    id_number: new FormControl('', [minLength(9), FormValidators.ssn()]),
    verification: new FormGroup({ document: documentForm(), additional_document: documentForm() }),
    address: new AddressFormModel(owner.address ?? {}).formGroup,
  });
