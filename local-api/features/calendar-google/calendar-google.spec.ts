import { testApi } from '../../testing/test-api';

const client = await testApi(['calendar-google', 'social-providers']);

it('connects a calendar by a code that works once, turns it on, and forgets it', async () => {
  const pm = await client().signIn('pm');
  const syncs = async () => (await pm.get('/auth/user')).body.user.calendar_syncs;
  const connect = async (code: string) => (await pm.post('/auth/social/google/calendar', { code, uuid: 'a' })).status;
  expect([await syncs(), await connect('invented'), (await pm.post('/calendar/google/sync')).status]).toEqual([[], 422, 404]);

  const { token } = (await pm.post('/dev/social/google', { email: 'me@mail.test' })).body;
  expect([await connect(token), await connect(token)]).toEqual([200, 422]);
  const [{ id }] = await syncs();
  expect(await syncs()).toMatchObject([{ id, name: 'me@mail.test', calendar_id: null }]);
  await pm.post('/calendar/google/sync');
  expect(await syncs()).toMatchObject([{ calendar_id: 'me@mail.test' }]);
  await pm.delete('/calendar/google/sync');
  expect(await syncs()).toMatchObject([{ calendar_id: null }]);

  const landlord = await client().signIn('landlord');
  expect((await landlord.delete(`/calendar/syncs/${id}`)).status).toBe(404);
  await pm.delete(`/calendar/syncs/${id}`);
  expect(await syncs()).toEqual([]);
});
