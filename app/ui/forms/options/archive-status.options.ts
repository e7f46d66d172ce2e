/**
 * Tells active from archived by string values, which stay readable wherever they are written out.
 */
export enum ArchiveStatus {
  Active = 'active',
  Archived = 'archived',
}
