/*
 * Drives the routes for people added to an application through a test API and checks status, body,
 * mail and follow-up requests. The tests lean on seeded rows: application 5 takes additions, 3
 * refuses them, 6 receives the landlord's decisions, and 8 refuses somebody who came in through
 * invitation 10. The first two tests follow an added person as a plain occupant and as somebody
 * invited to apply. The others cover refusals, and what an accepted and an open invitation are
 * still worth once the application has ended.
 */
import type { TestClient } from '../../testing/test-api';
import { testApi } from '../../testing/test-api';

const client = await testApi([
  ...['applications', 'listings', 'screenings', 'properties', 'documents', 'files', 'payments', 'payment-provider'],
  ...['merchant-accounts', 'accounting', 'contacts', 'counters', 'messenger', 'maintenance', 'switches'],
]);

/** On a store of its own. */
let stores = 0;
/**
 * The host name picks the store, so the counter gives each call a new one: d1, then d2. Keep the
 * returned function when several users must see the same rows, as the last test does; calling
 * people() again would put them in separate stores.
 */
function people() {
  const host = `api.d${++stores}.keystead.localhost`;
  return (name: string) => client(host).signIn(name);
}

const root = (id: number) => ({ root: { data: { type: 'application', id: String(id) } } });
const add = (user: TestClient, attributes: object, rootId = 5) =>
  user.post('/applications/dependents', { data: { type: 'application', attributes, relationships: root(rootId) } });
const change = (user: TestClient, id: string, attributes: object) =>
  user.patch(`/applications/dependents/${id}`, { data: { type: 'application', id, attributes } });

const clara = { name: { first: 'Clara', last: 'Brooks' }, relation: 'Daughter' };

it('adds somebody who will live there, changes and deletes them', async () => {
  const ethan = await people()('tenant');
  const { data } = (await add(ethan, clara)).body;
  expect(data).toMatchObject({
    type: 'application',
    attributes: { root_id: 5, send_invitation: false, invitation: null, profile: clara.name && { name: clara.name } },
  });
  // Only the first name is sent, yet Brooks must survive, because names are merged part by part.
  // 29 February 2020 exists, so the date has to be taken.
  const changed = await change(ethan, data.id, { name: { first: 'Claire' }, birthday: '2020-02-29' });
  expect(changed.body.data.attributes.profile).toMatchObject({ name: { first: 'Claire', last: 'Brooks' }, birthday: '2020-02-29' });
  const { included } = (await ethan.get('/applications/5?include=applicants')).body;
  expect(included.map(({ id }: { id: string }) => id)).toContain(data.id);
  expect((await ethan.delete(`/applications/dependents/${data.id}`)).status).toBe(200);
  expect((await change(ethan, data.id, clara)).status).toBe(404);
});

it('sends an invitation to whoever applies as well, and leaves them the rest', async () => {
  const ethan = await people()('tenant');
  const { data } = (await add(ethan, clara)).body;
  // Clara was added without an address, which becomes required only with an invitation. The
  // refused request must leave her an ordinary occupant, or the next change would be answered with
  // 403.
  expect((await change(ethan, data.id, { send_invitation: true })).body.errors).toEqual({ email: ['Required field'] });
  const invited = await change(ethan, data.id, { send_invitation: true, email: 'clara@mail.test' });
  expect(invited.body.data.attributes).toMatchObject({ send_invitation: true, invitation: { rules: { cancel: { allowed: true } } } });
  const mail = (await ethan.get('/dev/mail')).body;
  expect(JSON.stringify(mail)).toContain('clara@mail.test');
  expect(JSON.stringify(mail)).toContain('application_invitation=');
  expect((await change(ethan, data.id, { send_invitation: false })).status).toBe(403);
  expect((await ethan.delete(`/applications/dependents/${data.id}`)).status).toBe(403);
});

it.each<[string, user: string, rootId: number, object, status: number, refused: string[]]>([
  ['without a name', 'tenant', 5, { relation: 'Son' }, 422, ['name.first', 'name.last']],
  ['without what the landlord asks for', 'tenant', 5, { name: clara.name }, 422, ['relation']],
  ['with an invitation to oneself', 'tenant', 5, { ...clara, send_invitation: true, email: 'Tenant@demo.test' }, 422, ['email']],
  ['to what a bureau looks at', 'tenant', 3, clara, 403, []],
  ['to somebody else’s application', 'roommate', 5, clara, 404, []],
])('adds nobody %s', async (_how, user, rootId, attributes, status, refused) => {
  const answer = await add(await people()(user), attributes, rootId);
  expect([answer.status, Object.keys(answer.body.errors ?? {})]).toEqual([status, refused]);
});

it('lets those who were added add nobody else', async () => {
  const naomi = await people()('roommate');
  await naomi.put('/tenant/applications/invitations/10/accept');
  expect((await add(naomi, clara, 8)).status).toBe(403);
});

const all = { action_type: 'only_this' };

it.each<[what: string, mayFollow: boolean, decisions: Record<string, object>]>([
  ['was declined, nobody can follow them', false, { decline: { decision: 'Too late' } }],
  ['was archived, nobody can follow them', false, { archive: {} }],
  ['has moved in, others can still follow', true, { approve: all, move_in: all, archive: {} }],
])('once somebody %s', async (_what, mayFollow, decisions) => {
  const as = people();
  const [ethan, naomi, pm] = await Promise.all([as('tenant'), as('roommate'), as('pm')]);
  const invitations = '/tenant/applications/invitations';
  // Both invitations go to the same address, but only the first is accepted before the landlord
  // decides. One run thus covers an application already begun and one still waiting.
  const invite = async () => (await add(ethan, { ...clara, send_invitation: true, email: 'roommate@demo.test' }, 6)).body.data;
  const [begun, waiting] = [await invite(), await invite()];
  await naomi.put(`${invitations}/${begun.attributes.invitation.id}/accept`);
  // Decisions are posted in the order of the keys, which matters in the last case: approve,
  // move_in, archive. The same archive without a move-in before it shuts the others out.
  for (const [decision, body] of Object.entries(decisions)) {
    expect((await pm.post(`/landlord/applications/6/${decision}`, body)).status).toBe(200);
  }
  const ended = (await naomi.get('/dev/mail')).body.filter(({ subject }: { subject: string }) => subject.includes('has ended'));
  // A decline sends exactly one such mail, although two invitations went to that address.
  expect(ended.map(({ to }: { to: string }) => to)).toEqual('decline' in decisions ? ['roommate@demo.test'] : []);
  expect((await naomi.put(`${invitations}/${waiting.attributes.invitation.id}/accept`)).status).toBe(mayFollow ? 200 : 404);
  const [rules] = (await naomi.get(`/applications/${begun.id}?include=rules`)).body.included;
  expect(rules.attributes.update.allowed).toBe(mayFollow);
  // Something is still missing there.
  const submit = () => naomi.put(`/applications/${begun.id}/submission`);
  // 422 means that the application is open and merely incomplete, 403 that it can't be submitted
  // at all. Deleting it has to work in both cases.
  expect((await submit()).status).toBe(mayFollow ? 422 : 403);
  expect((await naomi.delete(`/applications/${begun.id}`)).status).toBe(200);
});
