/*
 * Plans the calendar events of tasks, rent changes and two kinds of insurance. The calendar asks a
 * plan for its rows, then for the date of a row, and calls tell after a date was found. Tasks can
 * give up their date through forget; the other three have no such function, so a deleted event of
 * theirs is remembered by the calendar while the row keeps its date.
 */
import { EntityType } from '@app/core/model/entity-type';
import { CalendarEventType } from '@app/features/calendar/events/api/calendar-event';
import { LeaseIncreaseRentType } from '@app/features/leases/api/rent-change';
import type { Call } from '../../core/call';
import { fullName, userTable } from '../../core/user';
import { clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { insurances } from '../leases/insurances';
import { rentChangeOf } from '../leases/lease-status';
import { leases } from '../leases/leases';
import { tenantsOf } from '../leases/tenants';
import { homeRecords } from '../properties/home-records';
import { properties } from '../properties/properties';
import { taskSeries, tasks } from '../tasks/tasks';
import { planned } from './planned.part';

/** A month may have hundreds of events: each names people, and doesn't tell all about them. */
function personOf(id: number | null, { store }: Call): { id: number; name: string } | null {
  // Gives null for an id that finds no user, such as that of a task without an assignee.
  const user = store.find(userTable, id);
  return user ? { id: user.id, name: fullName(user) } : null;
}

export const plannedTasks = planned(EntityType.UserTodo, {
  rows: (call) => call.rowsBy(tasks, 'accountId', call.me.accountId),
  when: ({ remind_date }) => remind_date,
  tell: (task, call) => ({
    event_type: CalendarEventType.Default,
    details: { title: task.title, description: task.text },
    task: {
      ...call.record(tasks, task, ['property', 'unit', 'recurring']),
      author: personOf(task.author_id, call),
      assignee: personOf(task.assignee_id, call),
    } as never,
  }),
  // The frequency stands on the series, not on the task. A task without a series has none, so it
  // drops out when a frequency is asked for.
  about: ({ assignee_id, property_id, unit_id, recurring_id }, { store }) => ({
    assignee_id,
    property_id,
    unit_id,
    frequency_type: store.find(taskSeries, recurring_id)?.frequency,
  }),
  // The flag for a full day describes the date, so it is reset along with it.
  forget: ({ id }, { store }) => void store.change(tasks, id, { remind_date: null, is_full_day: false }),
});

/** The days on which a changed rent begins. */
export const plannedRentChanges = planned(EntityType.PropertyUnitLease, {
  rows: (call) => call.rowsBy(leases, 'accountId', call.me.accountId),
  // A lease without a rent change gives undefined and makes no event. The tell below leans on this
  // when it reads increase_rent without a check.
  when: (lease) => rentChangeOf(lease)?.start_date,
  tell: (lease, { store }) => ({
    event_type:
      lease.increase_rent!.type === LeaseIncreaseRentType.Increase ? CalendarEventType.IncreaseRent : CalendarEventType.DecreaseRent,
    details: { id: lease.id, name: lease.name, tenant_id: tenantsOf(lease, store)[0]! },
  }),
  about: ({ property_id, unit_id }) => ({ property_id, unit_id }),
});

/** The last days of policies. */
export const plannedPropertyInsurances = planned(EntityType.PropertyInsurance, {
  // Home records have no account filter of their own here: they are reached through the properties
  // that the call may list. The table holds several kinds of records, hence the filter by kind.
  rows: (call) =>
    call.rows(properties).flatMap(({ id }) => call.store.by(homeRecords, 'property_id', id).filter(({ kind }) => kind === 'insurances')),
  // The values of a home record are loosely typed, so the date has to be cast.
  when: ({ values }) => values['expiration_date'] as string | null,
  tell: ({ property_id }, { store }) => ({
    event_type: CalendarEventType.ExpireToday,
    details: { property_id, property_name: store.find(properties, property_id)?.name },
  }),
  about: ({ property_id }) => ({ property_id }),
});

/**
 * Has no about, so these events vanish under a filter by frequency, assignee, property or unit.
 */
export const plannedTenantInsurances = planned(EntityType.UserClientInsurance, {
  rows: (call) => call.rows(insurances),
  when: ({ expiration_date }) => expiration_date,
  // A contact that isn't found is named from an empty object, so the event is still told.
  tell: ({ contact_id, expiration_date }, { store }) => ({
    event_type: CalendarEventType.ExpireToday,
    details: { tenant_id: contact_id!, tenant_name: nameOf(store.find(clients, contact_id) ?? {}), expiration_date: expiration_date! },
  }),
});
