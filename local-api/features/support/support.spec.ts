/*
 * Tries tickets from outside, through requests by tenants, staff and other roles, and checks
 * answers, feeds, mail and realtime events. Most tests start with begin, which makes a store of
 * its own with one fresh ticket, so that they don't disturb each other. The last one counts what
 * the default store holds instead.
 */
import { TicketEvent } from '@app/features/support/api/ticket-event';
import { TicketStatus } from '@app/features/support/api/ticket-terms';
import { DataFolder } from '../../core/data';
import { MILLISECONDS_PER_HOUR } from '../../core/time';
import { follow, hear } from '../../testing/listen';
import { testApi } from '../../testing/test-api';

/**
 * Kept outside testApi so that a test can reach the data of its own store by name and listen
 * there.
 */
const folder = new DataFolder();
const client = await testApi(['contacts', 'feed', 'files', 'counters', 'realtime', 'staff-users', 'support', 'timeline'], [], folder);
const { Closed, InReview, New, Resolved, ToDo, Unresolved } = TicketStatus;

const PATH = '/feedbacks';
const document = (attributes: object, id?: string, relationships = {}) => ({ data: { type: 'feedback', id, attributes, relationships } });
/**
 * Gives the names t1, t2 and so on, each of which becomes a host with its own store.
 */
let stores = 0;

/** A tenant who has just written, and staff. */
/** The same store at the address of the second organization. */
const dormly = (host: string): string => host.replace('keystead', 'dormly');

/**
 * The ticket is written by the tenant and has no assignee yet. The helpers it returns are bound to
 * this ticket, and read asks as the tenant unless told otherwise.
 */
async function begin() {
  const name = `t${++stores}`;
  const host = `api.${name}.keystead.localhost`;
  const [user, desk] = [await client(host).signIn('tenant'), await client(host).signIn('support')];
  const { id } = (await user.post(PATH, document({ subject: 'No rent', message: '<p>It is open.</p>' }))).body.data;
  const me = (await desk.get('/auth/user')).body.user.id;
  const item = `${PATH}/${id}`;
  const patch = (who: typeof desk, attributes: object) => who.patch(item, document(attributes, id));
  // What is in more comes last, so a test can replace the message as well as add send_at or
  // is_draft.
  const reply = (who: typeof desk, more: object = {}) =>
    who.post(`${PATH}/comments`, { feedback_id: Number(id), message: '<p>Hello</p>', ...more });
  const read = async (who = user, query = 'include=comments') => (await who.get(`${item}?${query}`)).body;
  // Read as the tenant, so these checks see the status that the user sees.
  const status = async () => (await read()).data.attributes.status;
  return { name, host, user, desk, id, me, item, patch, reply, read, status };
}

it('moves with what people do, and by nothing else', async () => {
  const { desk, item, me, patch, reply, status, user } = await begin();
  // Without an assignee, staff can neither answer nor move the ticket; the put below is what opens
  // both.
  expect((await reply(desk)).status).toBe(422);
  expect((await patch(desk, { status: InReview })).status).toBe(422);
  await desk.put(`${item}/assignee`, { support_id: me });
  const seen = [await status()];
  for (const who of [desk, user, desk]) {
    expect((await reply(who)).status).toBe(200);
    seen.push(await status());
  }
  expect(seen).toEqual([ToDo, InReview, Unresolved, InReview]);
  // A user may resolve a ticket but not close it, and may rate it only after that: the same rating
  // gets 422 before and 200 afterwards.
  expect((await patch(user, { status: Closed })).status).toBe(422);
  // Ratings live under the singular path, so '/feedbacks/5' becomes '/feedback/5/rating'.
  expect((await user.post(`${item.replace('feedbacks', 'feedback')}/rating`, { rating: 3 })).status).toBe(422);
  expect((await patch(user, { status: Resolved })).status).toBe(200);
  expect((await user.post(`${item.replace('feedbacks', 'feedback')}/rating`, { rating: 3 })).status).toBe(200);
  // Once resolved, the ticket takes no more replies from either side, and staff can't move it
  // back.
  expect([(await reply(user)).status, (await reply(desk)).status, (await patch(desk, { status: InReview })).status]).toEqual([
    422, 422, 422,
  ]);
});

it('keeps a reply from its user until its time has come, then tells them', async () => {
  const { desk, host, item, me, name, read, reply, status, user } = await begin();
  await desk.put(`${item}/assignee`, { support_id: me });
  // Listening starts after the assignment, which is itself a change the tenant is told of and
  // would spoil the count of 0 below.
  const heard = hear(folder.get(name), user);
  const at = (hours: number) => new Date(Date.now() + hours * MILLISECONDS_PER_HOUR).toISOString();
  // A time that has already passed is refused, with the error on its own field.
  expect((await reply(desk, { send_at: at(-1) })).body.errors).toHaveProperty('send_at');
  expect((await reply(desk, { send_at: at(0.5) })).status).toBe(200);
  expect((await reply(desk, { is_draft: true })).status).toBe(422);
  // Ticket and feed are joined into one text, so the message is found wherever it might slip
  // through.
  const hidden = async () =>
    JSON.stringify([await read(user, 'include=comments,draft_comment,tags'), (await user.get('/feeds')).body.list]);
  expect([await hidden(), heard.length]).toEqual([expect.not.stringContaining('Hello'), 0]);

  // The reply is due in half an hour, so 31 minutes is just past it.
  await client(host).post('/dev/clock', { minutes: 31 });
  user.token = (await client(host).signIn('tenant')).token;
  // Exactly one comment is included now, and only the sending has moved the status to InReview.
  expect([await status(), (await read()).included]).toEqual([InReview, [expect.objectContaining({ type: 'feedback_comment' })]]);
  expect((await user.get('/feeds')).body.list[0]).toMatchObject({ type: 'new_feedback_from_support' });
  const [mail] = (await user.get('/dev/mail')).body;
  // The text ends in the plain message without its tags, and the link leads to the page:
  // '/feedbacks/5' is looked for as '/support/5'.
  expect(mail).toMatchObject({
    to: 'tenant@demo.test',
    text: expect.stringMatching(/\nHello$/),
    link: expect.stringContaining(item.replace(PATH, '/support')),
  });
  expect(heard.map(({ event }) => event)).toContain(TicketEvent.Changed);
});

it('keeps a scheduled ticket from its user, with whatever staff add to it', async () => {
  const { desk, name, user } = await begin();
  const { id: receiver_id } = (await user.get('/auth/user')).body.user;
  const heard = hear(folder.get(name), user);
  const send_at = new Date(Date.now() + MILLISECONDS_PER_HOUR).toISOString();
  // The ticket itself is scheduled here, not a reply to one.
  const sent = await desk.post(PATH, document({ subject: 'Later', message: '<p>Soon</p>', receiver_id, send_at }));
  const feedback_id = Number(sent.body.data.id);
  // This comment has no send_at of its own, so it is the ticket's that must hold it back.
  expect((await desk.post(`${PATH}/comments`, { feedback_id, message: '<p>And this</p>' })).status).toBe(200);
  expect(heard).toEqual([]);
  expect((await user.get('/feeds')).body.list.map(({ type }: { type: string }) => type)).not.toContain('new_feedback_from_support');
  // To the tenant the ticket doesn't exist yet, hence 404 and not 403.
  expect((await user.get(`${PATH}/${feedback_id}`)).status).toBe(404);
});

it('tells users nothing of what staff note, and takes nothing of it from them', async () => {
  const { desk, id, item, patch, read, user } = await begin();
  await patch(desk, { priority: 4, jira_link: 'https://tasks.test/KEY-1' });
  await desk.patch(item, document({}, id, { tags: { data: [{ type: 'tag', id: '1' }] } }));
  // The tenant's try must leave no trace: staff still read 4 and the link further down.
  await patch(user, { priority: 1, jira_link: null });
  const fields = 'fields[feedback]=priority,jira_link&include=tags,draft_comment';
  // The fields are present but null, and the tags empty, so the answer doesn't show that staff
  // have set anything.
  expect(await read(user, fields)).toMatchObject({
    data: { attributes: { priority: null, jira_link: null }, relationships: { tags: { data: [] } } },
  });
  expect((await read(desk, fields)).data.attributes).toEqual({ priority: 4, jira_link: 'https://tasks.test/KEY-1' });
  // Only the scheme makes this differ from a link that was accepted above.
  expect((await patch(desk, { jira_link: 'javascript:alert(1)' })).status).toBe(422);
});

it.each([
  // What isn't there for them can't be named either.
  ['landlord', 404, 422],
  ['marketing', 404, 422],
  ['dormly-support', 404, 422],
  ['developer', 200, 403],
])('%s sees the ticket of a tenant with %i, and answers it with %i', async (who, read, written) => {
  const { host, item, reply } = await begin();
  // Staff of the second organization sign in at their own address, but on the same store;
  // otherwise the ticket would be missing for a different reason.
  const other = await client(who === 'dormly-support' ? dormly(host) : host).signIn(who);
  const answer = await reply(other);
  expect([(await other.get(item)).status, answer.status]).toEqual([read, written]);
});

it('tells staff of another organization nothing of a ticket', async () => {
  const { host, item, me, reply, user } = await begin();
  const [boss, other] = [await client(host).signIn('staff'), await client(dormly(host)).signIn('dormly-support')];
  // Both follow the same channel, so what keeps them apart must be decided for each listener.
  const pages = [await follow(boss, 'private-moderators'), await follow(other, 'private-moderators')];
  await reply(user, { message: '<p>My rent</p>' });
  // Waiting for the first page matters: checked at once, the second would be empty merely because
  // nothing had arrived yet.
  await vi.waitFor(() => expect(pages[0]!.arrived).toHaveLength(1));
  expect(pages[1]!.arrived).toEqual([]);
  expect((await other.get('/admin/feedback/contributors')).body.list).toEqual([]);
  const { id: support_id } = (await other.get('/auth/user')).body.user;
  expect((await boss.put(`${item}/assignee`, { support_id })).status).toBe(422);
  // Lists the support staff who may take over from the given customer, as ids.
  const picked = async (customer: number) =>
    (await boss.get(`/user?take=999&filter[roles][]=support&filter[may_take_over_from]=${customer}`)).body.data.map(
      ({ id }: { id: string }) => Number(id),
    );
  const [ofTenant, ofDormly] = [await picked(4), await picked(8)];
  // The second organization's support is offered for its own customer only, while the first one's
  // is offered for both.
  expect([ofTenant.includes(support_id), ofTenant.includes(me), ofDormly.includes(support_id)]).toEqual([false, true, true]);
  expect((await boss.put(`${item}/assignee`, { support_id: me })).status).toBe(200);
});

it('counts what waits as the board finds it, and tags as tickets bear them', async () => {
  const desk = await client().signIn('support');
  const total = async (filter: string) => (await desk.get(`${PATH}?${filter}`)).body.meta.pagination.total;
  // The same two statuses that ticketCounters counts, here asked for one by one through the list.
  const waiting = (await total(`filter[statuses][]=${New}`)) + (await total(`filter[statuses][]=${Unresolved}`));
  expect((await desk.get('/counters?selected[]=module_feedback')).body.module_feedback).toBe(waiting);
  const [tag] = (await desk.get('/admin/feedback/tags?order_by=feedback_count')).body.list;
  expect(tag.feedback_count).toBe(await total(`filter[tag_ids][]=${tag.id}`));
  // Tag names are compared without regard to case, so the same name in capitals is taken already.
  expect((await desk.post('/admin/feedback/tags', { name: tag.name.toUpperCase() })).body.errors).toHaveProperty('name');
});
