import type { Model } from '@app/core/http/api-record';
import type { AvatarRecord } from '@app/core/model/avatar-record';
import type { PropertyRecord } from './property';
import type { UnitRecord } from './unit';

export enum PropertyKeyType {
  MainDoor = 1,
  SecurityDoor = 2,
  Mailbox = 3,
  TrashArea = 4,
  LaundryRoom = 5,
  InsideMiddleDoor = 6,
  Roof = 7,
  Basement = 8,
  BoilerRoom = 9,
  StorageRoom = 10,
  CommonArea = 11,
  Garage = 12,
  Other = 13,
}

export enum PropertyKeyAssignmentStatus {
  Assigned = 'assigned',
  Unassigned = 'unassigned',
}

/** A key that one can hold in the hand. */
export interface PropertyKeyRecord {
  type: 'property_key';
  section: 'properties';
  attributes: {
    keyname: string;
    type: PropertyKeyType;
    /** With markup. */
    comment: string | null;
  };
  relations: {
    avatar: AvatarRecord | null;
    /** None for a free key. */
    property: PropertyRecord | null;
    /** None for a key of the whole house. */
    unit: UnitRecord | null;
  };
  filters: { search: string; assignment_status: PropertyKeyAssignmentStatus; property_id: number[]; unit_id: number[] };
  sorts: 'id' | 'keyname';
}

export type PropertyKey = Model<PropertyKeyRecord>;
