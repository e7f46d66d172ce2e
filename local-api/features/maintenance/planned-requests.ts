import { EntityKind } from '@app/core/model/entity-kind';
import { EntityType } from '@app/core/model/entity-type';
import { CalendarEventType } from '@app/features/calendar/events/api/calendar-event';
import { MaintenanceStatus } from '@app/features/maintenance/api/maintenance-terms';
import { fullName, userTable } from '../../core/user';
import { planned } from '../calendar/planned.part';
import { properties } from '../properties/properties';
import { notes } from '../timeline/notes';
import { numberFor, requests } from './requests';

const open = [MaintenanceStatus.New, MaintenanceStatus.InProgress, MaintenanceStatus.InReview];

/** Nobody waits for what is closed. */
export const plannedRequests = planned(EntityType.Workorder, {
  rows: (call) => call.rowsBy(requests, 'accounts', call.me.accountId).filter(({ status }) => open.includes(status)),
  when: ({ due }) => due,
  tell: (request, call) => {
    const property = call.seen(properties, request.property_id);
    return {
      event_type: CalendarEventType.DueToday,
      details: {
        id: numberFor(request, call),
        name: `#${request.id}`,
        title: request.title,
        property_id: property?.id,
        property_name: property?.name,
      },
    };
  },
  about: ({ property_id, unit_id }) => ({ property_id, unit_id }),
});

export const plannedRequestNotes = planned(EntityType.Note, {
  rows: (call) => call.rowsBy(notes, 'entity_type', EntityKind.Workorder),
  when: ({ remind_date }) => remind_date,
  tell: ({ author_id, entity_id, text }, call) => {
    const request = call.store.find(requests, entity_id)!;
    const author = call.store.find(userTable, author_id);
    const details = { id: numberFor(request, call), name: request.title, description: text, author: author && fullName(author) };
    return { event_type: CalendarEventType.NoteWorkorder, details };
  },
  about: ({ assignee_id }) => ({ assignee_id }),
  forget: ({ id }, { store }) => void store.change(notes, id, { remind_date: null }),
});
