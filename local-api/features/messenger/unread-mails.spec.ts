/*
 * Runs the mails for unread messages through the API, with the test clock moved on instead of
 * waiting, and reads what one inbox got.
 */
import { type TestClient, testApi } from '../../testing/test-api';

const client = await testApi(['messenger', 'feed', 'contacts', 'properties', 'leases', 'maintenance', 'files', 'account-settings']);
/** Of Marcus Reed and Ethan Brooks. */
const THREAD = '/messenger/threads/1';

it('mails what is still unread after a quarter of an hour, once until it is read', async () => {
  const [pm, tenant] = [await client('unread').signIn('pm'), await client('unread').signIn('tenant')];
  const say = (body: string) => tenant.post(`${THREAD}/messages`, { body, files: [] });
  const told = async (by: TestClient) =>
    (await by.get('/dev/mail')).body.filter(({ to }: { to: string }) => to === 'pm@demo.test').map(({ text }: { text: string }) => text);
  const pass = async (minutes: number) => {
    await pm.post('/dev/clock', { minutes });
    await Promise.all([pm.signIn('pm'), tenant.signIn('tenant')]);
  };

  await pm.post(`${THREAD}/read`);
  await say('The tap drips.');
  await pass(10);
  // Ten minutes in. The clock then jumps to 30, so both messages are stored when the first job
  // runs, and one mail holds both.
  await say('And the sink.');
  expect(await told(pm)).toEqual([]);
  await pass(20);
  // Nothing was read since that mail, so this message adds no second one.
  await say('Hello?');
  await pass(20);
  expect(await told(pm)).toEqual(['The tap drips.\n\nAnd the sink.']);

  await pm.post(`${THREAD}/read`);
  await say('Thank you!');
  await pass(10);
  // Read 10 minutes after it was written, so nothing is left to mail when its 15 minutes are over.
  await pm.post(`${THREAD}/read`);
  await pass(20);
  expect((await told(pm)).length).toBe(1);
  await say('Until Monday.');
  await pass(20);
  expect(await told(pm)).toEqual(['Until Monday.', 'The tap drips.\n\nAnd the sink.']);
});
