import type { Call } from '../../core/call';
import { part } from '../../core/feature';
import type { FeedRow } from '../../core/tables';

/**
 * A record that items name by this key of their details. `read` says what decides about buttons and links now, whenever the feed is
 * read. Nothing: it has gone, or is closed to the reader, and no link leads there.
 */
export const feedSubject = part((key: string, read: (id: number, call: Call, item: FeedRow) => object | null | undefined) => ({
  key,
  read,
}));
