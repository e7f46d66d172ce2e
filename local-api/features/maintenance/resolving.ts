/*
 * Takes the report on finished work and moves the request on, either to the landlord's review or
 * straight to resolved. `resolve` checks the key and the times before it asks for the new status,
 * then writes the row, saves the materials and adds to the history. A comment goes into the
 * history, and through `tell` into the conversation if the sender wants that.
 */
import { EntityKind } from '@app/core/model/entity-kind';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { MaintenanceStatus } from '@app/features/maintenance/api/maintenance-terms';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { dateTime, maybe, optional, record, text, whole, yesNo } from '../../core/fields';
import { saveNested } from '../../core/nested';
import { sayAsUser } from '../messenger/messenger';
import { threads } from '../messenger/threads';
import { remember } from '../timeline/history';
import { materialsSent } from './request-fields';
import { requestMaterials } from './request-parts';
import { type RequestRow, requests } from './requests';
import { isReviewed, moveTo } from './working';

const moment = maybe(dateTime);

/**
 * Hours and minutes start at 1, so no time is null and not 0: three quarters of an hour is null
 * hours and 45 minutes. `reported` turns a stored 0 into null to fit this.
 */
const report = {
  work: optional(
    record({
      started_at: moment,
      completed_at: moment,
      time_spent: optional(record({ hours: maybe(whole(1, 9999)), minutes: maybe(whole(1, 59)) })),
    }),
  ),
  materials: materialsSent,
  has_returned_key: maybe(yesNo),
  comment: optional(record({ text: maybe(text(500, 0)), copy_to_messenger: yesNo })),
};

/** As the report holds it. */
const reported = ({ id, from, to, labor_time_hours, labor_time_minutes, has_returned_key }: RequestRow, { store }: Call): object => ({
  work: { started_at: from, completed_at: to, time_spent: { hours: labor_time_hours || null, minutes: labor_time_minutes || null } },
  materials: store.by(requestMaterials, 'request_id', id),
  has_returned_key,
  comment: { text: null, copy_to_messenger: false },
});

/** The work is done, and this is what it took. Some landlords want to look at it first. */
export function resolve(call: Call) {
  const request = call.row(requests);
  // The defaults below step in for undefined alone: a time that is left out keeps its stored
  // value, while null clears it. For the key null is refused, so it must be answered now or
  // earlier.
  const sent = call.body(report, reported(request, call));
  const { started_at = request.from, completed_at = request.to, time_spent } = sent.work ?? {};
  const { has_returned_key = request.has_returned_key } = sent;
  if (has_returned_key === null) throw invalid({ has_returned_key: 'Required field' });
  if (started_at && completed_at && completed_at < started_at) {
    throw invalid({ 'work.completed_at': 'Work cannot end before it starts.' });
  }
  const moved = moveTo(call, request, isReviewed(call, request) ? MaintenanceStatus.InReview : MaintenanceStatus.Resolved);
  // `moved` comes first, so the fields of the report win over it. Labor time is touched only if it
  // was sent, and then both parts are replaced.
  const changed = call.store.change(requests, request.id, {
    ...moved,
    from: started_at,
    to: completed_at,
    has_returned_key,
    ...(time_spent && { labor_time_hours: time_spent.hours ?? null, labor_time_minutes: time_spent.minutes ?? null }),
  });
  // Materials are rows of their own, tied to the request by `request_id`, and so are saved apart
  // from it.
  saveNested(call, requests, changed, 'materials', sent.materials);
  const { text: comment, copy_to_messenger } = sent.comment ?? {};
  const action = comment ? TimelineAction.ReportedWith : TimelineAction.Reported;
  // Written with or without a comment; the action tells which.
  remember(call, EntityKind.Workorder, request.id, action, { text: comment ?? undefined });
  if (comment && copy_to_messenger) tell(call, request, comment);
  const { id, status, status_changed_at, from, to, labor_time_hours, labor_time_minutes, meta } = call.record(requests, changed, ['meta']);
  return { id, status, status_changed_at, from, to, labor_time_hours, labor_time_minutes, has_returned_key, meta };
}

/** To the others who talk about the request, if there are any. */
function tell(call: Call, { id }: RequestRow, comment: string): void {
  // The same first thread that the request shows as its `thread`. Without one, the comment stays
  // in the history alone.
  const [thread] = call.store.by(threads, 'request_id', id);
  if (thread) sayAsUser(call, thread, comment);
}
