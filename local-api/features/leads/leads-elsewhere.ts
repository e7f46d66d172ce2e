/*
 * Connects leads with the features around them: timeline, notes, calendar, search, counters,
 * export and the accounts that get told of changes. Much of it is declared once, by handing the
 * lead tables and a few small functions to shared helpers. What runs on changes is the chain given
 * to `beforeLanding`, which reads the changed rows from `work` and writes further changes into the
 * same `work`. Its order matters, because a later step picks up leads touched by an earlier one.
 */
import { CounterType } from '@app/core/counters/counter-type';
import { EntityKind } from '@app/core/model/entity-kind';
import { EntityType } from '@app/core/model/entity-type';
import { CalendarEventType } from '@app/features/calendar/events/api/calendar-event';
import { LeadEvent } from '@app/features/leads/api/lead-event';
import { leadCategoryI18n, leadName, leadSourceI18n, leadStatusI18n, leadTypeI18n } from '@app/features/leads/api/lead-labels';
import { GlobalSearchType } from '@app/shell/search/global-search';
import { beforeLanding, counters, goesWith } from '../../core/feature';
import { tellAccounts } from '../../core/tell-accounts';
import { clockIn } from '../../core/time';
import { fullName, userTable } from '../../core/user';
import type { Work } from '../../core/work';
import { planned } from '../calendar/planned.part';
import { listExport } from '../exports/list-export.part';
import { listings } from '../listings/listings';
import { homeOf } from '../properties/properties';
import { searched } from '../search/searched.part';
import { type HistoryRow, history } from '../timeline/history';
import { notes } from '../timeline/notes';
import { timeline } from '../timeline/timeline.part';
import { followApplicants } from './applicants';
import { joinLeadThread } from './conversation';
import { leadCalls, leadMeetings, leads } from './leads';

const entity_type = EntityKind.Lead;

export const leadTimeline = timeline(entity_type, leads, {
  // An entry gets a key only for the row it points to and the caller may see. Spreading
  // `undefined` adds nothing, so an entry about a note has neither key.
  more: ({ lead_call_id, lead_meeting_id }: HistoryRow, call) => {
    const logged = call.seen(leadCalls, lead_call_id);
    const meeting = call.seen(leadMeetings, lead_meeting_id);
    return {
      ...(logged && { lead_call: call.record(leadCalls, logged, ['files']) }),
      ...(meeting && { lead_meeting: call.record(leadMeetings, meeting, ['files']) }),
    };
  },
});
/**
 * Notes and history hold rows of several kinds, so `entity_id` identifies a lead only together
 * with the fixed `entity_type`.
 */
export const notesOfLead = goesWith(leads, notes, 'entity_id', { entity_type });
export const historyOfLead = goesWith(leads, history, 'entity_id', { entity_type });
export const historyOfCall = goesWith(leadCalls, history, 'lead_call_id');
export const historyOfMeeting = goesWith(leadMeetings, history, 'lead_meeting_id');

/** The tasks of leads. */
export const plannedLeadNotes = planned(EntityType.Note, {
  rows: (call) => call.rowsBy(notes, 'entity_type', entity_type),
  when: ({ remind_date }) => remind_date,
  tell: (note, { store }) => {
    // The assertion rests on `notesOfLead`: a note goes when its lead does. A note left behind
    // would fail at `lead.id`.
    const lead = store.find(leads, note.entity_id)!;
    const author = store.find(userTable, note.author_id);
    const details = { id: lead.id, name: leadName(lead), description: note.text, author: author && fullName(author) };
    return { event_type: CalendarEventType.NoteLead, details };
  },
  about: ({ assignee_id }) => ({ assignee_id }),
  // Forgetting a task clears its date and keeps the note, which therefore stays in the lead's
  // timeline.
  forget: ({ id }, { store }) => void store.change(notes, id, { remind_date: null }),
});

export const leadSearch = searched(leads, GlobalSearchType.Leads, (lead) => ({
  system_type: 'lead',
  title: leadName(lead),
  description: [leadStatusI18n[lead.status], lead.email, lead.phone && `+${lead.phone}`].filter(Boolean).join(', '),
  phone: lead.phone,
}));

export const leadCounters = counters([leads], {
  [CounterType.Leads]: (call) => call.rowsBy(leads, 'accountId', call.me.accountId).length,
  [CounterType.LeadsUnread]: (call) => call.rowsBy(leads, 'accountId', call.me.accountId).filter(({ is_read }) => !is_read).length,
});

export const leadExport = listExport('leads_csv', 'leads', leads, {
  Name: (lead) => leadName(lead),
  Email: ({ email }) => email,
  Phone: ({ phone }) => phone,
  Status: ({ status }) => leadStatusI18n[status],
  Type: ({ type }) => leadTypeI18n[type],
  Category: ({ category }) => leadCategoryI18n[category],
  Source: ({ source }) => leadSourceI18n[source],
  // Listings that are gone or hidden from the caller drop out through the empty array, and a lead
  // without a list gives an empty cell.
  Listings: ({ listing_ids }, call) =>
    (listing_ids ?? [])
      .flatMap((id) => call.seen(listings, id) ?? [])
      .map((listing) => homeOf(listing, call.store))
      .join(', '),
  'Last action': ({ last_action_at }, { zone }) => clockIn(zone, last_action_at),
  Added: ({ created_at }, { zone }) => clockIn(zone, created_at),
});

/** A note is an action too. */
function moveUp(work: Work): void {
  for (const { id, created_at, entity_id, entity_type: kind } of work.changed(history)) {
    const lead = kind === entity_type ? work.store.find(leads, entity_id) : undefined;
    // An entry dated earlier than the last action changes nothing: with a last action at 10:00, a
    // new entry of 09:00 is passed over and one of 11:00 moves it. Entries that existed before
    // this work are left out by the check on `former`.
    const isLater = !!lead && created_at > lead.last_action_at;
    if (isLater && !work.former(history, id)) work.store.change(leads, lead.id, { last_action_at: created_at });
  }
}

/** One after the other, since each adds to what the next one looks at. */
export const keptUpToDate = beforeLanding((work) => {
  followApplicants(work);
  moveUp(work);
  for (const { id } of work.changed(leads)) {
    const lead = work.store.find(leads, id);
    if (lead) joinLeadThread(work, lead);
  }
  // The changed leads are read again here, after the steps above, so leads that those steps
  // touched count too. The set tells an account once, however many of its leads changed.
  tellAccounts(work, new Set(work.changed(leads).map(({ accountId }) => accountId)), 'leads', LeadEvent.Changed);
});
