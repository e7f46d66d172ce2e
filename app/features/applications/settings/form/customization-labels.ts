/*
 * Holds the localized names of the form's sections and their fields, and turns a section's rules
 * into one line of text. The summary picks the required fields, looks up their names in the
 * section's own table and joins them after the record count, if there is one. A hidden section,
 * and one with neither a minimum nor a required field, get a fixed text instead.
 */
import { type CustomizedField, type CustomizedSection, type FieldRule, canBeHidden } from '../../api/customization';

export const customizedSectionI18n: Record<CustomizedSection, string> = {
  general: $localize`Applicant info`,
  applicants: $localize`Additional occupants`,
  pets: $localize`Pets`,
  vehicles: $localize`Vehicles`,
  residences: $localize`Residential history`,
  incomes: $localize`Income history`,
  emergency_contacts: $localize`Emergency contacts`,
  references: $localize`Reference contacts`,
  attachments: $localize`Attachments`,
};

/**
 * The mapped type ties each section to its own fields, so a field that is added to the
 * customization without a label here fails to compile.
 */
export const customizedFieldI18n: { readonly [Section in CustomizedSection]: Record<CustomizedField<Section>, string> } = {
  general: {
    about: $localize`About the applicant`,
    date_of_birth: $localize`Date of birth`,
    email: $localize`Email`,
    middle_name: $localize`Middle name`,
    phone: $localize`Phone`,
    photo: $localize`Photo`,
    preferred_move_in_date: $localize`Preferred move-in date`,
  },
  applicants: {
    date_of_birth: $localize`Date of birth`,
    email: $localize`Email`,
    first_name: $localize`First name`,
    last_name: $localize`Last name`,
    phone: $localize`Phone`,
    relationship: $localize`Relationship`,
  },
  pets: {
    type: $localize`Type`,
    weight: $localize`Weight`,
    breed: $localize`Breed`,
    name: $localize`Name`,
    photo: $localize`Photo`,
  },
  vehicles: {
    color: $localize`Color`,
    license_plate: $localize`License plate`,
    make: $localize`Make`,
    model: $localize`Model`,
    type: $localize`Type`,
    year: $localize`Year`,
    registered_in: $localize`Registered in`,
  },
  residences: {
    address: $localize`Address`,
    landlord_email: $localize`Landlord’s email`,
    landlord_phone: $localize`Landlord’s phone`,
    landlord_name: $localize`Landlord’s name`,
    move_in_out_dates: $localize`Move-in and move-out dates`,
    rent: $localize`Monthly rent`,
  },
  incomes: {
    company_address: $localize`Company address`,
    income: $localize`Income`,
    office_number: $localize`Office number`,
    name: $localize`Employer or source`,
    position: $localize`Position`,
    start_end_dates: $localize`Start and end dates`,
    supervisor_email: $localize`Supervisor’s email`,
    supervisor_name: $localize`Supervisor’s name`,
    supervisor_phone: $localize`Supervisor’s phone`,
    work_phone: $localize`Work phone`,
  },
  emergency_contacts: {
    details: $localize`Details`,
    email: $localize`Email`,
    name: $localize`Name`,
    phone: $localize`Phone`,
    relationship: $localize`Relationship`,
  },
  references: {
    email: $localize`Email`,
    name: $localize`Name`,
    phone: $localize`Phone`,
    relationship: $localize`Relationship`,
    years_known: $localize`Years known`,
  },
  attachments: {
    bank_statements: $localize`Bank statements`,
    employment_letters: $localize`Employment letters`,
    pay_stubs: $localize`Pay stubs`,
    photo_id_copies: $localize`Copy of photo ID`,
    tax_returns: $localize`Tax returns`,
    verification_additional_incomes: $localize`Proof of additional income`,
  },
};

interface Rules {
  readonly fields: Readonly<Record<string, FieldRule>>;
  /**
   * Matters only where canBeHidden allows it; left out, it then counts as not shown.
   */
  readonly shown?: boolean;
  readonly minimum_records?: number;
}

/** What a section asks, in one line: "2 records or more, with address, monthly rent". */
export function summaryOf(section: CustomizedSection, { fields, shown, minimum_records: least = 0 }: Rules): string {
  if (canBeHidden(section) && !shown) return $localize`Not asked`;
  // The wider type lets the table be read by the plain string keys of the rules.
  const labels: Readonly<Record<string, string>> = customizedFieldI18n[section];
  // An empty array adds nothing to the result of flatMap, so this filters and maps in one go. The
  // names come in the key order of the rules, not in that of the label table.
  const required = Object.keys(fields).flatMap((field) => (fields[field]!.required ? labels[field]! : []));
  // An empty first name stands for nothing being required, which the returns below test.
  const [first = '', ...others] = required;
  // Only the first letter changes: "Copy of photo ID" gives "copy of photo ID".
  const inText = (label: string) => label.charAt(0).toLowerCase() + label.slice(1);
  // The beginning is taken as given, since it either opens the line with a capital or follows the
  // count in lower case.
  const list = (beginning: string) => [beginning, ...others.map(inText)].join(', ');
  // Without a minimum the names stand alone: a required email and phone give "Email, phone".
  if (!least) return first ? list(first) : section === 'attachments' ? $localize`None asked for` : $localize`Nothing is required`;
  const count = least === 1 ? $localize`1 record or more` : $localize`${least} records or more`;
  return first ? $localize`${count}, with ${list(inText(first))}` : count;
}
