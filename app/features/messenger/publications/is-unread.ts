import type { Publication } from '../api/publication';

/** Something has happened since the reader has last opened it. */
export const isUnread = ({ last_activity_at, last_viewed_at }: Pick<Publication, 'last_activity_at' | 'last_viewed_at'>): boolean =>
  !last_viewed_at || last_activity_at > last_viewed_at;
