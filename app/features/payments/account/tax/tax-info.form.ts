/*
 * Builds the two forms for tax information, one for a company and one for an individual, filled
 * from what is on file. Phone and address are common to both.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { AddressFormModel } from '@app/ui/forms/address/address-form.model';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import type { StripeConnectEntity } from '../../api/stripe-connect-account';

const { maxLength, minLength, required } = Validators;

/**
 * Missing values become an empty string, which `required` then refuses. A company name takes 2 to
 * 64 characters.
 */
const text = (value: string | null | undefined, most: number) => new FormControl(value ?? '', [required, minLength(2), maxLength(most)]);
const common = (holder?: Pick<NonNullable<StripeConnectEntity['company']>, 'phone' | 'address'>) => ({
  phone: new FormControl(holder?.phone ?? '', [required, FormValidators.phoneNumber()]),
  address: new AddressFormModel(holder?.address ?? {}).formGroup,
});

/** The number on file is not sent back: whoever has a new one says so first. */
const number = (rule: typeof FormValidators.ein) => new FormControl({ value: '', disabled: true }, [required, rule]);

/**
 * `ein` is itself the validator and is passed as it is, whereas `ssn()` below has to be called to
 * get one.
 */
export const companyTaxForm = ({ company }: StripeConnectEntity) =>
  new FormGroup({ tax_id: number(FormValidators.ein), name: text(company?.name, 64), ...common(company) });

/**
 * `dob` is the one control built here without a validator.
 */
export const individualTaxForm = ({ individual }: StripeConnectEntity) =>
  new FormGroup({
    id_number: number(FormValidators.ssn()),
    first_name: text(individual?.first_name, 32),
    last_name: text(individual?.last_name, 32),
    dob: new FormControl(individual?.dob ?? null),
    ...common(individual),
  });
