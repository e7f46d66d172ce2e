/*
 * Runs the timeline and note routes through a test client: each test signs somebody in, works on
 * records by request, then reads the timeline back and compares. A small route added for the tests
 * reads notes and history straight from the store, so that leftovers of a deleted record can be
 * seen. The tests that write something pass a name of their own to the client.
 */
import { EntityKind } from '@app/core/model/entity-kind';
import { TimelineAction, type TimelineEntry, TimelineTab } from '@app/features/calendar/timeline/api/timeline';
import { routes } from '../../core/feature';
import { dayIn, HOME_ZONE } from '../../core/time';
import { type TestClient, testApi } from '../../testing/test-api';
import { history } from './history';
import { notes } from './notes';

/** Nobody reads the history of what is deleted. */
const kept = routes((api) =>
  api.get('/kept/:id', ({ asked, store }) => {
    // One number can belong to records of different kinds, so the answer lists the kinds found
    // under it. Notes and their history rows both count, hence the repeats, which the test drops
    // with a Set.
    const id = Number(asked.params['id']);
    return { kinds: [...store.by(notes, 'entity_id', id), ...store.by(history, 'entity_id', id)].map(({ entity_type }) => entity_type) };
  }),
);
const client = await testApi(['timeline', 'contacts', 'files', 'leases', 'properties', 'team', 'tasks', 'counters'], [kept]);
const { Contact } = EntityKind;
const ETHAN = 101;

/**
 * The 50 has to cover the whole timeline of a contact, or the comparisons between tabs would miss
 * entries.
 */
const entries = async (by: TestClient, id: number, tab = TimelineTab.All): Promise<TimelineEntry[]> =>
  (await by.get(`/timeline?entity_id=${id}&entity_type=${Contact}&filter=${tab}&take=50`)).body.list;

it('tells the newest first, by tabs that share the entries', async () => {
  const landlord = await client().signIn('landlord');
  const all = await entries(landlord, ETHAN);
  // Only the times are compared, so entries of the same moment may stand in either order here.
  expect(all.map(({ created_at }) => created_at)).toEqual([...all.map(({ created_at }) => created_at)].sort().reverse());
  const tabs = [TimelineTab.Notes, TimelineTab.Tasks, TimelineTab.Files, TimelineTab.Activity];
  const shares = await Promise.all(tabs.map((tab) => entries(landlord, ETHAN, tab)));
  expect(shares.every(({ length }) => length)).toBe(true);
  // Holds because no entry of this contact stands in two tabs. A note with files would be counted
  // twice, under Files and under Notes or Tasks.
  expect(
    shares
      .flat()
      .map(({ id }) => id)
      .sort(),
  ).toEqual(all.map(({ id }) => id).sort());
  // Sends the kind by name, where the helper above sends its number, and leaves out the filter,
  // which then means the tab with everything.
  expect((await landlord.get(`/timeline?entity_id=${ETHAN}&entity_type=Contact&take=12&page=3`)).body.list).toHaveLength(6);
});

it('writes down what is done with a contact, and takes no markup from names', async () => {
  const landlord = await client('t1').signIn('landlord');
  const { id } = (await landlord.post('/landlord/tenants', { firstName: '<i>Ada', lastName: 'Wolf' })).body;
  const form = new FormData();
  form.append('file', new File(['Hello'], '<b>Hello & more.txt'));
  const file = (await landlord.post('/files?type=10', form)).body;
  const person = { firstName: 'Ada', lastName: 'Wolf', files: [file] };
  // Both requests carry the same file, yet the list below has a single UploadFile.
  await landlord.put(`/landlord/tenants/${id}`, person);
  await landlord.put(`/landlord/tenants/${id}`, person);
  await landlord.post(`/landlord/tenants/${id}/archive`);

  const told = await entries(landlord, id);
  const { Archived, Changed, Created, UploadFile } = TimelineAction;
  // Newest first, so the story reads from the right: Created stands last and the upload has index
  // 2.
  expect(told.map(({ action }) => action)).toEqual([Archived, Changed, UploadFile, Changed, Created]);
  expect(told[2]).toMatchObject({
    action_text: expect.stringContaining('&lt;b&gt;Hello &amp; more.txt'),
    message_data: { file: { id: file.id } },
  });
});

it('moves a note between tabs with its date, shows its files among the others, counts it on its day, and takes it out of the history', async () => {
  const landlord = await client('t2').signIn('landlord');
  const due = async () => (await landlord.get('/counters?selected=module_calendar')).body.module_calendar;
  // The calendar may already count other things today, so the test looks at the difference.
  const before = await due();
  const subject = { entity_id: ETHAN, entity_type: 'Contact' };
  const note = { text: 'Call him', files: [], remind_date: dayIn(HOME_ZONE, Date.now()), assignee_id: 3 };
  const { id } = (await landlord.post('/notes', { ...note, ...subject })).body;
  expect((await entries(landlord, ETHAN, TimelineTab.Tasks))[0]).toMatchObject({ note: { id, text: 'Call him', assignee: { id: 3 } } });
  expect(await due()).toBe(before + 1);

  const form = new FormData();
  form.append('file', new File(['Hello'], 'Hello.txt'));
  const file = (await landlord.post('/files?type=10', form)).body;
  // Without a date the note leaves Tasks for Notes, and its file puts the same entry under Files
  // as well.
  await landlord.put(`/notes/${id}`, { ...note, remind_date: null, files: [file] });
  expect((await entries(landlord, ETHAN, TimelineTab.Files))[0]?.note?.files).toMatchObject([{ name: 'Hello.txt' }]);
  expect((await entries(landlord, ETHAN, TimelineTab.Notes))[0]?.note?.id).toBe(id);
  expect(await due()).toBe(before);
  await landlord.delete(`/notes/${id}`);
  expect((await entries(landlord, ETHAN)).some((entry) => entry.note?.id === id)).toBe(false);
});

it('goes with its record, also when that goes with another one', async () => {
  const landlord = await client('t3').signIn('landlord');
  // 101 is also the number of the contact above. Removing the lease must therefore go by kind and
  // number together, or the contact would lose its note too.
  const [LEASE, PROPERTY] = [101, 1];
  const write = (entity_type: EntityKind) => landlord.post('/notes', { text: 'Hello', entity_id: LEASE, entity_type });
  const kinds = async () => new Set((await landlord.get(`/kept/${LEASE}`)).body.kinds);
  await write(EntityKind.Lease);
  await write(Contact);
  expect(await kinds()).toEqual(new Set([EntityKind.Lease, Contact]));
  await landlord.delete(`/property/${PROPERTY}`);
  expect(await kinds()).toEqual(new Set([Contact]));
});

// Each row spoils one thing about a note that would otherwise be accepted. Demo is a known kind,
// so it passes the field check and fails later with 501, while 99 already fails as a field with
// 422.
it.each([
  ['a contact of somebody else', 'pm', { entity_id: ETHAN }, 404],
  ['a kind without a timeline', 'landlord', { entity_type: EntityKind.Demo }, 501],
  ['an unknown kind', 'landlord', { entity_type: 99 }, 422],
  ['no text', 'landlord', { text: ' ' }, 422],
  ['somebody who may only look', 'member', {}, 403],
  ['the tenant', 'tenant', {}, 403],
])('refuses a note on or by %s', async (_what, who, changes, status) => {
  const by = await client().signIn(who);
  const note = { text: 'Hello', entity_id: ETHAN, entity_type: Contact, ...changes };
  expect((await by.post('/notes', note)).status).toBe(status);
});

it('prints the whole history of a record, for whoever may see it', async () => {
  const [landlord, pm] = [await client().signIn('landlord'), await client().signIn('pm')];
  const path = `/timeline/print?entity_id=${ETHAN}&entity_type=${Contact}&filter=${TimelineTab.All}&file_url=1`;
  const { body } = await landlord.get(path);
  // The answer holds a full address, of which the test client needs the path and the query.
  const file = await landlord.get(new URL(body.file_url).pathname + new URL(body.file_url).search);
  expect([file.status, file.headers['content-type']]).toEqual([200, 'application/pdf']);
  expect((await pm.get(path)).status).toBe(404);
});
