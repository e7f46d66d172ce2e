/*
 * Serves the recurring series of maintenance requests: listing, reading, planning, ending and
 * removing them. A new series is checked, stored with nothing posted yet, and handed to postDue at
 * once, so the answer already shows the progress made. Ending keeps what was posted, while
 * removing takes it along.
 */
import { UserRole } from '@app/core/user/user-role';
import {
  MaintenanceRecurringStatus,
  RecurringRequestFrequency,
  ReminderDayOffset,
} from '@app/features/maintenance/api/maintenance-recurring';
import { MaintenanceRecurringHelper } from '@app/features/maintenance/api/maintenance-recurring-labels';
import { MaintenanceConfig } from '@app/features/maintenance/api/maintenance-terms';
import type { Call } from '../../core/call';
import { itemDocument, listDocument } from '../../core/document';
import { invalid } from '../../core/errors';
import { routes } from '../../core/feature';
import { choice, date, idOf, maybe, numbersOf, richText, type Sent, text, whole } from '../../core/fields';
import { sentAttributes } from '../../core/sent-attributes';
import { equipment } from '../equipment/equipment';
import { units } from '../properties/properties';
import { demandNobodyAtWork, takeAway } from './request-access';
import { requests } from './requests';
import { type SeriesRow, endedOn, progress, series, seriesStatus } from './series';
import { postDue } from './series-posting';

/**
 * The field maintenance_request_id names the request that a series is made from. It is stored as
 * request_id.
 */
const fields = {
  title: text(MaintenanceConfig.MAX_TITLE),
  description: maybe(richText(MaintenanceConfig.MAX_TEXT)),
  category_id: idOf('maintenance_request_category'),
  property_id: idOf('property'),
  unit_id: maybe(idOf('units')),
  period: choice(numbersOf(RecurringRequestFrequency)),
  days_before: choice(numbersOf(ReminderDayOffset)),
  next_date: date,
  end_date: date,
  equipment_id: maybe(idOf('property_equipment')),
  maintenance_request_id: maybe(whole(1, Infinity)),
};

/**
 * Errors that belong to a field are collected and thrown together. The two conflicts with running
 * series come after that and are thrown without a field.
 */
function check(call: Call, sent: Sent<typeof fields>, request_id: number | null): void {
  const { days_before, end_date, equipment_id, next_date, period, property_id, unit_id } = sent;
  const { store, today } = call;
  const errors: Record<string, string> = {};
  if (unit_id && store.find(units, unit_id)?.property_id !== property_id) errors['unit_id'] = 'This unit belongs to another property.';
  if (equipment_id && store.find(equipment, equipment_id)?.property_id !== property_id) {
    errors['equipment_id'] = 'This equipment belongs to another property.';
  }
  if (request_id && store.find(requests, request_id)?.property_id !== property_id) {
    errors['maintenance_request_id'] = 'This request belongs to another property.';
  }
  // Which lead times are allowed depends on the period. A period of 1 with 30 days before is
  // refused, as each request would be posted ahead of the previous date.
  if (!MaintenanceRecurringHelper.getRecurringOptions(period).some(({ key }) => key === days_before)) {
    errors['days_before'] = 'A request is posted after the one before it.';
  }
  // Days are compared as text, which works because year, month and day stand in that order. Today
  // is still allowed as the first day, but the last day must be a later one than the first.
  if (next_date < today) errors['next_date'] = 'This day is over.';
  if (end_date <= next_date) errors['end_date'] = 'The last day comes after the first one.';
  if (Object.keys(errors).length) throw invalid(errors);

  // A series that is yet to begin counts as running too, so it blocks a second one just like an
  // active series.
  const isRunning = (row: SeriesRow) => seriesStatus(row, today) !== MaintenanceRecurringStatus.Ended;
  if (equipment_id && store.by(series, 'equipment_id', equipment_id).some(isRunning)) {
    throw invalid({}, 'A check up is scheduled for this equipment already.');
  }
  if (request_id) {
    // A request can be tied to a series in two ways: as the one it was made from, or as one that
    // it posted. Either blocks a new series while the old one isn't ended. The flat() drops the
    // entry if no series posted it.
    const posting = store.find(series, store.find(requests, request_id)!.recurring_id);
    if ([...store.by(series, 'request_id', request_id), ...[posting ?? []].flat()].some(isRunning)) {
      throw invalid({}, 'This request is recurring already.');
    }
  }
}

function create(call: Call): SeriesRow {
  const sent = sentAttributes(call, series, fields);
  // Optional fields that were left out become null, so the stored row has a value for each.
  const { next_date: start_date, maintenance_request_id, description = null, equipment_id = null, unit_id = null, ...rest } = sent;
  const request_id = maintenance_request_id ? call.row(requests, maintenance_request_id).id : null;
  check(call, sent, request_id);
  const { accountId, id: author_id } = call.me;
  const about = { accountId, author_id, request_id, description, equipment_id, unit_id, created_at: call.now, is_ended: false };
  // Progress starts at 0 posted dates. If the first date is due today, its request is made within
  // this same call, and the row returned is the one after that.
  return postDue(call, call.store.add(series, { ...rest, ...about, start_date, ...progress({ ...rest, start_date }, 0) }));
}

function end(call: Call): SeriesRow {
  const row = call.row(series);
  // Refuses a series that has yet to begin as well as one that has ended already.
  if (seriesStatus(row, call.today) !== MaintenanceRecurringStatus.Active) throw invalid({}, 'Only an active series can be ended.');
  return call.store.change(series, row.id, endedOn(call.today));
}

/** With what it has posted, as far as that is the landlord's. */
function remove(call: Call): void {
  const { id } = call.row(series);
  const posted = call.store.by(requests, 'recurring_id', id);
  // Has to come before the loop, so that a refusal leaves all posted requests in place.
  demandNobodyAtWork(call, posted);
  for (const request of posted) takeAway(call, request, call.me.accountId);
  call.removeWhole(series, id);
}

export const seriesRoutes = routes((api) => {
  const path = '/maintenance_requests/recurring';
  // Shared by all five routes, so tenants and service pros reach none of them.
  const by = { section: 'workorders', roles: [UserRole.Landlord, UserRole.LandlordAdmin] };
  api.get(path, by, (call) => listDocument(call, series));
  api.get(`${path}/:id`, by, (call) => itemDocument(call, series, call.row(series)));
  api.post(path, by, (call) => itemDocument(call, series, create(call)));
  api.put(`${path}/:id/end`, { ...by, action: 'edit' }, (call) => itemDocument(call, series, end(call)));
  api.delete(`${path}/:id`, by, remove);
});
