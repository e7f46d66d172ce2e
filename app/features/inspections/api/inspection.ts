import type { FiltersOf, Model } from '@app/core/http/api-record';
import type { AvatarRecord } from '@app/core/model/avatar-record';
import type { StoredFile, StoredFileRecord } from '@app/core/model/stored-file';
import type { PropertyType } from '@app/features/properties/api/property-terms';
import type { RoomKind } from '@app/features/properties/api/unit-terms';
import type { InspectionCondition, InspectionRecordType, InspectionStatus, InspectionType } from './inspection-terms';

declare module '@app/features/properties/api/unit' {
  interface CountedAtUnit {
    inspections: FiltersOf<InspectionItemRecord>;
  }
}

interface InspectionPerson {
  name: string;
  email: string | null;
  phone: string | null;
}

/** A tenant of the lease: the id is that of the contact. */
export interface InspectionRoommate {
  id: number;
  name: string;
  avatar: StoredFile | null;
}

/**
 * Whose home is inspected, and by whom. A landlord's own records are closed to tenants, so this tells of them what both sides see. What a
 * team member has no right to is null.
 */
export interface InspectionRecord {
  type: 'inspection';
  section: 'properties';
  attributes: object;
  relations: {
    property: { type: 'property'; attributes: { name: string; type: PropertyType; fullAddress: string; avatar: StoredFile | null } };
    unit: { type: 'units'; attributes: { name: string } };
    lease: {
      type: 'leases';
      attributes: { name: string; rent_from: string; rent_to: string | null; roommates: InspectionRoommate[] };
    } | null;
    /** Who has asked for it, on the landlord's side. */
    sender: { type: 'user'; attributes: InspectionPerson } | null;
    /** The tenant, as the landlord's contact: for the landlord's side alone. */
    client: { type: 'userClient'; attributes: InspectionPerson & { avatar: StoredFile | null } } | null;
    /** The same tenant for the tenants' side. */
    recipient: { type: 'user'; attributes: InspectionPerson } | null;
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
