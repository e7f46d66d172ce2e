import type { FiltersOf, Model } from '@app/core/http/api-record';
import type { StoredFile, StoredFileRecord } from '@app/core/model/stored-file';
import type { UserRecord } from '@app/core/user/user';
import type { TransactionRecord } from '@app/features/accounting/transaction/api/transaction';
import type { ContactThreadRecord, UserClientRecord } from '@app/features/contacts/contact/api/user-client';
import type { RentStyle } from '@app/features/listings/api/listing-terms';
import type { ActionRuleResult } from '@app/features/payments/api/action-rule';
import type { PropertyRecord } from '@app/features/properties/api/property';
import type { UnitRecord } from '@app/features/properties/api/unit';
import type { ScreeningPackageType } from '@app/features/screening/api/screening-package-type';
import type { ScreeningRequestRecord } from '@app/features/screening/api/screening-request';
import type { ApplicationAttachmentType } from './application-attachment';
import type { ApplicationStatus } from './application-status';
import type { ApplicationCustomization } from './customization';
import type { ApplicationSectionType, InformationRequest } from './information-request';
import type { RenterProfileRecord } from './renter-profile';

/** The sections that an applicant has finished, in that order. */
export enum ApplicationCompletedSectionType {
  Applicant = 'applicant',
  AdditionalOccupants = 'additional_occupants',
  Pets = 'pets',
  Vehicles = 'vehicles',
  Residences = 'residences',
  Incomes = 'incomes',
  EmergencyContacts = 'emergency_contacts',
  References = 'references',
  BackgroundQuestions = 'background_questions',
  Attachments = 'attachments',
  DocumentsToFillOut = 'documents_to_fill_out',
}

/** A landlord's question, with what the applicant has answered. */
export interface ApplicationAnswer {
  id: number;
  questionText: { question: string };
  is_tick_required: boolean;
  is_answer_required_after_yes: boolean;
  is_answer_required_after_no: boolean;
  is_yes: boolean | null;
  explain: string | null;
}

/** Who has filled it in. */
export enum ApplicationType {
  Renter = 'renter',
  Landlord = 'landlord',
}

export type ApplicationRule =
  | 'accept'
  | 'approve'
  | 'archive'
  | 'unarchive'
  | 'cancel_request_fee'
  | 'decline'
  | 'delete'
  | 'move_in'
  | 'request_fee'
  | 'request_information'
  | 'update'
  | 'update_answers';

type ChangeRule = 'delete' | 'update' | 'update_answers';

/** Whoever reads an application learns from them what may be done with it: the decisions are the landlord's. */
export interface ApplicationRulesRecord {
  type: 'application_rules';
  attributes: Record<ChangeRule, ActionRuleResult> & Partial<Record<Exclude<ApplicationRule, ChangeRule>, ActionRuleResult>>;
}

export interface ApplicationMetaRecord {
  type: 'application_meta';
  attributes: {
    requestable_screening_package_types: ScreeningPackageType[];
    /** The applicant still owes the landlord the fee. */
    should_pay_fee?: boolean;
    /** When a renter’s draft is deleted, unless it is changed before. */
    draft_deletion_at?: string | null;
  };
}

/** Somebody else of the same application: who lives there too, or applies as well. Of these, others learn no more than the name. */
export interface ApplicantRecord {
  type: 'application_applicant';
  attributes: {
    status: ApplicationStatus;
    /** Nothing for the one who has added all others. */
    root_id: number | null;
    /** Fills in an application of their own. */
    send_invitation: boolean;
    relation: string | null;
    profile: Pick<RenterProfileRecord['attributes'], 'name' | 'birthday' | 'email' | 'phone'> & {
      id: number;
      avatar: StoredFile | null;
      /** In a month. Only the landlord learns it. */
      income: number | null;
    };
    /** In the landlord’s address book, for the landlord alone. */
    landlordTenant?: number | null;
    /** As long as nobody has followed it. */
    invitation: { id: number; rules: { cancel: ActionRuleResult } } | null;
    rules: Readonly<Record<'approve' | 'move_in' | 'unlink_applicant' | 'view', ActionRuleResult>>;
  };
}

export type Applicant = Model<ApplicantRecord>;

export interface ListingContact {
  name: string;
  email: string | null;
  phone: string | null;
}

export interface ApplicationRecord {
  type: 'application';
  section: 'applications';
  attributes: {
    status: ApplicationStatus;
    submitted_at: string | null;
    created_at: string;
    updated_at: string;
    /** The applicant; nobody for one that the landlord has filled in. */
    user_id: number | null;
    landlord_id: number;
    /** The application to which this person was added. */
    root_id: number | null;
    send_invitation: boolean;
    relation: string | null;
    preferred_move_in_date: string | null;
    property_id: number | null;
    unit_id: number | null;
    /** As the landlord asked when it was started. */
    customization: ApplicationCustomization;
    answers: ApplicationAnswer[];
    completed_sections: ApplicationCompletedSectionType[];
    /** What applicants pay the landlord, in the currency of the property. */
    fee_amount: number | null;
    /** The report about the applicant that the listing requires. They are asked for it, and pay it, once they have handed in. */
    screening_package_type?: ScreeningPackageType | null;
    /** An agreement of the landlord's own, with markup. */
    agreement: string | null;
    signature_required: boolean;
    /** Why the landlord has declined it. */
    decision: string | null;
    information_request?: InformationRequest | null;
    /** Where the applicant has answered that there is nothing. */
    told_nothing?: readonly ApplicationSectionType[];
    tenantSignature: { file_url: string } | null;
    /** In a month: as the home is listed, else as its unit says. */
    rent?: number | null;
    rent_style?: RentStyle | null;
    /** What the public reads of the home, as long as it is listed. */
    listing_url?: string | null;
    /** Whom applicants ask about the home: as its listing says, else the landlord. */
    listing_contact?: ListingContact;
  };
  relations: Record<`${ApplicationAttachmentType}`, StoredFileRecord[]> & {
    blank_documents: StoredFileRecord[];
    filled_documents: StoredFileRecord[];
    profile: RenterProfileRecord;
    property: PropertyRecord | null;
    unit: UnitRecord | null;
    landlord: UserRecord;
    /** The application to which this person was added: for whoever adds one. */
    root?: { type: 'application'; attributes: object };
    applicants?: ApplicantRecord[];
    /** In the landlord’s address book, from the approval on. */
    landlordTenant?: UserClientRecord | null;
    /** Of applicant and landlord. */
    thread?: ContactThreadRecord | null;
    /** The invoice of the fee, for whoever may see it. */
    transaction?: TransactionRecord | null;
    screenings: ScreeningRequestRecord[];
    rules: ApplicationRulesRecord;
    meta: ApplicationMetaRecord;
  };
  filters: {
    statuses: ApplicationStatus[];
    screening_statuses: (number | string)[];
    property_id: number[];
    unit_id: number[];
    application_type?: ApplicationType;
    /** Somebody in the landlord’s address book. */
    contact_id?: number;
    search?: string;
  };
  sorts: 'created_at';
}

export type Application = Model<ApplicationRecord>;

declare module '@app/features/properties/api/unit' {
  interface CountedAtUnit {
    applications: FiltersOf<ApplicationRecord>;
  }
}
