import type { StoredFileAttributes } from './stored-file';

/** The picture of a person, a company or a thing. */
export interface AvatarRecord {
  type: 'avatar';
  attributes: StoredFileAttributes;
}
