/*
 * Drives the messenger through its HTTP routes as seeded users and checks what each can read,
 * write, count and hear. The tests lean on thread ids from the seeds: 1 is the long talk of
 * landlord and tenant, 10 to 12 are requests, and the tenant has left 11. Where a total depends on
 * other seeds, it is taken before the action and compared afterwards. The test about teams also
 * listens on the users' private channels.
 */
import { once } from 'node:events';
import { get } from 'node:http';
import { SocketEvent } from '@app/core/realtime/socket-event';
import { MessengerEvent } from '@app/features/messenger/api/message';
import { follow } from '../../testing/listen';
import { readPages } from '../../testing/read-pages';
import { type TestClient, testApi } from '../../testing/test-api';

const client = await testApi(['messenger', 'contacts', 'properties', 'leases', 'files', 'counters', 'realtime', 'team']);
const THREADS = '/messenger/threads';
const TALK = `${THREADS}/1/messages`;
/**
 * Names user 2 as the sender even when the tenant writes, so the server has to settle who it is.
 */
const message = (body: string, more: object = {}) => ({ body, files: [], user_id: 2, ...more });
const idsOf = async (who: Awaited<ReturnType<typeof client>>, query: string) =>
  (await who.get(`${THREADS}?${query}`)).body.data.map(({ id }: { id: number }) => id);

describe('conversations', () => {
  it('are open to those who take part, and come with the last message first', async () => {
    const [tenant, owner] = [await client().signIn('tenant'), await client().signIn('owner')];
    // The owner does not take part, and 404 does not even admit that the conversation exists.
    expect((await owner.get(TALK)).status).toBe(404);
    // Needed for the order below: in the seeds Olivia's message, 1.2 days old, is newer than the
    // last one here, 1.55 days old.
    await tenant.post(TALK, message('Hello'));
    expect((await idsOf(tenant, 'channel=tenant_chat'))[0]).toBe(1);
    // The messenger's seeds have these words in a single message, 102 in thread 2.
    expect(await idsOf(tenant, 'channel=tenant_chat&q=good%20time')).toEqual([2]);
    // Their own name stands in every conversation.
    expect(await idsOf(tenant, 'channel=maintenance_requests&q=Ethan%20Brooks')).toEqual([]);
  });

  it('believe the token, not the body, and hold text as text', async () => {
    const tenant = await client().signIn('tenant');
    const { body } = await tenant.post(TALK, message('a < b & c <img src=x onerror=alert(1)>'));
    expect([body.sender.owner.id, body.body]).toEqual([4, expect.not.stringContaining('<img')]);
    // The edit sends text that is already escaped. It is turned back into typed text and escaped
    // once, so the same string returns; escaping it on top would show here.
    expect((await tenant.put(`${TALK}/${body.id}`, { body: 'a &lt; b &amp; c' })).body).toMatchObject({
      body: 'a &lt; b &amp; c',
      is_updated: true,
    });
  });

  // Each case breaks one rule: the tenant has left 11, 1,001 is one past the limit, a space is
  // trimmed to nothing, and message 104 belongs to thread 10.
  it.each([
    ['to somebody who is connected no longer', 'tenant', `${THREADS}/2/messages`, message('Hi'), 403],
    ['after leaving', 'tenant', `${THREADS}/11/messages`, message('Hi'), 403],
    ['the 1,001st character', 'tenant', TALK, message('x'.repeat(1001)), 422],
    ['nothing', 'tenant', TALK, message(' '), 422],
    ['an answer to a message of another conversation', 'tenant', TALK, message('Hi', { parent_id: 104 }), 422],
  ])('refuse %s', async (_what, who, path, body, status) => {
    expect((await (await client().signIn(who)).post(path, body)).status).toBe(status);
  });

  it('give a file to whoever reads it there, and to nobody who has left before', async () => {
    const [pm, pro, tenant] = await Promise.all(['pm', 'pro', 'tenant'].map((name) => client().signIn(name)));
    const form = new FormData();
    form.append('file', new Blob(['Boiler, 2031']), 'Parts.csv');
    const sent = message('', { files: [{ id: (await pm!.post('/files?type=1', form)).body.id }] });
    // The file first hangs on a message in 11, which the pro still reads and the tenant has left.
    // Sending its id again then works for the one and fails with 422 for the other.
    await pm!.post(`${THREADS}/11/messages`, sent);
    const taken = await Promise.all([pro!.post(`${THREADS}/12/messages`, sent), tenant!.post(TALK, sent)]);
    expect(taken.map(({ status }) => status)).toEqual([200, 422]);
  });

  it('are printed with the day and time of each message', async () => {
    const pm = await client().signIn('pm');
    // The request goes to the test server's own port, and the host from the address travels along
    // as a header.
    const { host, pathname, search } = new URL((await pm.get(`${THREADS}/1/export`)).body.file_url);
    // once resolves to an array of the event's arguments, and the response is the first.
    const [answer] = await once(get({ port: pm.port, path: pathname + search, headers: { host } }), 'response');
    const [page] = await readPages(Buffer.concat(await answer.toArray()));
    expect(page!.words.map(({ text }) => text).join(' ')).toMatch(/[A-Z][a-z]+ \d{1,2}, \d{4} .*\d{1,2}:\d\d [AP]M/);
  });

  it('keep from whoever has left what is written afterwards', async () => {
    const [tenant, pro] = [await client().signIn('tenant'), await client().signIn('pro')];
    const count = async () => (await tenant.get(`${THREADS}/11/messages`)).body.data.length;
    const before = await count();
    // The pro is still in 11, so the message is stored; the tenant's unchanged count then shows
    // that it is kept back, not refused.
    expect((await pro.post(`${THREADS}/11/messages`, message('A new tenant moves in'))).status).toBe(200);
    expect(await count()).toBe(before);
  });

  it('are emptied for the one who does it', async () => {
    const [tenant, pm] = [await client().signIn('tenant'), await client().signIn('pm')];
    await tenant.delete(`${THREADS}/1`);
    expect((await tenant.get(TALK)).body.data).toEqual([]);
    // A full page of the long talk: the other side's history is untouched.
    expect((await pm.get(TALK)).body.data).toHaveLength(20);
  });

  it('count what nobody has read yet', async () => {
    const [tenant, pm] = [await client().signIn('tenant'), await client().signIn('pm')];
    const count = async () => (await tenant.get('/counters?selected=module_client_messages')).body.module_client_messages;
    const before = await count();
    await pm.post(TALK, message('One'));
    expect(await count()).toBe(before + 1);
    // The seeds leave nothing unread for the tenant in thread 1, so reading it takes off just the
    // new message, and what waits elsewhere stays in the count.
    await tenant.post(`${THREADS}/1/read`);
    expect(await count()).toBe(before);
  });

  it('are told to those members of a team alone who may read them', async () => {
    const [pm, tenant, assistant] = [await client().signIn('pm'), await client().signIn('tenant'), await client().signIn('assistant')];
    const [toPm, toAssistant] = [await follow(pm, 'private-user.2'), await follow(assistant, 'private-user.11')];
    const count = async (user: TestClient) => (await user.get('/counters?selected=module_messages')).body.module_messages;
    const write = async (thread: number) => {
      // As the pages of both do, whenever they are told to.
      await Promise.all([pm, assistant].map(count));
      // Emptied in place, because the same arrays are looked at again after the next message.
      [toPm, toAssistant].forEach(({ arrived }) => arrived.splice(0));
      await tenant.post(`${THREADS}/${thread}/messages`, message('Hello'));
      // The manager's counter event shows that the news has gone out; before it, an empty list for
      // the assistant would prove nothing.
      await vi.waitFor(() => expect(toPm.arrived.at(-1)?.event).toBe(SocketEvent.UpdateUserCounters));
    };
    await write(1);
    expect(toAssistant.arrived).toEqual([]);
    // What a colleague has written.
    expect(await count(assistant)).toBe(1);

    const permissions = [{ section: 'messages', actions: { view: true } }];
    // Thread 1 has no property, so the limit to 102 does not touch it, while thread 10 is about
    // 101.
    await pm.put('/landlord/team/11', { permissions, allowedProperties: [102] });
    await write(1);
    // The assistant listens on a separate channel, so the manager's event does not show that this
    // one has arrived.
    await vi.waitFor(() => expect(toAssistant.arrived.at(-1)?.event).toBe(SocketEvent.UpdateUserCounters));
    expect(toAssistant.arrived.map(({ event }) => event)).toContain(MessengerEvent.MessageCreated);
    await tenant.patch('/dev/accounts', { email: 'assistant@demo.test', is_suspended: true });
    await write(1);
    // Looser than an empty list: other events may still come, but not the message.
    expect(toAssistant.arrived.map(({ event }) => event)).not.toContain(MessengerEvent.MessageCreated);
    await tenant.patch('/dev/accounts', { email: 'assistant@demo.test', is_suspended: false });
    // About a house that is another's work.
    await write(10);
    expect(toAssistant.arrived).toEqual([]);
    // Silence on the channel is not enough; the route has to refuse as well.
    expect((await assistant.get(`${THREADS}/10/messages`)).status).toBe(403);
  });

  it('close between an owner and a landlord in landlord mode', async () => {
    const owner = await client().signIn('owner');
    const { body } = await owner.get(`${THREADS}?channel=client`);
    // Pairs the mode of the other side with the answer to a message, so the result reads as a rule
    // without thread ids.
    const answers = await Promise.all(
      body.data.map(async ({ id, client: { real_user } }: { id: number; client: { real_user: { mode: number } } }) => [
        real_user.mode,
        (await owner.post(`${THREADS}/${id}/messages`, message('Hi'))).status,
      ]),
    );
    // Sorted because the order of the conversations does not matter here. The pairs compare as
    // text, so 1,403 comes before 2,200.
    expect(answers.sort()).toEqual([
      [1, 403],
      [2, 200],
    ]);
  });
});
