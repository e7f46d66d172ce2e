import type { RecordSection } from './record-section';

const empty: Readonly<Record<RecordSection, string>> = {
  additional_occupants: $localize`No additional occupants added`,
  pets: $localize`No pets added`,
  vehicles: $localize`No vehicles added`,
  residences: $localize`No residencies added`,
  incomes: $localize`No income added`,
  emergency_contacts: $localize`No emergency contacts added`,
  references: $localize`No references added`,
};

const nothing: { readonly [Section in RecordSection]?: string } = {
  additional_occupants: $localize`Applicant does not have any additional occupants.`,
  pets: $localize`Applicant does not have any pets.`,
  vehicles: $localize`Applicant does not have any vehicles.`,
};

/** What a section without records says: whether somebody has answered that there is nothing, or nobody has told anything. */
export const emptySection = (section: RecordSection, toldNothing: readonly string[]): string =>
  (toldNothing.includes(section) && nothing[section]) || empty[section];
