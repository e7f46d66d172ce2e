import type { StoredFile } from '@app/core/model/stored-file';

/** What an owner and the manager of their homes have agreed upon, by its stage. */
export enum AgreementStatus {
  Draft = 1,
  Active = 2,
  /** Waits until everybody has signed. */
  Signature = 3,
  Ended = 4,
}

export interface OwnerAgreement {
  id: number;
  number: string;
  status: AgreementStatus;
  start_date: string | null;
  end_date: string | null;
  /** The homes that it is about. */
  property?: { name: string } | null;
  /** Once everybody has agreed. */
  file?: StoredFile | null;
}

/** Whether there is any agreement with an owner. */
export enum OwnerType {
  WithAgreement = 'with_agreement',
  WithoutAgreement = 'without_agreement',
}
