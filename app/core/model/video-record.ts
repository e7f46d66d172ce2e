/*
 * Describes a video, whose `type` is "file" like that of `StoredFileRecord`; its preview may be
 * null.
 */
import type { AvatarRecord } from './avatar-record';
import type { StoredFileAttributes } from './stored-file';

export interface VideoRecord {
  type: 'file';
  attributes: StoredFileAttributes;
  /** A picture of it. */
  relations: { preview: AvatarRecord | null };
}
