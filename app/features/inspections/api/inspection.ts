import type { FiltersOf, Model } from '@app/core/http/api-record';
import type { AvatarRecord } from '@app/core/model/avatar-record';
import type { StoredFile, StoredFileRecord } from '@app/core/model/stored-file';
import type { UserRecord } from '@app/core/user/user';
import type { UserClientRecord } from '@app/features/contacts/contact/api/user-client';
import type { LeaseRecord } from '@app/features/leases/api/lease';
import type { MaintenanceRecord } from '@app/features/maintenance/api/maintenance';
import type { PropertyRecord } from '@app/features/properties/api/property';
import type { UnitRecord } from '@app/features/properties/api/unit';
import type { RoomKind } from '@app/features/properties/api/unit-terms';
import type { InspectionCondition, InspectionRecordType, InspectionStatus, InspectionType } from './inspection-terms';

declare module '@app/features/maintenance/api/maintenance' {
  interface MaintenanceOrigins {
    /** The inspection in which it was found. */
    inspection_record: InspectionItemRecord | null;
  }
}

declare module '@app/features/properties/api/unit' {
  interface CountedAtUnit {
    inspections: FiltersOf<InspectionItemRecord>;
  }
}

/** A tenant of the lease: the id is that of the landlord's contact. */
export interface InspectionRoommateRecord {
  type: 'inspection_roommate';
  attributes: { name: string; avatar: StoredFile | null };
}

/**
 * Whose home is inspected, and by whom. A landlord's own records are closed to tenants: of those, they learn the names and days that the
 * page shows.
 */
export interface InspectionRecord {
  type: 'inspection';
  section: 'properties';
  attributes: object;
  relations: {
    property: PropertyRecord;
    /** The picture of the property. */
    avatar: AvatarRecord | null;
    unit: UnitRecord;
    lease: LeaseRecord | null;
    /** None for whoever has no right to contacts. */
    roommates: InspectionRoommateRecord[];
    /** Who has asked for it, on the landlord's side. */
    sender: UserRecord | null;
    /** The tenant, as the landlord's contact: for the landlord's side alone. */
    client: UserClientRecord | null;
    /** The same tenant for the tenants' side. */
    recipient: UserRecord | null;
    /** All of the lease, one of each kind at most. */
    items: InspectionItemRecord[];
    /** Whether both have been asked for. */
    meta: { type: 'inspection_meta'; attributes: { is_full_inspection: boolean } };
  };
}

/** What was found of one element of a room. */
export interface InspectionSectionRecord {
  type: 'inspection_record';
  section: 'properties';
  attributes: {
    condition: InspectionCondition;
    description: string;
    /** Of the section "other" alone. */
    title: string | null;
    /** Of all other sections. */
    type: InspectionRecordType | null;
    /** While the condition isn't good: the signature reports it for repair. */
    need_to_create_mr: boolean | null;
  };
  relations: {
    photos: StoredFileRecord[];
    video: AvatarRecord | null;
    /** What the signature has reported for repair. */
    maintenance_request: MaintenanceRecord | null;
  };
  written: Partial<InspectionSectionRecord['attributes']> & {
    section_id?: number | string;
    photos?: { id: number | string }[];
    video?: { id: number | string } | null;
  };
}

export interface InspectionRoomRecord {
  type: 'inspection_section';
  section: 'properties';
  attributes: { key: RoomKind };
  relations: { records: InspectionSectionRecord[] };
}

/** What a landlord says of an inspection that somebody shall carry out. */
export interface InspectionRequest {
  property_id: number | null;
  unit_id: number | null;
  lease_id: number | null;
  client_id: number | null;
  client_email: string | null;
  type: InspectionType;
  required_sections: RoomKind[];
  expired_at: string;
}

/** One inspection of one kind. */
export interface InspectionItemRecord {
  type: 'inspection_item';
  section: 'properties';
  attributes: {
    type: InspectionType;
    status: InspectionStatus;
    requested_at: string;
    /** The last day, of a move-in inspection alone. */
    expired_at: string | null;
    /** Where the tenant has to record something, before a move-in inspection can be signed. */
    required_sections: RoomKind[];
    signed_at: string | null;
    /** The name under which it was signed. */
    signed_by: string | null;
    /** Changes with each record: who signs says which state was on the screen. */
    updated_at: string;
  };
  relations: {
    inspection: InspectionRecord;
    sections: InspectionRoomRecord[];
    signature: AvatarRecord | null;
    report: AvatarRecord | null;
  };
  written: Partial<InspectionRequest>;
  filters: { search: string; status: InspectionStatus; type: InspectionType; unit_id: number | string; lease_id: number | string };
}

export type Inspection = Model<InspectionRecord>;
export type InspectionItem = Model<InspectionItemRecord>;
export type InspectionSection = Model<InspectionRoomRecord>;
export type InspectionElement = Model<InspectionSectionRecord>;
