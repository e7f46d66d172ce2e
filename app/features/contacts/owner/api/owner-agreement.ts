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
  number: number;
  status: AgreementStatus;
  start_date: string | null;
  end_date: string | null;
  /** The home that it is about, where it is about one. */
  property?: { name: string } | null;
}

/** Whether there is any agreement with an owner. */
export enum OwnerType {
  WithAgreement = 'with_agreement',
  WithoutAgreement = 'without_agreement',
}
