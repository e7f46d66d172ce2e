/*
 * Tests conversations from the landlord's side through the API: channels, filters, unread counts,
 * rights, mentions, leads and forwarding. A test signs in seeded people, lets one of them act and
 * checks the answer or what another then sees, so fixed ids such as thread 1 or message 4 depend
 * on the seeds. The titles of the tests read on from the subject, messages of landlords.
 */
import { MessengerEvent } from '@app/features/messenger/api/message';
import { follow } from '../../testing/listen';
import { type TestClient, testApi } from '../../testing/test-api';

const client = await testApi([
  'messenger',
  'contacts',
  'properties',
  'leases',
  'files',
  'counters',
  'realtime',
  'team',
  'maintenance',
  'leads',
  'applications',
  'listings',
  'timeline',
]);
const THREADS = '/messenger/threads';
/**
 * The default user_id is for tests that don't look at the sender; whatever is in more replaces it,
 * because it is spread last.
 */
const message = (body: string, more: object = {}) => ({ body, files: [], user_id: 1, ...more });
const listed = async (who: TestClient, query: string) => (await who.get(`${THREADS}?${query}`)).body.data;
/**
 * Looks at the first thread only, so the query has to narrow the list to the one that is meant. An
 * empty list makes it throw.
 */
const unread = async (who: TestClient, query: string) => (await listed(who, query))[0].meta.unread_messages_count;

it('stand in the channel of what their people are to the landlord', async () => {
  const pm = await client().signIn('pm');
  const names = async (query: string) => (await listed(pm, query)).map((thread: { client: { name: string } }) => thread.client?.name);
  // The seeds hold forty former tenants, so the page is made large enough to show the two names
  // wherever they stand.
  expect(await names('channel=tenant&take=60')).toEqual(expect.arrayContaining(['Ethan Brooks', 'Bruno Castell']));
  expect(await names('channel=archive_client')).toEqual(['Ada Whitlock']);
  // The name would match, but the thread is archived and must not turn up in the tenant channel.
  expect(await names('channel=tenant&q=whitlock')).toEqual([]);
  const [{ id }] = await listed(pm, 'channel=archive_client');
  // An archived conversation can be read but takes no new message.
  expect((await pm.post(`${THREADS}/${id}/messages`, message('Hello'))).status).toBe(403);
  expect((await pm.get('/messenger/channels')).body).toMatchObject({ admins: true, tenant: true, owner: true, archive_client: true });
});

// 761 and 9251 are the contact and the account of the same seeded tenant, the second in the list
// of names: 760 + 1 and 9250 + 1. Either number has to lead to the one thread.
it.each([
  ['a contact', 'tenant', 761],
  ['the account behind it', 'tenant', 9251],
  ['a request', 'maintenance_requests', 1201],
])('are found by %s', async (_what, channel, clientId) => {
  const pm = await client().signIn('pm');
  expect(await listed(pm, `channel=${channel}&clientId=${clientId}`)).toHaveLength(1);
});

it('are read and marked by one member for the whole account, but not among colleagues', async () => {
  const [pm, office, tenant] = [await client().signIn('pm'), await client().signIn('office'), await client().signIn('tenant')];
  await tenant.post(`${THREADS}/1/messages`, message('Hello'));
  const talk = 'channel=tenant&includeIds[]=1';
  // Both members see the same count, as they share the account's mark in talks with contacts.
  expect([await unread(pm, talk), await unread(office, talk)]).toEqual([1, 1]);
  // The office reads and the count of the other member drops to 0; further down it works the other
  // way round, when one marks the message as unread for both.
  await office.post(`${THREADS}/1/read`);
  expect(await unread(pm, talk)).toBe(0);
  const [last] = (await pm.get(`${THREADS}/1/messages`)).body.data.slice(-1);
  await pm.post(`/messenger/messages/${last.id}/unread`);
  expect(await unread(office, talk)).toBe(1);

  const team = (await listed(pm, 'channel=admins')).find(({ type }: { type: string }) => type === 'team');
  await pm.post(`${THREADS}/${team.id}/messages`, message('Who has the keys?'));
  const ofTeam = `channel=admins&includeIds[]=${team.id}`;
  // Taken after the message was sent, so that only the reading by the other member could still
  // change it. Among colleagues it must not.
  const before = await unread(office, ofTeam);
  await pm.post(`${THREADS}/${team.id}/read`);
  expect([await unread(pm, ofTeam), await unread(office, ofTeam)]).toEqual([0, before]);
});

it('are written for the account, or for oneself, as the rights say', async () => {
  const [office, assistant] = [await client().signIn('office'), await client().signIn('assistant')];
  const senderOf = async (user_id: number) =>
    (await office.post(`${THREADS}/1/messages`, message('Hello', { user_id }))).body.sender.owner.id;
  // The office may write for the account, 2, or for itself, 9240. An id that is neither, here the
  // tenant's 4, falls back to the member's own.
  expect([await senderOf(2), await senderOf(9240), await senderOf(4)]).toEqual([2, 9240, 9240]);
  // Without the right to messages the thread is answered as if it didn't exist, with 404 and not
  // 403.
  expect((await assistant.post(`${THREADS}/1/messages`, message('Hello'))).status).toBe(404);
});

it('tell a member without the right to messages of colleagues alone', async () => {
  const [assistant, tenant, pm] = [await client().signIn('assistant'), await client().signIn('tenant'), await client().signIn('pm')];
  expect(await listed(assistant, 'channel=tenant')).toEqual([]);
  const [team] = await listed(assistant, 'channel=admins');
  // Listening has to begin before anything is sent, or the events would be missed.
  const { arrived } = await follow(assistant, 'private-user.11');
  // The secret goes out before the message to the team. Once the later one has arrived, the
  // absence of the earlier one proves something; in the other order the test could end too soon.
  await tenant.post(`${THREADS}/1/messages`, message('My secret'));
  await pm.post(`${THREADS}/${team.id}/messages`, message('To the team'));
  await vi.waitFor(() => expect(arrived.map(({ event }) => event)).toContain(MessengerEvent.MessageCreated));
  expect(JSON.stringify(arrived)).not.toContain('My secret');
});

it('mark people and properties where several talk, and write to whoever is mentioned', async () => {
  const pm = await client().signIn('pm');
  const talk = `${THREADS}/10/messages`;
  // The same person is mentioned twice, which gives two marks in the text but one e-mail. Of the
  // three hash signs only the first names a property: the second belongs to a character entity,
  // and the third matches nothing.
  const typed = '@Ethan_Brooks, and @Ethan_Brooks again: #Harbor_Tower &#39; #Nowhere';
  const { body } = await pm.post(talk, message(typed, { notifyUserIds: [4] }));
  expect(body.body.match(/class="mention"/g)).toHaveLength(2);
  expect(body.body.match(/data-property/g)).toHaveLength(1);
  const mails = (await pm.get('/dev/mail')).body.filter(({ subject }: { subject: string }) => subject.includes('mentioned'));
  expect(mails).toEqual([expect.objectContaining({ to: 'tenant@demo.test' })]);
  // Somebody who can't be notified in this conversation is refused, and not silently skipped.
  expect((await pm.post(talk, message('Hi', { notifyUserIds: [5] }))).status).toBe(422);
});

it('reach a lead who has only an email address, and come back', async () => {
  const pm = await client().signIn('pm');
  const found = await listed(pm, 'channel=leads&take=50');
  // A single participant means that the landlord is alone in the thread, so the lead has no
  // account. The address is asked for as well, because another seeded lead can be reached by phone
  // only.
  const lead = found.find(
    ({ participants, lead }: { participants: unknown[]; lead: { email?: string } }) => participants.length === 1 && lead.email,
  );
  await pm.post(`${THREADS}/${lead.id}/messages`, message('The flat is still free'));
  const [mail] = (await pm.get('/dev/mail')).body;
  const subject = expect.stringMatching(/^Marcus Reed has written to you about .+/);
  const link = expect.stringContaining('/rentals/');
  expect(mail).toMatchObject({ to: lead.lead.email, subject, text: 'The flat is still free', link });
  // Answers through the development route, which stands in for the lead's reply by e-mail.
  await pm.post(`/dev/messages/${lead.id}/lead`, { text: 'I take it' });
  const [answer] = (await pm.get(`${THREADS}/${lead.id}/messages`)).body.data.slice(-1);
  expect([answer.sender_name, answer.body]).toEqual([lead.lead.name, 'I take it']);
  // The landlord's own message doesn't count as unread, only the answer does.
  expect(await unread(pm, `channel=leads&includeIds[]=${lead.id}`)).toBe(1);

  // Message 4 has a file, which must go along with the e-mail as an attachment.
  await pm.post(`${THREADS}/${lead.id}/messages`, message('', { forwarded_id: 4 }));
  expect((await pm.get('/dev/mail')).body[0].attachments).toHaveLength(1);
  // Once the lead is deleted nobody is left to write to, and the thread is closed for new
  // messages.
  await pm.delete(`/leads/${lead.lead.id}`);
  expect((await pm.post(`${THREADS}/${lead.id}/messages`, message('Hello?'))).status).toBe(403);
});

it('reach a lead in the conversation itself once their account is known', async () => {
  const [pm, renter] = [await client('t1').signIn('pm'), await client('t1').signIn('renter')];
  const person = { name: 'Jonah', email: 'renter@demo.test', phone: null, type: 'hot', category: 'tenant' };
  const lead = (await pm.post('/leads', person)).body.id;
  const { id } = (await pm.post(`/leads/${lead}/thread`)).body;
  // Sent while the lead has no known account, so it goes by e-mail. It must stay out of what the
  // renter sees later, as the last check shows.
  await pm.post(`${THREADS}/${id}/messages`, message('By e-mail'));
  await pm.post(`/leads/${lead}/invite`, { email: person.email, listing_id: 12 });
  const [invitation] = (await renter.get('/tenant/applications/invitations')).body.data;
  // Accepting the invitation ties the account to the lead; from here on messages arrive in the
  // conversation itself.
  await renter.put(`/tenant/applications/invitations/${invitation.id}/accept`);
  await pm.post(`${THREADS}/${id}/messages`, message('And here'));
  expect(await unread(renter, `channel=client&includeIds[]=${id}`)).toBe(1);
  const { data } = (await renter.get(`${THREADS}/${id}/messages`)).body;
  expect(data.map(({ body }: { body: string }) => body)).toEqual(['And here']);
});

it('are forwarded with their files', async () => {
  const pm = await client().signIn('pm');
  // The large page makes sure that message 4 is on it.
  const { files } = (await pm.get(`${THREADS}/1/messages?take=80`)).body.data.find(({ id }: { id: number }) => id === 4);
  const { body } = await pm.post(`${THREADS}/10/messages`, message('', { forwarded_id: 4 }));
  expect([body.body, body.files[0].name]).toEqual(['The new key is in the envelope at your door.', files[0].name]);
  // The file is copied under an id of its own, so the two messages don't share one.
  expect(body.files[0].id).not.toBe(files[0].id);
  const pro = await client().signIn('pro');
  const [own] = await listed(pro, 'channel=client');
  // The service pro may write in this thread but can't see message 4, so forwarding can't be used
  // to get at it.
  expect((await pro.post(`${THREADS}/${own.id}/messages`, message('', { forwarded_id: 4 }))).status).toBe(404);
});

it('stay where several people talk, and can be narrowed by home and work', async () => {
  const pm = await client().signIn('pm');
  const requests = await listed(pm, 'channel=maintenance_requests&take=90');
  const [{ id, maintenance_request: request }] = requests;
  expect((await pm.delete(`${THREADS}/${id}`)).status).toBe(403);

  const narrowed = await listed(pm, `channel=maintenance_requests&take=90&property_id=${request.property.id}`);
  // Fewer threads than before show that the filter does something, and the single name that it
  // kept the right home.
  expect(narrowed.length).toBeLessThan(requests.length);
  expect(new Set(narrowed.map((thread: (typeof requests)[0]) => thread.maintenance_request.property.name))).toEqual(
    new Set([request.property.name]),
  );
  // The same id is asked for under two types. It finds work under UserClient and none under User,
  // so the type has to be compared too.
  const doneBy = (type: string) => listed(pm, `channel=maintenance_requests&assignee[type]=${type}&assignee[item][id]=205`);
  expect([(await doneBy('UserClient')).length > 0, await doneBy('User')]).toEqual([true, []]);
});
