import type { FiltersOf, Model } from '@app/core/http/api-record';
import type { AvatarRecord } from '@app/core/model/avatar-record';
import type { StoredFileRecord } from '@app/core/model/stored-file';
import type { VideoRecord } from '@app/core/model/video-record';
import type { UserRecord } from '@app/core/user/user';
import type { UserClientRole, UserRole } from '@app/core/user/user-role';
import type { AssigneeType } from '@app/features/contacts/contact/api/assignee';
import type { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import type {
  ContactThreadRecord,
  ProvettaRecord,
  UserClientRecord,
  VerificationRecord,
} from '@app/features/contacts/contact/api/user-client';
import type { EquipmentRecord } from '@app/features/equipment/api/equipment';
import type { PropertyRecord } from '@app/features/properties/api/property';
import type { UnitRecord } from '@app/features/properties/api/unit';
import type { GeoAddress } from '@app/ui/forms/address/address-formatter';
import type { MaintenanceCategoryItem, MaintenanceCategoryRecord } from '../category/api/maintenance-category';
import type { MaintenanceBidRecord } from '../jobs/api/maintenance-bid';
import type { MaintenanceRecurringRecord, RecurringRequestFrequency } from './maintenance-recurring';
import type {
  MaintenanceApprovalStatus,
  MaintenanceAssigneeType,
  MaintenanceAssignmentState,
  MaintenanceAvailableTime,
  MaintenanceBidPriceType,
  MaintenanceListMeta,
  MaintenanceResidencePet,
  MaintenanceStatus,
  Priority,
} from './maintenance-terms';

declare module '@app/features/properties/api/property' {
  interface CountedAtProperty {
    workorders: FiltersOf<MaintenanceRecord>;
  }
  interface PropertyAttributes {
    /** In one piece, as forms hold it. */
    address?: GeoAddress;
  }
}

/** When somebody is at home. */
export interface MaintenanceAvailability {
  /** Once it is saved. */
  id?: number;
  date: string;
  periods: MaintenanceAvailableTime[];
}

/** Whoever does the work, as the reader may know them. */
export interface AssigneeItemRecord {
  type: 'assignee_item';
  attributes: {
    name: string;
    role: UserRole | UserClientRole;
    email: string | null;
    phone: string | null;
    /** Of a service pro. */
    category: number | null;
    /** Nothing for the landlord's own people. */
    status: ContactStatus | null;
  };
  relations: {
    avatar: AvatarRecord | null;
    thread: ContactThreadRecord | null;
    verification: VerificationRecord | null;
    provetta: ProvettaRecord | null;
  };
}

export interface MaintenanceAssigneeRecord {
  type: 'assignee';
  attributes: {
    type: AssigneeType;
    /** The service pro has the request too. */
    shared: boolean;
  };
  relations: { item: AssigneeItemRecord | null };
}

/** A tenant on a request. */
export interface MaintenanceContactRecord {
  type: 'maintenance_request_contact';
  attributes: {
    /** The tenant has the request too. */
    shared: boolean;
  };
  relations: { user_client: UserClientRecord | null };
}

export interface MaintenanceMaterialRecord {
  type: 'maintenance_request_material';
  attributes: { name: string; quantity: number };
}

/** What a service pro asks for the work, as the landlord shows it to the owner. */
export interface MaintenanceApprovalBidRecord {
  type: 'maintenance_request_approval_bid';
  attributes: { amount: number; currency: string };
  relations: { file: StoredFileRecord | null };
}

/** The choice of an owner between several quotes. */
export interface MaintenanceApprovalRecord {
  type: 'maintenance_request_approval';
  attributes: {
    status: MaintenanceApprovalStatus;
    /** The owner's. */
    comment: string | null;
  };
  relations: {
    /** Who decides. Other owners aren't told. */
    owner: UserClientRecord | null;
    /** The landlord who asks. */
    author: UserRecord | null;
    bids: MaintenanceApprovalBidRecord[];
    approved_bid: MaintenanceApprovalBidRecord | null;
  };
}

export interface MaintenanceMetaRecord {
  type: 'maintenance_request_meta';
  attributes: {
    can_destroy: { allowed: boolean };
    /** The landlord has reviewed the service pro. */
    is_reviewed: boolean;
    /** It is offered to service pros. */
    has_bid?: boolean;
    /** From the main category down. */
    categories?: Omit<MaintenanceCategoryItem, 'picture'>[];
    /** Of the landlord's books, for whoever may see them: without what is void, and without the service fee. */
    expense_amount?: number | null;
    /** The owners have been billed the service fee. */
    has_maintenance_fee?: boolean;
    has_transactions?: boolean;
  };
}

/** Where it comes from: other features declare this interface once more. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type -- see above
export interface MaintenanceOrigins {}

/** Something to be repaired or done. Each account that has it knows it by an `id` of its own. */
export interface MaintenanceRecord {
  type: 'maintenance_request';
  section: 'workorders';
  attributes: {
    /** The same for everybody: what people call "#1203". */
    original_id: number;
    title: string;
    /** With markup. */
    text: string | null;
    status: MaintenanceStatus;
    priority: Priority;
    /** The deepest one. */
    category_id: number;
    /** None where a service pro keeps a job of their own. */
    landlord_id: number | null;
    /** The account, also where a team member has written it. */
    author_id: number;
    property_id: number | null;
    assignee_id: number | null;
    recurring_id: number | null;
    created_at: string;
    status_changed_at: string | null;
    /** The day on which work is to begin, and the one by which it should be done. */
    initiated_at: string;
    due: string | null;
    /** Without any, somebody may come at any time. */
    available_on: MaintenanceAvailability[];
    entry_allowed: boolean;
    /** Nothing while nobody may enter. */
    residence_alarm_code: string | null;
    residence_pets: MaintenanceResidencePet[];
    /** What the landlord has agreed upon with the service pro, for these two alone. */
    agreement: { amount: number; price_type: MaintenanceBidPriceType; text: string | null } | null;
    /** The report of whoever has done it. */
    from: string | null;
    to: string | null;
    labor_time_hours: number | null;
    labor_time_minutes: number | null;
    has_returned_key: boolean | null;
    /** What the landlord lets a service pro see and do. */
    conf: { show_tenant: boolean; should_be_reviewed: boolean };
  };
  relations: {
    meta: MaintenanceMetaRecord;
    property: PropertyRecord | null;
    unit: UnitRecord | null;
    /** From the main category down. */
    categories: MaintenanceCategoryRecord[];
    author: UserRecord | null;
    /** For whom a service pro works. */
    client: UserClientRecord | null;
    assignee: MaintenanceAssigneeRecord | null;
    approval: MaintenanceApprovalRecord | null;
    /** Those of the property, for the landlord alone. */
    owners: UserClientRecord[];
    tenants: MaintenanceContactRecord[];
    materials: MaintenanceMaterialRecord[];
    /** For the landlord alone. */
    equipment: EquipmentRecord[];
    files: StoredFileRecord[];
    video: VideoRecord | null;
    thread: ContactThreadRecord | null;
    recurring: MaintenanceRecurringRecord | null;
    /** While it is offered to service pros: for the landlord alone. */
    bid?: MaintenanceBidRecord | null;
  } & Partial<MaintenanceOrigins>;
  filters: {
    search: string;
    statuses: MaintenanceStatus[];
    property_id: number[];
    unit_id: number[];
    priority: Priority;
    assignee_type: MaintenanceAssigneeType;
    assignee_id: number[];
    /** A tenant on the request; for service pros, the client. */
    client_id: number[];
    /** With all below it. */
    category_id: number;
    sub_category_id: number[];
    equipment_status: MaintenanceAssignmentState;
    equipment_id: number;
    /** Of those alone that this series has posted. */
    recurring_id: number;
    /** Of the series to which it belongs. */
    schedule: RecurringRequestFrequency;
    approval_status: MaintenanceApprovalStatus;
    with_meta?: MaintenanceListMeta[];
  };
  sorts: 'created_at';
  written: MaintenanceForm;
}

interface Reference {
  id: number | string;
}

/** Who shall do the work. A service pro who has no e-mail address gets one before anything is shared with them. */
export interface SentAssignee {
  item: { id: number; email?: string | null };
  type: AssigneeType;
  shared: boolean;
}

/** As forms send it. */
export interface MaintenanceForm {
  /** Resolved comes with a report alone. */
  status: MaintenanceStatus;
  assignee: SentAssignee | null;
  title: string;
  text: string | null;
  category_id: number;
  priority: Priority;
  initiated_at: string;
  due: string | null;
  property_id: number | null;
  unit_id: number | null;
  /** Of a service pro's own job, which belongs to no property on record. */
  property: { name?: string | null; address: GeoAddress & { formatted_address?: string | null } };
  client: { id: number | null } | null;
  tenants: { item: { id: number }; shared: boolean }[];
  equipment: number[];
  materials: { id?: number; name: string; quantity: number }[];
  available_on: MaintenanceAvailability[];
  entry_allowed: boolean;
  residence_alarm_code: string | null;
  residence_pets: MaintenanceResidencePet[];
  files: Reference[];
  video: Reference | null;
}

export type MaintenanceRequest = Model<MaintenanceRecord>;
