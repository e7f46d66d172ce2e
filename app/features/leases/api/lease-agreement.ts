import type { Model } from '@app/core/http/api-record';
import type { AvatarRecord } from '@app/core/model/avatar-record';
import type { StoredFile, StoredFileRecord } from '@app/core/model/stored-file';
import type { UserLandlordMode } from '@app/core/user/user-role';
import type { DocumentElement } from '@app/features/documents/template/api/document-element';
import type { DocumentSourceType } from '@app/features/documents/template/api/document-template';
import type { SignatureValue } from '@app/features/documents/template/api/signature';
import type { LeaseRecord } from './lease';

/** Of a document that was sent. */
export enum SignatureStatus {
  Pending = 'pending',
  Signed = 'signed',
}

/** As it was sent, whatever becomes of the template. */
export interface SentAttributes {
  name: string;
  /** Nothing when nobody has to sign. */
  status: SignatureStatus | null;
  source_type: DocumentSourceType;
  /** The template of which it was made. */
  document_id: number | null;
  /** Signatures stand below the text. */
  is_default_signature_enabled: boolean;
  /** With the values of the lease, as they were on that day. */
  content: string;
  elements: DocumentElement[];
  created_at: string;
  updated_at: string;
}

export interface LeaseAgreementRecord {
  type: 'lease_agreement';
  section: 'leases';
  attributes: SentAttributes & {
    lease_id: number;
    /** Tenants confirm that they have read what is attached. */
    can_review_files: boolean;
  };
  relations: {
    uploaded_file: AvatarRecord | null;
    /** They came with the template. */
    files: StoredFileRecord[];
    /** With everybody's signature, once all have signed. */
    signed_file: AvatarRecord | null;
  };
  filters: { lease_id: number };
}

export type LeaseAgreement = Model<LeaseAgreementRecord>;

/** As its tenants get it. */
export type TenantAgreement = Model<LeaseAgreementRecord, number>;

interface SignerState {
  /** Their own, stored before, is told to those who haven't signed yet. */
  signature: StoredFile | null;
  /** The file has them as its `base_name`. */
  initials: StoredFile | null;
  signed_at: string | null;
}

/** Somebody who lives there, as the others see it. */
export interface AgreementSigner extends SignerState {
  /** The contact, to whom fields are assigned. */
  id: number;
  /** Of the tenant's account; nobody for tenants without one. */
  tenant_id: number | null;
  name: string;
  is_signature_required: boolean;
}

/** A lease as its tenants see it, with what signing needs. */
export interface TenantRental extends Omit<Model<LeaseRecord, number>, 'roommates' | 'property'> {
  property: NonNullable<Model<LeaseRecord, number>['property']>;
  userLandlord: SignerState & { name: string; mode: UserLandlordMode };
  roommates: AgreementSigner[];
}

/** What a tenant sends: of their own fields alone, and of the version that was read. */
export interface SignedAgreements {
  agreements: { id: number; updated_at: string; elements: Pick<DocumentElement, 'token' | 'prefilled_value'>[] }[];
  signature: SignatureValue;
}
