/*
 * Holds what a renter types for a screening and turns it into the body for the host. set() fills
 * the groups from the renter's profile, with getApplicantAddress and getEmployment choosing the
 * home and the status to start from. readInfo() and readAddress() give the parts for checks
 * between steps, and read() joins them with the employment for the final submit. The readers use
 * getRawValue(), because set() disables controls and a plain value would leave those out.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { Model } from '@app/core/http/api-record';
import { Country } from '@app/core/model/country';
import { type IncomeRecord, IncomeType, type ResidenceRecord, monthlyIncome } from '@app/features/applications/api/renter-profile';
import { GeoAddressFormModel } from '@app/ui/forms/address/geo-address-form.model';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import type { ScreeningRequest } from '../api/screening-request';
import { EmploymentStatus, type ScreeningApplicant } from '../api/screening-request-body';

const { required, maxLength, minLength } = Validators;
const { personName } = FormValidators;

/** The current home, or else the first that has an address. */
export const getApplicantAddress = (residences: readonly Pick<Model<ResidenceRecord>, 'address' | 'is_current'>[] | null | undefined) => {
  // Homes without an address are dropped first, so a current home that has none gives way to
  // another that has. Null, undefined or an empty list ends in null.
  const known = residences?.filter(({ address }) => address) ?? [];
  return (known.find(({ is_current }) => is_current) ?? known[0])?.address ?? null;
};

const byIncome: Partial<Record<IncomeType, EmploymentStatus>> = {
  [IncomeType.FullTime]: EmploymentStatus.Employed,
  [IncomeType.PartTime]: EmploymentStatus.Employed,
  [IncomeType.Temporary]: EmploymentStatus.Employed,
  [IncomeType.SelfEmployed]: EmploymentStatus.SelfEmployed,
  [IncomeType.StudentAid]: EmploymentStatus.Student,
};

/** As the application tells it: what brings most says what somebody does. */
export function getEmployment(incomes: readonly Pick<Model<IncomeRecord>, 'income' | 'is_current' | 'type'>[] = []) {
  // filter() makes a new array, so sort() leaves the caller's list in order. With current student
  // aid of 500 and part-time pay of 900, the pay comes first and the status is Employed; a missing
  // income counts as 0.
  const current = incomes
    .filter(({ is_current, type }) => is_current && byIncome[type])
    .sort((one, other) => (other.income ?? 0) - (one.income ?? 0));
  // No current income of a listed type gives NotEmployed. The monthly sum is taken from the whole
  // list, not from the filtered one, and 0 becomes null.
  return {
    employment_status: (current[0] && byIncome[current[0].type]) ?? EmploymentStatus.NotEmployed,
    monthly_income: monthlyIncome(incomes) || null,
  };
}

/** What a renter adds to a request. Nothing of it is kept in the browser. */
export class ScreeningApplicantForm {
  readonly info = new FormGroup({
    first_name: new FormControl('', { nonNullable: true, validators: [required, minLength(2), maxLength(15), personName] }),
    middle_name: new FormControl('', { nonNullable: true, validators: [minLength(2), maxLength(15), personName] }),
    last_name: new FormControl('', { nonNullable: true, validators: [required, minLength(2), maxLength(25), personName] }),
    dob: new FormControl('', { nonNullable: true, validators: required }),
    phone: new FormControl('', { nonNullable: true, validators: [required, FormValidators.phoneNumber()] }),
    // Bureaus know numbers that nobody else would take for one.
    ssn: new FormControl('', { nonNullable: true, validators: [required, FormValidators.customPattern(/^(\D*\d){9}\D*$/, 'ssn')] }),
  });
  readonly address = new FormGroup({ address: new GeoAddressFormModel(null, true).formGroup });
  readonly employment = new FormGroup({
    employment_status: new FormControl(EmploymentStatus.NotEmployed, { nonNullable: true, validators: required }),
    monthly_income: new FormControl<number | null>(null),
  });
  readonly terms = new FormControl(false, FormValidators.accepted);

  /** Names that are known stay as they are, unless the bureaus would refuse them. */
  set({ application: { profile } }: ScreeningRequest): void {
    const { first, middle, last } = profile.name;
    const { first_name, last_name, middle_name } = this.info.controls;
    this.info.reset({
      first_name: first ?? '',
      middle_name: middle ?? '',
      last_name: last ?? '',
      dob: profile.birthday ?? '',
      phone: profile.phone ?? '',
    });
    // Has to follow the reset, as validity is judged on the new values. A name of one letter or
    // none stays open for typing.
    for (const control of [first_name, last_name]) if (control.valid) control.disable();
    // They know no initials, and ask for no middle name.
    if (middle_name.invalid) middle_name.reset();
    this.employment.reset(getEmployment(profile.incomes));
    this.address.reset({ address: getApplicantAddress(profile.residences) ?? { country: Country.USA } });
  }

  readInfo(): Pick<ScreeningApplicant, 'first_name' | 'middle_name' | 'last_name' | 'dob' | 'phone' | 'ssn'> {
    // An empty middle name is sent as null, and the ssn as bare digits: '123-45-6789' becomes
    // '123456789'.
    const { middle_name, ssn, ...info } = this.info.getRawValue();
    return { ...info, middle_name: middle_name || null, ssn: ssn.replace(/\D/g, '') };
  }

  readAddress(): Pick<ScreeningApplicant, 'address'> {
    const { formatted_address: _shown, ...address } = this.address.controls.address.getRawValue();
    return { address: address as ScreeningApplicant['address'] };
  }

  read(): ScreeningApplicant {
    return { ...this.readInfo(), ...this.readAddress(), ...this.employment.getRawValue() };
  }
}
