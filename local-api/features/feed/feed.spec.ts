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
    routes((api) =>
      api.post('/lease/:id', (call) => {
        const details = { tenantId: 211, leaseId: 1, tenant_name: 'Ann Lee', property_info: 'Oak House', text: 'Ann Lee of Oak House' };
        call.notify({ accountId: call.id, section: 'leases' }, FeedType.LeaseSign, details);
      }),
    ),
  ],
);
const count = async (who: TestClient) => (await who.get('/counters?selected=module_feeds')).body['module_feeds'];

it('tells everybody once what they may know, and each reads it for themselves', async () => {
  const at = client('feed');
  const signIn = (name: string) => client('feed').signIn(name);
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

it.each([
  ['leases alone', ['leases'], [null, 'Hidden contact', 'Hidden property', 'Hidden contact of Hidden property']],
  ['contacts and properties too', ['leases', 'contacts', 'properties'], [211, 'Ann Lee', 'Oak House', 'Ann Lee of Oak House']],
])('names tenant and home for whoever may see them: %s', async (_which, sections, seen) => {
  const at = client('names');
  await at.signIn('staff');
  const permissions = sections.map((section) => ({ section, actions: { view: true } }));
  await at.patch('/dev/accounts', { email: 'assistant@demo.test', permissions });
  await at.post('/lease/2');
  const [{ details }] = (await (await client('names').signIn('assistant')).get('/feeds')).body.list;
  expect([details.tenantId, details.tenant_name, details.property_info, details.text]).toEqual(seen);
});
