import type { FeedAction } from '@app/features/feed/api/feed-action';
import type { Call } from '../../core/call';
import { part } from '../../core/feature';
import type { FeedRow } from '../../core/tables';

/** What a button of an item does. It reads from the body whatever else it needs. */
export const feedAnswer = part((action: FeedAction, answer: (call: Call, item: FeedRow) => void) => ({ action, answer }));
