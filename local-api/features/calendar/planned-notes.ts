/*
 * Puts notes with a reminder date into the calendar, with one plan for each kind of record that
 * notes are written on. plannedOn holds what the plans share: choosing notes by kind, reading the
 * date, naming the author and clearing the reminder. Each plan adds a function that looks up the
 * record by the note's entity_id and gives its name and event type.
 */
import { EntityKind } from '@app/core/model/entity-kind';
import { EntityType } from '@app/core/model/entity-type';
import { UserClientRole } from '@app/core/user/user-role';
import { type CalendarEventDetails, CalendarEventType } from '@app/features/calendar/events/api/calendar-event';
import type { Call } from '../../core/call';
import { fullName, userTable } from '../../core/user';
import { applications } from '../applications/applications';
import { profileOf } from '../applications/profiles';
import { clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { leases } from '../leases/leases';
import { tenantsOf } from '../leases/tenants';
import { listings } from '../listings/listings';
import { homeOf } from '../properties/properties';
import { notes } from '../timeline/notes';
import { planned } from './planned.part';

/**
 * The event type belongs to the event itself, the rest to its details; tell takes them apart.
 */
type About = Pick<CalendarEventDetails, 'name' | 'tenant_id'> & { event_type: CalendarEventType };

/** Those of one kind of records that have a date. */
const plannedOn = (kind: EntityKind, about: (id: number, call: Call) => About) =>
  planned(EntityType.Note, {
    rows: (call) => call.rowsBy(notes, 'entity_type', kind),
    when: ({ remind_date }) => remind_date,
    tell: ({ author_id, entity_id, text }, call) => {
      const { event_type, ...named } = about(entity_id, call);
      const author = call.store.find(userTable, author_id);
      // The id is that of the record the note is on, not of the note. An author who isn't found
      // leaves the field undefined.
      return { event_type, details: { id: entity_id, ...named, description: text, author: author && fullName(author) } };
    },
    // Notes answer to the assignee alone, so a filter by property or unit hides them.
    about: ({ assignee_id }) => ({ assignee_id }),
    // The note itself stays; without a date, when gives null and eventsOf passes over it.
    forget: ({ id }, { store }) => void store.change(notes, id, { remind_date: null }),
  });

/**
 * Needs an entry for each role a contact can have, since the plan below reads it by role.
 */
const contactTypes = {
  [UserClientRole.Tenant]: CalendarEventType.NoteTenant,
  [UserClientRole.Owner]: CalendarEventType.NoteOwner,
  [UserClientRole.Professional]: CalendarEventType.NoteProfessional,
  [UserClientRole.Client]: CalendarEventType.NoteClient,
};

export const plannedContactNotes = plannedOn(EntityKind.Contact, (id, { store }) => {
  const contact = store.find(clients, id)!;
  return { event_type: contactTypes[contact.role], name: nameOf(contact) };
});

export const plannedLeaseNotes = plannedOn(EntityKind.Lease, (id, { store }) => {
  const lease = store.find(leases, id)!;
  // A lease may have several tenants; the event carries the first, or undefined if there is none.
  return { event_type: CalendarEventType.NoteLease, name: lease.name, tenant_id: tenantsOf(lease, store)[0] };
});

export const plannedListingNotes = plannedOn(EntityKind.Listing, (id, { store }) => ({
  event_type: CalendarEventType.NoteListing,
  name: homeOf(store.find(listings, id)!, store),
}));

export const plannedApplicationNotes = plannedOn(EntityKind.Application, (id, call) => {
  const { first, last } = profileOf(call.store.find(applications, id)!, call).name;
  // Dropping the empty parts first keeps a lone first or last name free of a stray space.
  return { event_type: CalendarEventType.NoteApplication, name: [first, last].filter(Boolean).join(' ') };
});
