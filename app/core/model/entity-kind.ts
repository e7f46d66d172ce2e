/** Kinds of records that have a timeline. */
export enum EntityKind {
  Lease = 1,
  Contact = 2,
  Application = 3,
  User = 4,
  Workorder = 5,
  Demo = 6,
  Feedback = 7,
  Lead = 8,
  Documents = 9,
  Disputes = 10,
  Inspection = 11,
  Listing = 12,
}
