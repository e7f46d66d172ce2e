/*
 * Builds the reactive forms for applicant, license and insurance, and turns the applicant's back
 * into one flat record. Saved data goes in through patchValue, with the user's account filling in
 * where nothing is saved. ProvettaApplicantForm splits a record with additional_ and previous_
 * keys over four groups, and read joins them again under the same keys. changedFields compares two
 * such records and keeps the difference.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { User } from '@app/core/user/user';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import type { ProvettaApplicant, ProvettaInsurance, ProvettaLicense } from '../api/provetta';

const { email, maxLength, minLength, required } = Validators;

const field = (most: number, isNeeded = true) => new FormControl<string | null>('', [maxLength(most), ...(isNeeded ? [required] : [])]);
const zip = () => new FormControl<string | null>('', [required, minLength(4), maxLength(24)]);
/**
 * A function, not a constant: a control belongs to one parent, so the present and the previous
 * address each need controls of their own.
 */
const address = () => ({
  address1: field(128),
  city: field(64),
  state: new FormControl<string | null>(null, required),
  zip: zip(),
});

type Values = Record<string, unknown>;

/** What has changed since it was last saved. Whatever is gone is sent as nothing. */
export function changedFields(saved: object, now: object): Values {
  const held = saved as Values;
  // Both sides are normalised only for comparing, and the value returned stays as entered. Saved
  // "1990-02-03" equals "02/03/1990" and is left out; null, undefined and "" count as the same
  // too.
  return Object.fromEntries(Object.entries(now).filter(([key, value]) => comparable(held[key]) !== comparable(value)));
}

/** Date fields write "MM/dd/yyyy", records "yyyy-MM-dd". */
const comparable = (value: unknown): unknown =>
  typeof value === 'string' ? value.replace(/^(\d\d)\/(\d\d)\/(\d{4})$/, '$3-$1-$2') : (value ?? '');

/** About whom the background check is made. The second name and the previous address count while they are switched on. */
export class ProvettaApplicantForm {
  /**
   * The ssn pattern takes nine digits with anything between them, such as "123-45-6789", or a
   * masked value of asterisks and dashes before four digits, such as "***-**-6789".
   */
  readonly person = new FormGroup({
    first_name: field(32),
    middle_name: field(64, false),
    last_name: field(64),
    birthday: new FormControl<string | null>('', required),
    ssn: new FormControl<string | null>('', [required, FormValidators.customPattern(/^((\D*\d){9}\D*|[*-]+\d{4})$/, 'ssn')]),
  });
  readonly address = new FormGroup(address());
  readonly additional = new FormGroup({ first_name: field(32), middle_name: field(64, false), last_name: field(64) });
  readonly previous = new FormGroup(address());
  readonly group = new FormGroup({ person: this.person, address: this.address, additional: this.additional, previous: this.previous });

  constructor(saved: ProvettaApplicant | null, user: User) {
    const { firstName, lastName, address1, city, state, zip: code } = user;
    const name = saved?.first_name ? saved : { first_name: firstName, last_name: lastName };
    this.person.patchValue({ ...saved, ...name } as object);
    // The address is taken as a whole from one source, so a saved street never gets mixed with the
    // city of the account.
    this.address.patchValue((saved?.address1 ? saved : { address1, city, state, zip: code }) as object);
    this.additional.patchValue(withoutPrefix('additional_', saved));
    this.previous.patchValue(withoutPrefix('previous_', saved));
    if (!saved?.additional_first_name) this.additional.disable();
    if (!saved?.previous_address1) this.previous.disable();
  }

  toggle(part: 'additional' | 'previous'): void {
    const group = this[part];
    if (group.enabled) {
      group.reset();
      group.disable();
    } else group.enable();
    // Comes after reset, which clears the dirty flag; otherwise switching a part off would look
    // like no change.
    group.markAsDirty();
    this.group.markAsDirty();
  }

  read(): Values {
    return {
      ...this.person.getRawValue(),
      ...this.address.getRawValue(),
      ...withPrefix('additional_', this.additional),
      ...withPrefix('previous_', this.previous),
    };
  }
}

const withoutPrefix = (prefix: string, saved: object | null): object =>
  Object.fromEntries(
    Object.entries(saved ?? {}).flatMap(([key, value]) => (key.startsWith(prefix) ? [[key.slice(prefix.length), value as unknown]] : [])),
  );

/**
 * Keys stay in the record when the group is off, with null as their value, so that a comparison
 * with the saved record shows the part as removed. An emptied field becomes null as well.
 */
const withPrefix = (prefix: string, group: FormGroup): Values =>
  Object.fromEntries(
    Object.entries(group.getRawValue() as Values).map(([key, value]) => [prefix + key, group.enabled ? value || null : null]),
  );

export function provettaLicenseForm(saved: ProvettaLicense | null) {
  const group = new FormGroup({
    number: field(32),
    certification_type: field(32),
    expire_date: new FormControl<string | null>('', required),
    issuing_state: new FormControl<string | null>(null, required),
  });
  group.patchValue(saved ?? {});
  return group;
}

/**
 * Phone and email are both optional here; the component asks for at least one. The 10 characters
 * of employer_id fit "XX-XXXXXXX": 2 + 1 + 7.
 */
export function provettaInsuranceForm(saved: ProvettaInsurance | null, { company, isCompany }: User) {
  const group = new FormGroup({
    applicant_company_name: field(32),
    employer_id: field(10),
    agent_name: field(32),
    insurance_company_name: field(32),
    agent_phone: new FormControl<string | null>(null, FormValidators.phoneNumber()),
    agent_email: new FormControl<string | null>(null, [email, maxLength(128)]),
  });
  // The saved record is spread last, so its company name wins over the one from the account.
  group.patchValue({ ...(isCompany && { applicant_company_name: company }), ...saved });
  return group;
}
