/*
 * Tests which offers an entry shows and how the list of entries behaves for a record's notes. The
 * offers are checked by calling `shownBids` directly, from a table of cases. The other tests open
 * the entries component through `open`, with canned answers, and then look at both the drawn text
 * and the requests that were sent.
 */
import { EntityKind } from '@app/core/model/entity-kind';
import { UserRole } from '@app/core/user/user-role';
import { DatePickerHarness } from '@app/ui/forms/dates/testing/date-picker.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { TimelineAction, TimelineTab } from './api/timeline';
import { type TimelineApiConfig } from './api/timeline-api-config';
import { shownBids } from './modal/shown-bids';
import { TimelineEntriesComponent } from './modal/timeline-entries.component';

const bid = (id: number) => ({ id, amount: 10, currency: 'USD' });

// The ids are compared in order, so the approved offer 9 has to lead although it isn't part of
// `bids`. An entry without any offers has to give an empty array rather than fail.
it.each([
  ['the approved one first', { action: TimelineAction.Changed, approved_bid: bid(9), bids: [bid(1), bid(2), bid(3)] }, [9, 1, 2, 3]],
  ['only the approved one, once declined', { action: TimelineAction.WorkorderApprovalDeclined, approved_bid: bid(9), bids: [bid(1)] }, [9]],
  ['none', { action: TimelineAction.Changed }, []],
])('shows of the offers for a repair %s', (_what, entry, ids) => {
  expect(shownBids(entry).map(({ id }) => id)).toEqual(ids);
});

const pagination = { current_page: 1, per_page: 12, count: 1, total: 1, total_pages: 1 };
const note = { id: 5, text: 'Call him', remind_date: null, assignee: null, files: [] };
/**
 * `action_text` mixes real markup with escaped brackets: the tags and their `onclick` must not
 * show up, while `&#60;Ann&#62;` has to be read as the plain text `<Ann>`.
 */
const entry = {
  id: 8,
  action: TimelineAction.CreatedNote,
  action_text: '<b onclick="x">&#60;Ann&#62;</b> wrote a note',
  created_at: '2026-01-01 10:00:00',
  message_data: {},
  note,
};

/**
 * `answers` is spread last, so a test can add a request or replace the default list.
 */
const open = (answers = {}) =>
  openScreen(TimelineEntriesComponent, {
    user: { role: UserRole.Landlord, time_zone: 'Asia/Tokyo' },
    answers: { 'GET /timeline': { list: [entry], pagination }, ...answers },
    inputs: {
      subject: { id: 7, type: EntityKind.Contact },
      tab: TimelineTab.Notes,
      config: {} as TimelineApiConfig,
      right: { section: 'contacts', action: 'edit' },
    },
  });

it('asks for one tab of a record, and deletes a note once the user is sure', async () => {
  const screen = await open({ 'DELETE /notes/5': {} });
  // Numbers and enum members are expected as strings, since they travel in the query.
  expect(screen.sent('GET /timeline')).toEqual([{ entity_id: '7', entity_type: '2', filter: 'notes', page: '1', take: '12' }]);
  expect(await screen.texts('[data-test^=timeline-data], [data-test=note-text]')).toEqual(['<Ann> wrote a note', 'Call him']);
  // 10:00 is taken as UTC and shown in the user's zone: Tokyo is nine hours ahead, which gives
  // 7:00 PM.
  expect(await screen.texts('time')).toEqual(['Jan 01, 2026 7:00 PM']);
  await screen.click('Delete note');
  expect(screen.sent('DELETE /notes/5')).toEqual([]);
  await screen.click("Yes, I'm sure");
  expect(screen.sent('DELETE /notes/5')).toHaveLength(1);
  // The second request is the list being loaded again after the deletion.
  expect(screen.sent('GET /timeline')).toHaveLength(2);
});

it('sends an edited note with its day as the calendar has it', async () => {
  const screen = await open({ 'PUT /notes/5': { id: 5, text: 'Call him' } });
  await screen.click('Edit note');
  await (await screen.get(DatePickerHarness)).setDate('01/20/2026');
  await screen.click('Save');
  // Just the changed field is sent, not the text. The day must stay the 20th as picked, with no
  // shift from the Tokyo zone.
  expect(screen.sent('PUT /notes/5')).toEqual([{ remind_date: '2026-01-20' }]);
});
