/*
 * Tests leads from the outside, through requests made by signed-in users, and checks answers
 * rather than stored rows. One test API is started for the whole file, and each test signs in
 * under a label of its own. Where a test depends on counts, it measures them first or removes what
 * is there, because the demo data already holds leads. Requests within a test build on each other,
 * so their order matters.
 */
import type { LeadRecord } from '@app/features/leads/api/lead';
import type { TimelineEntry } from '@app/features/calendar/timeline/api/timeline';
import { type TestClient, testApi } from '../../testing/test-api';

/**
 * Leads reach into many other features, such as applications, listings, the calendar and the
 * timeline, so those parts are named here as well.
 */
const client = await testApi([
  ...['applications', 'calendar', 'contacts', 'counters', 'exports', 'files', 'leads', 'leases', 'listings', 'messenger'],
  ...['properties', 'renter-profiles', 'screenings', 'tasks', 'team', 'timeline'],
]);

const LEAD = 8;
const entries = async (by: TestClient, id: number, tab = 'all'): Promise<TimelineEntry[]> =>
  (await by.get(`/timeline?entity_id=${id}&entity_type=${LEAD}&filter=${tab}&take=50`)).body.list;
const unread = async (by: TestClient): Promise<number> => (await by.get('/counters?selected=module_leads_unread')).body.module_leads_unread;

const form = { name: 'Ada Wolf', email: 'Ada@mail.test', phone: '12125550199', type: 'hot', category: 'tenant' };

// The last column names the fields that must be reported, and an empty list means the lead is
// taken. Either address or phone is enough; if both are missing, the error is put on `phone`
// alone. A name of one space counts as none.
it.each([
  ['name, address and phone', {}, []],
  ['no phone', { phone: '' }, []],
  ['no address', { email: null }, []],
  ['no way to reach them', { email: null, phone: '' }, ['phone']],
  ['no name', { name: ' ' }, ['name']],
  ['a phone that is none', { phone: '12' }, ['phone']],
])('takes or refuses a lead with %s', async (_what, changes, errors) => {
  const pm = await client('t1').signIn('pm');
  const { status, body } = await pm.post('/leads', { ...form, ...changes });
  expect([status, Object.keys(body.errors ?? {})]).toEqual([errors.length ? 422 : 200, errors]);
});

it('knows whoever calls again', async () => {
  const pm = await client('t6').signIn('pm');
  const { id } = (await pm.post('/leads', form)).body;
  // The phone is the same and the name differs just in case and spacing, so this is the same
  // person. What is already known stays: neither the missing address nor `cold` replaces anything.
  const again = (await pm.post('/leads', { ...form, name: 'ada  wolf', email: null, type: 'cold' })).body;
  expect(again).toMatchObject({ id, name: 'Ada Wolf', email: 'ada@mail.test', type: 'hot' });
  // Calling again makes no second lead but does leave a second entry.
  expect((await entries(pm, id)).map(({ action }) => action)).toEqual(['created', 'created']);
  // The same phone with another name and address is somebody else, such as a person sharing the
  // home.
  const roommate = (await pm.post('/leads', { ...form, name: 'Zoë Lang', email: 'zoe@mail.test' })).body;
  expect([roommate.id === id, roommate.name, roommate.email]).toEqual([false, 'Zoë Lang', 'zoe@mail.test']);
});

it('keeps the homes that somebody has asked about', async () => {
  const pm = await client('t7').signIn('pm');
  const { list: homes } = (await pm.get('/landlord/listings/filter?with_unlisted=1&take=3')).body;
  const [one, other] = homes.map(({ key }: { key: number }) => Number(key));
  const lead = (await pm.post('/leads', { ...form, listing_ids: [one] })).body;
  expect(lead.homes).toEqual([{ id: one, name: homes[0].value }]);
  // Posting again adds the new home to those already kept.
  const again = (await pm.post('/leads', { ...form, listing_ids: [other] })).body;
  expect([again.id, again.homes.map(({ id }: { id: number }) => id)]).toEqual([lead.id, [one, other]]);
  // A patch, in contrast, replaces the list, so one home is left.
  expect((await pm.patch(`/leads/${lead.id}`, { listing_ids: [other] })).body.homes).toHaveLength(1);
  // A listing that the account cannot use is refused with an error, not silently left out.
  expect((await pm.post('/leads', { ...form, listing_ids: [1] })).status).toBe(422);
});

it('changes what was sent alone, and is found by what it shows', async () => {
  const pm = await client('t2').signIn('pm');
  const { id } = (await pm.post('/leads', form)).body;
  await pm.patch(`/leads/${id}`, { status: 'working' });
  await pm.patch(`/leads/${id}`, { name: 'Ada Lang' });
  // Clearing both ways to reach the lead is refused as a whole, and the address is still there in
  // the search below.
  expect((await pm.patch(`/leads/${id}`, { email: '', phone: '' })).status).toBe(422);
  const { data } = (await pm.get('/leads?filter[search]=ada%20lang&filter[statuses][]=working')).body;
  // The status from the first patch has survived the second, which sent a name alone. Ids are
  // strings in this list, though the answer to a post has a number.
  expect(data).toMatchObject([{ id: String(id), attributes: { name: 'Ada Lang', status: 'working', email: 'ada@mail.test' } }]);
  const landlord = await client('t2').signIn('landlord');
  // To another account the lead looks as if it did not exist, for reading and changing alike.
  expect([(await landlord.get(`/leads/${id}`)).status, (await landlord.patch(`/leads/${id}`, { name: 'Me' })).status]).toEqual([404, 404]);
});

it('remembers each applicant once, unread until somebody looks', async () => {
  const [pm, tenant] = [await client('t3').signIn('pm'), await client('t3').signIn('tenant')];
  const ofEthan = async () => (await pm.get('/leads?filter[search]=tenant@demo.test')).body.data;
  const submit = async (id: number) => {
    const attributes = { preferred_move_in_date: '2030-05-01' };
    await tenant.patch(`/applications/${id}`, { data: { type: 'application', id, attributes } });
    expect((await tenant.put(`/applications/${id}/submission`)).status).toBe(200);
  };
  // Clears away leads that the demo data may hold for this tenant, so that the test starts with an
  // unknown applicant. The unread count must be taken after this.
  for (const { id } of await ofEthan()) await pm.delete(`/leads/${id}`);
  const before = await unread(pm);

  await pm.patch('/listings/12', { data: { type: 'listings', id: '12', attributes: { screening_required: false } } });
  const first = (await tenant.post('/applications/apply', { listing_id: 12 })).body.application_id;
  // An application that has been started but not submitted makes no lead yet.
  expect(await ofEthan()).toEqual([]);
  // Whose name and phone anybody could give to an account.
  await pm.post('/leads', { ...form, name: 'Ethan Brooks', phone: '12125550104' });
  await submit(first);
  const [{ id, attributes }] = await ofEthan();
  // The lead made by hand shares name and phone with the applicant but not the address, and it
  // must not be taken for the applicant. The count rises by one and not by two, so a lead typed in
  // by the manager does not count as unread.
  expect([attributes.source, attributes.name, await unread(pm)]).toEqual(['rental_application', 'Ethan Brooks', before + 1]);
  const told = (await pm.get(`/leads/${id}`)).body;
  expect([told.listings.map((each: { id: number }) => each.id), told.applications.length > 0]).toEqual([[12], true]);
  // Opening the single lead is what marks it as read; finding it in the list above did not.
  expect(await unread(pm)).toBe(before);

  const invite = (listing_id: number) => pm.post(`/leads/${id}/invite`, { email: 'tenant@demo.test', listing_id });
  const answers = [await invite(16), await invite(16), await invite(13), await invite(1)];
  // The first invitation to a home works and a second one to the same home is refused.
  expect(answers.map(({ status }) => status)).toEqual([200, 422, 422, 404]);
  const { data: invitations } = (await tenant.get('/tenant/applications/invitations?take=100')).body;
  const { application_id } = (await tenant.put(`/tenant/applications/invitations/${invitations[0].id}/accept`)).body;
  await submit(application_id);
  // The second application belongs to the lead that is already there and makes it unread again.
  expect([(await ofEthan()).length, await unread(pm)]).toEqual([1, before + 1]);
  // Read from the newest down: the first application is at the end, followed upwards by its
  // screening, the invitation and the second application.
  const actions = (await entries(pm, id)).map(({ action }) => action);
  // The second home was listed with a report, which is asked for already.
  expect(actions).toEqual(['applied', 'invited_to_apply', 'can_be_screened', 'applied']);
});

it('keeps calls, meetings and tasks in one timeline, and takes them along', async () => {
  const pm = await client('t4').signIn('pm');
  const { id } = (await pm.post('/leads', form)).body;
  // The time is sent without a zone and read as local time. Five hours are added on the way to
  // UTC, so 09:30 comes back as 14:30 below.
  const call = { lead_id: id, result: 'connected', details: '', call_at: '12/24/2026 09:30', files: [] };
  const logged = (await pm.post('/leads/calls', call)).body;
  await pm.post('/leads/meetings', { lead_id: id, meet_at: '12/28/2026 15:00' });
  await pm.post('/notes', { entity_id: id, entity_type: LEAD, text: 'Send the plan', remind_date: '12/30/2030', files: [] });
  // Both missing fields are reported at once, not just the first.
  expect((await pm.post('/leads/calls', { ...call, result: null, call_at: null })).body.errors).toEqual({
    result: expect.anything(),
    call_at: expect.anything(),
  });
  const { list } = (await pm.get('/calendar/events?start_date=2030-12-30&view=week&type=note_reminder')).body;
  expect(list).toMatchObject([{ event_type: 'lead', details: { id, name: 'Ada Wolf', description: 'Send the plan' } }]);
  // The note is the one task; the arrival, the call and the meeting are the three activities.
  expect([(await entries(pm, id, 'tasks')).length, (await entries(pm, id, 'activity')).length]).toEqual([1, 3]);
  expect((await entries(pm, id)).find(({ action }) => action === 'logged_call')).toMatchObject({
    lead_call: { id: logged.id, call_at: '2026-12-24T14:30:00.000Z' },
  });
  await pm.patch(`/leads/calls/${logged.id}`, { details: 'Will come' });
  await pm.delete(`/leads/calls/${logged.id}`);
  // There were four entries, and deleting the call has taken its own along.
  expect((await entries(pm, id)).length).toBe(3);
  await pm.delete(`/leads/${id}`);
  // The reminder leaves the calendar together with the lead, since the note behind it is deleted
  // too.
  expect((await pm.get('/calendar/events?start_date=2030-12-30&view=week&type=note_reminder')).body.list).toEqual([]);
});

it('shows a team member the leads of their own homes, and of none', async () => {
  const pm = await client('t5').signIn('pm');
  const all = async (by: TestClient): Promise<number> => (await by.get('/leads')).body.meta.pagination.total;
  const total = await all(pm);
  const assistant = await client('t5').signIn('assistant');
  // Equal totals mean that the assistant may see as many leads as the manager, yet adding one is
  // refused.
  expect([await all(assistant), (await assistant.post('/leads', form)).status]).toEqual([total, 403]);
  // The annotation ties the value to the type of the record, so renaming it there breaks
  // compilation here.
  const record: LeadRecord['type'] = (await assistant.get('/leads?take=1')).body.data[0].type;
  expect(record).toBe('lead');
});
