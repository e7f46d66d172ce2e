import { EntityKind } from '@app/core/model/entity-kind';
import { goesWith } from '../../core/feature';
import { history } from '../timeline/history';
import { notes } from '../timeline/notes';
import { timeline } from '../timeline/timeline.part';
import { requests } from './requests';
import { reachOf } from './settings';

const kind = EntityKind.Workorder;

/** Everybody who has a request has a history of it, so no note reaches the other side. */
export const requestTimeline = timeline(kind, requests, {
  accountsOf: ({ accounts }) => accounts,
  tells: ({ landlord_id }, author, call) => !landlord_id || !!reachOf({ ...author, accountId: landlord_id }, call),
});
export const notesOfRequest = goesWith(requests, notes, 'entity_id', { entity_type: kind });
export const historyOfRequest = goesWith(requests, history, 'entity_id', { entity_type: kind });
