/*
 * Describes agreements between a manager and the owners of properties, in the shapes in which the
 * API exchanges them. The same agreement appears in three forms: as the manager edits it, as a
 * short record in the owner's lists, and in full for the owner who signs. Properties are loaded
 * apart from all three.
 */
import type { StoredFile, StoredFileRecord } from '@app/core/model/stored-file';
import type { UserLandlordMode, UserRole } from '@app/core/user/user-role';
import type { AgreementStatus } from '@app/features/contacts/owner/api/owner-agreement';
import type { Fee } from '@app/features/properties/api/ownership';

/** Whose properties an agreement is about. */
export enum OwnerAgreementType {
  /** Those of one owner alone. */
  SoleOwner = 1,
  /** Those that several have together. */
  Ownerships = 2,
}

/** What is saved at once. */
export enum OwnerAgreementStage {
  /**
   * Properties need no stage of their own here: they are saved by a separate call that carries no
   * step.
   */
  Terms = 'terms',
}

export class OwnerAgreementConfig {
  static readonly MAX_TEMPLATES = 5;
}

/** A property with what its owners pay for its management. */
export interface AgreementProperty {
  id: number;
  name: string;
  units_count: number;
  currency: string;
  /**
   * Null and 0 are both shown as a dash by agreementFees.
   */
  reserve: number | null;
  /**
   * Either may be null by itself, and is then left out of the text.
   */
  management_fees: { first_rent: Fee | null; going_rent: Fee | null };
  renewal_fee: Fee | null;
  service_fee: Fee | null;
  is_selected: boolean;
}

export interface AgreementOwner {
  id: number;
  name: string;
  email: string | null;
  avatar: StoredFile | null;
}

/** As the manager prepares it. */
export interface ManagerAgreement {
  id: number;
  number: string;
  status: AgreementStatus;
  start_date: string;
  end_date: string;
  termination_fees: number | null;
  currency: string;
  type: OwnerAgreementType;
  /**
   * Ids only; names and pictures of the owners are in ownerClients.
   */
  owners: number[];
  steps_info: { terms: boolean; property: boolean };
  ownerClients: AgreementOwner[];
}

interface AgreementManagerRecord {
  type: 'user';
  attributes: { name: string; role: UserRole; mode?: UserLandlordMode };
}

interface OwnerAgreementMetaRecord {
  type: 'owner_agreement_meta';
  attributes: {
    properties_count: number;
    /** By whoever asks. */
    is_signed: boolean;
  };
}

/** As lists tell owners of it. */
export interface OwnerAgreementRecord {
  type: 'owner_agreement';
  section: 'contacts';
  /**
   * In lists the dates may be null, unlike in the two full forms.
   */
  attributes: { number: string; status: AgreementStatus; start_date: string | null; end_date: string | null };
  relations: { user: AgreementManagerRecord; files: StoredFileRecord[]; meta: OwnerAgreementMetaRecord };
  filters: { statuses: AgreementStatus[] };
  sorts: 'status';
}

/**
 * Shared by the manager and each owner, so that both sides are signed in the same form.
 */
export interface AgreementSigner {
  signature: StoredFile | null;
  signed_at: string | null;
}

/** As an owner reads and signs it. */
export interface OwnAgreement {
  id: number;
  number: string;
  status: AgreementStatus;
  start_date: string;
  end_date: string;
  termination_fees: number | null;
  currency: string;
  user: { id: number; name: string; role: UserRole; mode?: UserLandlordMode };
  landlordSignature: AgreementSigner | null;
  /**
   * Each owner has a signature of their own, so some may have signed while others haven't.
   */
  ownerClients: (AgreementOwner & AgreementSigner & { realUser: { id: number; name: string } | null })[];
  templates: { id: number; text: string; document: { name: string; can_review_files: boolean } }[];
  files: StoredFile[];
}
