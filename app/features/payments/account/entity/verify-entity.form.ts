/*
 * Builds the form for completing a legal entity, filled with what is known of it. The company and
 * the individual group are both created whatever the entity is, and a missing half simply yields
 * empty controls.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { AddressFormModel } from '@app/ui/forms/address/address-form.model';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import type { StripeConnectEntity } from '../../api/stripe-connect-account';
import { documentForm } from '../documents/document.form';

const { email, maxLength, minLength } = Validators;

/** The provider names what it needs, so nothing is required by itself. */
export const verifyEntityForm = ({ company, individual }: StripeConnectEntity) => {
  // Angular's `minLength` lets an empty value pass: an empty name is valid, `A` is too short and
  // `Al` will do.
  const name = (value?: string | null) => new FormControl(value, [minLength(2), maxLength(32)]);
  const phone = (value?: string | null) => new FormControl(value, FormValidators.phoneNumber());
  // The group names and their keys match those of the entity, because the modal picks a group by
  // business type and spreads its value over the entity.
  return new FormGroup({
    company: new FormGroup({
      name: new FormControl(company?.name, [minLength(2), maxLength(64)]),
      tax_id: new FormControl(company?.tax_id, FormValidators.ein),
      phone: phone(company?.phone),
      verification: new FormGroup({ document: documentForm() }),
      address: new AddressFormModel(company?.address ?? {}).formGroup,
    }),
    individual: new FormGroup({
      email: new FormControl(individual?.email, [email, maxLength(100)]),
      dob: new FormControl(individual?.dob),
      phone: phone(individual?.phone),
      first_name: name(individual?.first_name),
      last_name: name(individual?.last_name),
      id_number: new FormControl('', FormValidators.ssn()),
      verification: new FormGroup({ document: documentForm(), additional_document: documentForm() }),
      address: new AddressFormModel(individual?.address ?? {}).formGroup,
    }),
  });
};
