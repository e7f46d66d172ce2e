import { type IncomeType, IncomeTypeHelper, type ProfileName } from './renter-profile';

/** What a landlord can ask applicants for, by section. */
export const applicationFields = {
  general: ['about', 'date_of_birth', 'email', 'middle_name', 'phone', 'photo', 'preferred_move_in_date'],
  applicants: ['date_of_birth', 'email', 'first_name', 'last_name', 'phone', 'relationship'],
  pets: ['type', 'weight', 'breed', 'name', 'photo'],
  vehicles: ['color', 'license_plate', 'make', 'model', 'type', 'year', 'registered_in'],
  residences: ['address', 'landlord_email', 'landlord_phone', 'landlord_name', 'move_in_out_dates', 'rent'],
  incomes: [
    'company_address',
    'income',
    'office_number',
    'name',
    'position',
    'start_end_dates',
    'supervisor_email',
    'supervisor_name',
    'supervisor_phone',
    'work_phone',
  ],
  emergency_contacts: ['details', 'email', 'name', 'phone', 'relationship'],
  references: ['email', 'name', 'phone', 'relationship', 'years_known'],
  attachments: ['bank_statements', 'employment_letters', 'pay_stubs', 'photo_id_copies', 'tax_returns', 'verification_additional_incomes'],
} as const;

export type CustomizedSection = keyof typeof applicationFields;
export const customizedSections = Object.keys(applicationFields) as CustomizedSection[];

/** How many records landlords can ask for, at least and at most. */
export const recordLimits: { readonly [Section in CustomizedSection]?: readonly [least: number, most: number] } = {
  residences: [1, 5],
  incomes: [1, 5],
  emergency_contacts: [1, 5],
  references: [0, 5],
};

/** Applicants and their papers are always asked for. */
export const canBeHidden = (section: CustomizedSection): boolean => section !== 'general' && section !== 'attachments';
export type CustomizedField<Section extends CustomizedSection> = (typeof applicationFields)[Section][number];

export interface FieldRule {
  required: boolean;
}

export type FieldRules<Section extends CustomizedSection> = { [Field in CustomizedField<Section>]?: FieldRule };

export interface SectionRules<Section extends CustomizedSection> {
  fields: FieldRules<Section>;
  /** Of the applicant and the attachments there is none: they are always asked for. */
  shown?: boolean;
  minimum_records?: number;
}

export type ApplicationCustomization = { [Section in CustomizedSection]: SectionRules<Section> };

/** Few addresses have a county. */
const addressParts = ['street_address', 'city', 'state', 'zip', 'country'].map((part) => `address.${part}`);

/** As records name it, where they differ. */
const held: Readonly<Record<string, readonly string[]>> = {
  date_of_birth: ['birthday'],
  first_name: ['name.first'],
  middle_name: ['name.middle'],
  last_name: ['name.last'],
  photo: ['avatar'],
  license_plate: ['license'],
  registered_in: ['license_state'],
  landlord_email: ['email'],
  landlord_phone: ['phone'],
  landlord_name: ['manager_name'],
  move_in_out_dates: ['move_in_date', 'move_out_date'],
  rent: ['month_payment'],
  company_address: addressParts,
  address: addressParts,
  office_number: ['office'],
  start_end_dates: ['start_date', 'end_date'],
  years_known: ['years'],
  photo_id_copies: ['photo_id_files'],
  employment_letters: ['letter_of_employment_files'],
  verification_additional_incomes: ['verification_income_files'],
  bank_statements: ['bank_statement_files'],
  pay_stubs: ['pay_stubs_files'],
  tax_returns: ['tax_returns_files'],
  'applicants.relationship': ['relation'],
};

const namesOf = (section: CustomizedSection, field: string): readonly string[] => held[`${section}.${field}`] ?? held[field] ?? [field];

export const isSectionShown = (customization: ApplicationCustomization | null | undefined, section: CustomizedSection): boolean =>
  !canBeHidden(section) || !!customization?.[section]?.shown;

/** How many records a section needs; a hidden one needs none. */
export const minimumOf = (customization: ApplicationCustomization | null | undefined, section: CustomizedSection): number =>
  isSectionShown(customization, section) ? (customization?.[section]?.minimum_records ?? 0) : 0;

/** What decides about other fields of the same record. */
export interface RuledRecord {
  /** Of an applicant, with `is_company`. */
  readonly name?: unknown;
  readonly type?: unknown;
  readonly is_current?: boolean | null;
  readonly no_manager?: boolean | null;
  readonly send_invitation?: boolean | null;
}

/** The fields that must be filled in, as the record names them: "name.first", "start_date". */
export function requiredFields<Section extends CustomizedSection>(
  customization: Partial<ApplicationCustomization> | null | undefined,
  section: Section,
  record: RuledRecord = {},
): string[] {
  const rules: Readonly<Record<string, FieldRule | undefined>> = customization?.[section]?.fields ?? {};
  const asked = Object.keys(rules).filter((field) => rules[field]?.required);
  const names = asked.flatMap((field) => namesOf(section, field));
  return [...new Set([...alwaysAsked(section, record), ...names.filter((name) => !isPointless(section, name, record))])];
}

/** Nobody is called nothing, and an invitation needs an address. */
function alwaysAsked(section: CustomizedSection, record: RuledRecord): string[] {
  if (section !== 'general' && section !== 'applicants') return [];
  if (isCompany(record)) return ['name.company'];
  return ['name.first', 'name.last', ...(record.send_invitation ? ['email'] : [])];
}

/** The fields that make no sense for a record as it is, by the same names. */
export const pointlessFields = (section: CustomizedSection, record: RuledRecord): string[] =>
  applicationFields[section].flatMap((field) => namesOf(section, field)).filter((name) => isPointless(section, name, record));

const isCompany = ({ name }: RuledRecord): boolean => !!(name as Partial<ProfileName> | undefined)?.is_company;

/** A company has no middle name, what is still current no end, a home of one's own has no manager, and a pension no supervisor. */
function isPointless(section: CustomizedSection, name: string, record: RuledRecord): boolean {
  const { type, is_current, no_manager } = record;
  if (section === 'general') return name === 'name.middle' && isCompany(record);
  if (name === 'end_date' || name === 'move_out_date') return is_current !== false;
  if (section === 'residences') return !!no_manager && ['email', 'phone', 'manager_name'].includes(name);
  return section === 'incomes' && !IncomeTypeHelper.isEmployed(type as IncomeType) && !['name', 'income'].includes(name);
}
