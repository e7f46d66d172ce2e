/** How a contact stands to the real user behind it. */
export enum ContactStatus {
  /** No request has been sent. */
  Draft = 0,
  Pending = 1,
  Accepted = 2,
  Declined = 3,
}
