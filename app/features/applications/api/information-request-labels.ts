/*
 * Gives each section that a landlord can ask more about its localized name. The wording isn't
 * derived from the enum values: `residences` reads "Residential history" and `incomes` reads
 * "Income history".
 */
import { ApplicationSectionType } from './information-request';

export const applicationSectionI18n: Record<ApplicationSectionType, string> = {
  [ApplicationSectionType.Applicant]: $localize`Applicant`,
  [ApplicationSectionType.AdditionalOccupants]: $localize`Additional occupants`,
  [ApplicationSectionType.Pets]: $localize`Pets`,
  [ApplicationSectionType.Vehicles]: $localize`Vehicles`,
  [ApplicationSectionType.Residences]: $localize`Residential history`,
  [ApplicationSectionType.Incomes]: $localize`Income history`,
  [ApplicationSectionType.EmergencyContacts]: $localize`Emergency contacts`,
  [ApplicationSectionType.References]: $localize`References`,
  [ApplicationSectionType.Attachments]: $localize`Attachments`,
};
