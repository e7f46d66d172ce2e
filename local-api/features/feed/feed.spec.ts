import { FeedType } from '@app/features/feed/api/feed-type';
import { routes } from '../../core/feature';
import { type TestClient, testApi } from '../../testing/test-api';

const client = await testApi(
  ['counters', 'feed'],
  [
    routes((api) =>
      api.post('/cause/:id', (call) => {
        call.notify(call.id, FeedType.TenantInvoice);
        call.notify(call.id, FeedType.PaymentAccountPayoutPaid, { amount: '$1' }, { once: 'payment 1' });
        call.notify({ accountId: call.id, section: 'accounting' }, FeedType.PaymentAccountPayoutFailed);
      }),
    ),
  ],
);
const count = async (who: TestClient) => (await who.get('/counters?selected=module_feeds')).body['module_feeds'];

it('tells everybody once what they may know, and each reads it for themselves', async () => {
  const at = client('api.feed.keystead.localhost');
  const signIn = (name: string) => client('api.feed.keystead.localhost').signIn(name);
  await at.signIn('staff');
  const [pm, assistant] = [await signIn('pm'), await signIn('assistant')];
  await assistant.patch('/dev/accounts', {
    email: 'assistant@demo.test',
    permissions: [{ section: 'accounting', actions: { view: true } }],
  });
  const before = await count(pm);
  for (let times = 0; times < 2; times++) await at.post('/cause/2');

  // One to the landlord, and the second time only what may be told again.
  expect([(await count(pm)) - before, await count(assistant)]).toEqual([3, 2]);
  const [newest] = (await assistant.get('/feeds')).body.list;
  expect(newest).toMatchObject({ type: FeedType.PaymentAccountPayoutFailed, is_viewed: false });
  await assistant.put(`/feeds/${newest.id}/viewed`);
  expect([(await count(pm)) - before, await count(assistant)]).toEqual([3, 1]);
  expect((await (await signIn('landlord')).put(`/feeds/${newest.id}/viewed`)).status).toBe(404);

  await assistant.patch('/dev/accounts', { email: 'assistant@demo.test', permissions: [] });
  expect((await assistant.get('/feeds')).body.list).toEqual([]);
});
