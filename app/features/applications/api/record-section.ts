import type { Applicant, Application, ApplicationCompletedSectionType } from './application';
import type { ApplicationCustomization, CustomizedSection } from './customization';
import { minimumOf } from './customization';
import { type Income, IncomeTypeHelper, type RenterProfile } from './renter-profile';

/** The sections of an application that list records, each under all its names: the key is that of `completed_sections`. */
export const sectionKeys = {
  additional_occupants: { template: 'applicants', errors: 'applicants' },
  pets: { template: 'pets', errors: 'pets' },
  vehicles: { template: 'vehicles', errors: 'vehicles' },
  residences: { template: 'residences', errors: 'residences' },
  incomes: { template: 'incomes', errors: 'incomes' },
  emergency_contacts: { template: 'emergency_contacts', errors: 'emergencyContacts' },
  references: { template: 'references', errors: 'references' },
} as const satisfies {
  readonly [Section in `${ApplicationCompletedSectionType}`]?: {
    /** In what the landlord asks for. */
    readonly template: CustomizedSection;
    /** In what the host refuses. */
    readonly errors: string;
  };
};

export type RecordSection = keyof typeof sectionKeys;
/** Those that stand in the renter's profile, under the same name. */
export type ProfileSection = Exclude<RecordSection, 'additional_occupants'>;
export type RecordOf<Section extends RecordSection = RecordSection> = Section extends ProfileSection
  ? RenterProfile[Section][number]
  : Applicant;

export const recordSections = Object.keys(sectionKeys) as RecordSection[];
export const profileSections = recordSections.filter((section) => section !== 'additional_occupants');

export class ApplicationLimitConfig {
  /** The most records that a section may hold. */
  static readonly SECTION: Readonly<Record<RecordSection, number>> = {
    additional_occupants: 10,
    pets: 10,
    vehicles: 10,
    residences: 10,
    incomes: 10,
    emergency_contacts: 10,
    references: 10,
  };
}

/** What the last validation has found in the records: by section, by the record's id, by field. */
export type RecordErrors = { readonly [Section in RecordSection]?: Readonly<Record<string, Readonly<Record<string, readonly string[]>>>> };

/** Whether a section has all that the landlord asks for. */
export function isSectionWhole(
  customization: ApplicationCustomization,
  profile: Pick<RenterProfile, ProfileSection>,
  errors: RecordErrors | null,
  section: ProfileSection,
): boolean {
  return profile[section].length >= minimumOf(customization, section) && !Object.keys(errors?.[section] ?? {}).length;
}

const newestFirst = (one: Income, other: Income): number => (other.start_date ?? '').localeCompare(one.start_date ?? '');

/** Jobs first, what somebody does now before what is over; then all else as it was entered. */
export function sortIncomes(incomes: readonly Income[]): Income[] {
  const jobs = incomes.filter(({ type }) => IncomeTypeHelper.isEmployed(type)).sort(newestFirst);
  return [
    ...jobs.filter(({ is_current }) => is_current),
    ...jobs.filter(({ is_current }) => !is_current),
    ...incomes.filter(({ type }) => !IncomeTypeHelper.isEmployed(type)),
  ];
}

/** In the order in which they are shown. */
export function recordsOf({ applicants = [], profile }: Application, section: RecordSection): readonly RecordOf[] {
  if (section === 'additional_occupants') return applicants;
  return section === 'incomes' ? sortIncomes(profile.incomes) : profile[section];
}
