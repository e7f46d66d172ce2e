/** How a contact stands to the real user behind it. */
export enum ContactStatus {
  /** No request has been sent. */
  Draft = 0,
  Pending = 1,
  Accepted = 2,
  Declined = 3,
  /** Connected with somebody who has closed their account since: the host says so at each read, for staff can restore it. */
  Closed = 4,
}

/** Nobody invites them, or changes their address, before that has ended. */
export const isTied = (status: ContactStatus | null | undefined): boolean =>
  status === ContactStatus.Accepted || status === ContactStatus.Closed;
