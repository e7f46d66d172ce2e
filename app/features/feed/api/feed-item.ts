import type { Model } from '@app/core/http/api-record';
import type { FeedType } from './feed-type';

export interface FeedRecord {
  type: 'feed';
  attributes: {
    type: FeedType;
    /** Of somebody or something, for the title. */
    name: string | null;
    /** What was true then, as finished text, and the ids of what it is about. */
    details: Record<string, unknown>;
    is_viewed: boolean;
    created_at: string;
  };
}

export type FeedItem = Model<FeedRecord, number>;
