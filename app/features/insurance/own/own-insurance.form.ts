/*
 * Makes the controls of a policy in two sets, the required fields and the optional papers. Both
 * functions return plain objects and not groups, so a caller can keep the sets apart or spread
 * them into one form.
 */
import { FormControl, type FormGroup, type ValidatorFn, Validators } from '@angular/forms';
import type { StoredFile } from '@app/core/model/stored-file';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { type RentalInsurance, insuranceLimits } from '../api/rental-insurance';

/** A policy of any other company: the same whether it is recorded or edited. */
export const ownInsuranceFields = (policy?: RentalInsurance) => {
  const { least, most } = insuranceLimits.policy_number;
  // A missing value becomes an empty string, which `required` rejects. As the control is
  // non-nullable, a reset restores its first value instead of null.
  const field = (value: string | null | undefined, ...rules: ValidatorFn[]) =>
    new FormControl(value ?? '', { nonNullable: true, validators: [Validators.required, ...rules] });
  // `minLength` accepts an empty string, so an empty policy number is caught by `required` alone.
  return {
    company_name: field(policy?.company_name, Validators.maxLength(insuranceLimits.company_name)),
    company_website: field(policy?.company_website, FormValidators.url, Validators.maxLength(insuranceLimits.company_website)),
    policy_number: field(policy?.policy_number, Validators.minLength(least), Validators.maxLength(most)),
    effective_date: field(policy?.effective_date),
    expiration_date: field(policy?.expiration_date),
  };
};

/** What can be said of it besides. */
export const ownInsurancePapers = (policy?: RentalInsurance) => ({
  details: new FormControl(policy?.details ?? '', { nonNullable: true, validators: Validators.maxLength(insuranceLimits.details) }),
  files: new FormControl<StoredFile[]>(policy?.files ?? [], { nonNullable: true }),
});

/**
 * Derived from the function, so a control added there is part of the type too.
 */
export type OwnInsuranceForm = FormGroup<ReturnType<typeof ownInsuranceFields>>;
export type OwnInsurancePapersForm = FormGroup<ReturnType<typeof ownInsurancePapers>>;
