import type { StoredFile } from '@app/core/model/stored-file';
import type { DocumentElement } from './document-element';
import type { DocumentScope } from './document-scope';

/** For whom a template is, and what it is used for. */
export enum GroupType {
  AgreementOwner = 'agreement_owner',
  AgreementTenant = 'agreement_tenant',
  AgreementVendor = 'agreement_vendor',
  NoticeOwner = 'notice_owner',
  NoticeTenant = 'notice_tenant',
}

export enum DocumentSourceType {
  UploadedFile = 'uploaded_file',
  TextEditor = 'text_editor',
}

/** Landlords see those of the library that are published. */
export enum DocumentStatus {
  Drafted = 'drafted',
  Published = 'published',
}

export enum DocumentGroupSource {
  System = 'system',
  Personal = 'personal',
}

export enum DocumentGroupKind {
  Agreement = 'agreement',
  Notice = 'notice',
}

/** What a part of the library holds, in the order in which it is offered. */
export const groupTypesOf: Record<DocumentGroupKind, readonly GroupType[]> = {
  [DocumentGroupKind.Agreement]: [GroupType.AgreementTenant, GroupType.AgreementOwner],
  [DocumentGroupKind.Notice]: [GroupType.NoticeTenant],
};

/** Of a landlord's own template it holds the title and the type. */
export interface DocumentGroup {
  id?: number;
  name?: string;
  type?: GroupType;
  section?: DocumentGroupKind;
  source_type?: DocumentGroupSource;
}

/** What those of the library have besides. */
interface SystemTemplate extends Partial<DocumentScope> {
  document_group_id?: number;
  status?: DocumentStatus;
  /** The name of the only one for which it is made. */
  state?: string | null;
  /** The sender's initials are asked for as well. */
  include_initials?: boolean;
  /** Shown to landlords beside the text. */
  disclaimer?: string | null;
  created_at?: string;
}

/** As requests send it and answers bring it. A new one has only what its author has entered. */
export interface DocumentTemplate extends SystemTemplate {
  /** From the first save on. */
  id?: number;
  group?: DocumentGroup;
  source_type?: DocumentSourceType;
  /** Markup. Its fields stand in `elements`. */
  content?: string;
  elements?: DocumentElement[];
  /** The PDF on whose pages they stand, in place of a text. */
  uploaded_file?: StoredFile | null;
  /** Receivers get them with the document. */
  files?: StoredFile[];
  /** Receivers confirm that they have read all attachments. */
  can_review_files?: boolean;
  /** Signatures of everybody stand below the text, without fields of their own. */
  is_default_signature_enabled?: boolean;
  /** Sent back with a change, which is refused when somebody else was quicker. */
  updated_at?: string;
  last_editor?: { name: string; avatar: StoredFile | null } | null;
}
