import { ApplicationAttachmentType } from './application-attachment';

/** Of what a landlord can ask for more. */
export enum ApplicationSectionType {
  Applicant = 'applicant',
  AdditionalOccupants = 'additional_occupants',
  Pets = 'pets',
  Vehicles = 'vehicles',
  Residences = 'residences',
  Incomes = 'incomes',
  EmergencyContacts = 'emergency_contacts',
  References = 'references',
  Attachments = 'attachments',
}

/** A section that is answered is no longer among them. */
export interface InformationRequest {
  id: number;
  sections: { type: ApplicationSectionType; details: string }[];
}

export type RequestedAttachments = Record<`${ApplicationAttachmentType}`, boolean>;

export const attachmentTypes = Object.values(ApplicationAttachmentType);

/** Whom a decision concerns. */
export enum ApplicationActionType {
  OnlyThis = 'only_this',
  WithApplicants = 'with_applicants',
}
