import type { Model } from '@app/core/http/api-record';
import type { AvatarRecord } from '@app/core/model/avatar-record';
import type { UserLandlordMode } from '@app/core/user/user-role';
import type { DocumentElement } from '@app/features/documents/template/api/document-element';
import type { DocumentSourceType } from '@app/features/documents/template/api/document-template';

/** Of a document that was sent. */
export enum SignatureStatus {
  Pending = 'pending',
  Signed = 'signed',
}

/** As it was sent, whatever becomes of the template. */
export interface LeaseAgreementRecord {
  type: 'lease_agreement';
  section: 'leases';
  attributes: {
    lease_id: number;
    name: string;
    /** Nothing when nobody has to sign. */
    status: SignatureStatus | null;
    source_type: DocumentSourceType;
    /** The template of which it was made. */
    document_id: number | null;
    is_default_signature_enabled: boolean;
    /** With the values of the lease, as they were on that day. */
    content: string;
    elements: DocumentElement[];
    created_at: string;
    updated_at: string;
  };
  relations: {
    uploaded_file: AvatarRecord | null;
    /** With everybody's signature, once all have signed. */
    signed_file: AvatarRecord | null;
  };
  filters: { lease_id: number };
}

export type LeaseAgreement = Model<LeaseAgreementRecord>;

/** Somebody who signs, as the others see it. */
export interface AgreementSigner {
  /** Of the tenant's account; nobody for tenants without one. */
  tenant_id: number | null;
  name: string;
  is_signature_required: boolean;
  signature: { file_url: string; base_name: string } | null;
  initials: string | null;
  signed_at: string | null;
}

/** A lease as its tenants see it. */
export interface TenantRental {
  id: number;
  name: string;
  property: { name: string };
  userLandlord: { name: string; mode: UserLandlordMode; signature: { file_url: string } | null; signed_at: string | null };
  roommates: AgreementSigner[];
}
