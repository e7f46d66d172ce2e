/*
 * Describes a default assignee in two shapes: the full record, with the contact's details nested
 * under `assignable`, and a flat body that names property and assignee by id.
 */
import type { AssigneeType } from '@app/features/contacts/contact/api/assignee';
import type { FileRecord } from '@app/ui/services/media/file-record';

/** Who gets the new requests of a property. */
export interface DefaultAssignee {
  id: number;
  type: AssigneeType;
  assignable: {
    id: number;
    name: string;
    email: string | null;
    phone: string | null;
    isConnected: boolean;
    avatar?: FileRecord | null;
  };
}

export interface DefaultAssigneeBody {
  property_id: number;
  type: AssigneeType;
  assignee_id: number;
}
