import type { AutofillElement } from './autofill-element';

export enum DocumentElementType {
  /** Filled in by a person. */
  Custom = 'custom',
  /** Filled in with what is known of the lease, the home and its people. */
  Autofill = 'autofill',
}

export enum DocumentElementKey {
  Signature = 'signature',
  Initials = 'initials',
  TextBox = 'text_box',
  DateSigned = 'date_signed',
  Checkbox = 'checkbox',
  UserName = 'user_name',
  UserEmail = 'user_email',
  UserLabel = 'user_label',
  DateLabel = 'date_label',
}

export enum DocumentAssigneeType {
  Sender = 'sender',
  Receiver = 'receiver',
}

/** What the editor tells about a field in its text. */
export enum DocumentElementChange {
  CreateElement = 'createElement',
  UpdateElement = 'updateElement',
  RemoveElement = 'removeElement',
}

/** A field of a template. The markup holds its `token` alone. */
export interface DocumentElement {
  token: string;
  type: DocumentElementType;
  field_key: DocumentElementKey | AutofillElement;
  page_number?: number;
  /** The place of the person whose name or address it shows, counted from 1 in the assignee options. */
  group_number?: number | null;
  is_locked?: boolean;
  /** What the sender has typed. */
  prefilled_value?: string | null;
  placeholder?: string | null;
  /** Of characters in a text box. */
  limit?: number | null;
  /** While the document has no receivers yet. */
  assignee_type?: DocumentAssigneeType;
  /** The sender, or the contact who signs. */
  assignee_id?: DocumentAssigneeType.Sender | number | null;
  x_position?: number;
  y_position?: number;
  height?: number;
  width?: number;
}
