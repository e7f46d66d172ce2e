/**
 * Which contacts a list takes; ContactListQuery falls back to Active.
 */
export enum ContactType {
  All = 'all',
  Active = 'active',
  Archived = 'archived',
}
