import { NotificationGroupKey } from '@app/features/account-settings/api/notification-group-key';
import { MaintenanceRoute } from '@app/features/maintenance/api/maintenance-route';
import { Priority } from '@app/features/maintenance/api/maintenance-terms';
import type { Call } from '../../core/call';
import { callAs } from '../../core/call-as';
import { repeatedJob } from '../../core/feature';
import { isClosed } from '../../core/user';
import { mailNews } from '../feed/feed';
import { homeFor } from '../feed/hidden-names';
import { dayText } from '../feed/texts';
import { homeOf, properties } from '../properties/properties';
import { type RequestRow, colleagueOn, requests } from './requests';
import { addRequest } from './saving';
import { type SeriesRow, progress, series, serviceDate } from './series';

/** It is the landlord's own, so nobody else tells them that its time has come. */
function tell(call: Call, request: RequestRow): void {
  const { id, initiated_at, landlord_id, property_id, title } = request;
  mailNews(call, { accountId: landlord_id!, section: 'workorders', property_id }, NotificationGroupKey.MaintenanceNewRequest, (reader) => ({
    subject: `New maintenance request: ${title}`,
    text: [
      `Request #${id}, for ${dayText(initiated_at, reader.me.id, call.store)}`,
      homeFor(reader, homeOf(request, call.store), ''),
      colleagueOn(request) === reader.me.id && 'It is assigned to you.',
    ]
      .filter(Boolean)
      .join('\n'),
    link: MaintenanceRoute.View(id),
  }));
}

/** The request of the next date. */
function post(call: Call, row: SeriesRow): SeriesRow {
  const { id, title, description: text, category_id, property_id, unit_id, equipment_id, request_id, posted } = row;
  const { store } = call;
  const equipment = equipment_id ? [equipment_id] : [...(store.find(requests, request_id)?.equipment_ids ?? [])];
  const about = { title, text, category_id, property_id, unit_id, equipment, priority: Priority.Normal };
  const request = addRequest(call, { ...about, initiated_at: serviceDate(row, posted) });
  store.change(requests, request.id, { recurring_id: id });
  // Whoever has just planned it knows of the first one.
  if (!call.actor) tell(call, request);
  return store.change(series, id, progress(row, posted + 1));
}

/** Whatever is due by now, and each date once: also when nobody has looked for a while. */
export function postDue(call: Call, row: SeriesRow): SeriesRow {
  const { store, today } = call;
  // Nothing is done there. Its dates pass, or all of them would be made up for once it is back.
  const isArchived = !!store.find(properties, row.property_id)?.archived_at;
  let next = row;
  while (!next.is_ended && next.post_on && next.post_on <= today) {
    next = isArchived ? store.change(series, row.id, progress(next, next.posted + 1)) : post(call, next);
  }
  return next;
}

/** Every hour, since each account has midnight at its own time. */
export const seriesJob = repeatedJob('maintenance series', 'hourly', (work) => {
  work.each(new Set(work.store.all(series).map(({ accountId }) => accountId)), (userId) => {
    if (isClosed(userId, work.store)) return;
    const call = callAs(work, { userId, host: '' });
    for (const row of call.store.by(series, 'accountId', userId)) postDue(call, row);
    call.land();
  });
});
