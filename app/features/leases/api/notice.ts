import type { Model } from '@app/core/http/api-record';
import type { AvatarRecord } from '@app/core/model/avatar-record';
import type { StoredFile, StoredFileRecord } from '@app/core/model/stored-file';
import type { UserLandlordMode } from '@app/core/user/user-role';
import type { DocumentElement } from '@app/features/documents/template/api/document-element';
import type { SignatureValue, StoredSignature } from '@app/features/documents/template/api/signature';
import { type LeaseStatus, LeaseStatusHelper } from './lease';
import type { SentAttributes } from './lease-agreement';

/** What a landlord has told a tenant in writing, as it was sent. */
export interface NoticeRecord {
  type: 'notice';
  section: 'leases';
  attributes: SentAttributes & {
    /** Nothing once the lease was deleted. */
    lease_id: number | null;
    /** The contact, to whom fields are assigned. */
    tenant_id: number;
  };
  relations: {
    uploaded_file: AvatarRecord | null;
    /** The PDF that both sides keep. While a signature is missing there is none. */
    file: AvatarRecord | null;
    /** Sent along. */
    files: StoredFileRecord[];
  };
}

export type Notice = Model<NoticeRecord, number>;

/** As the tenant reads and signs it. */
export interface TenantNotice extends Omit<Notice, 'files' | 'lease_id' | 'file'> {
  file: StoredFile | null;
  lease: { id: number; name: string } | null;
  /** Who has sent it. */
  user: { id: number; name: string; mode: UserLandlordMode };
  /** The reader, as the landlord knows them, with the signature that they have given before. */
  tenant: { id: number; name: string; email?: string } & Partial<StoredSignature>;
  landlordSignature: (StoredSignature & { signed_at: string }) | null;
  message: { files: StoredFile[] };
}

/** What a tenant sends: of their own fields alone, and of the version that was read. */
export interface SignedNotice {
  updated_at: string;
  elements: Pick<DocumentElement, 'token' | 'prefilled_value'>[];
  signature: SignatureValue;
}

/** Whoever lives there can be told something, in their account or by e-mail. */
export const canGetNotice = (email: string | null | undefined, leases: readonly { readonly lease_status: LeaseStatus }[]): boolean =>
  !!email && leases.some(({ lease_status }) => LeaseStatusHelper.isActive(lease_status));
