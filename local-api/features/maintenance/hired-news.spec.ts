/*
 * Follows one hiring through its mails and links: the professional who was passed over is told so,
 * and the handyman who was hired finds the way from the job to a request of their own.
 */
import { testApi } from '../../testing/test-api';

const client = await testApi(['maintenance', 'properties', 'contacts', 'equipment', 'leases', 'messenger', 'files', 'team', 'feed']);
const PATH = '/maintenance_requests/bids';

it('tells whoever was not hired, and leads whoever was from the job to the request', async () => {
  const [pm, pro, handyman] = [await client().signIn('pm'), await client().signIn('pro'), await client().signIn('handyman')];
  expect((await pm.put(`${PATH}/requests/2/hire`)).status).toBe(200);
  const mails = (await pm.get('/dev/mail')).body.map(({ to, subject, text }: Record<string, string>) => [to, subject, text]);
  expect(mails).toContainEqual([
    'pro@demo.test',
    'Somebody else was hired: Roof leaks above the stairs',
    expect.stringMatching(/in Raleigh, NC.*\$180\.00 in total/),
  ]);
  // Comparing the whole filtered list shows that the handyman gets a single mail, and not the one
  // about somebody else being hired as well.
  expect(mails.filter(([to]: string[]) => to === 'handyman@demo.test')).toEqual([
    ['handyman@demo.test', 'Marcus Reed has hired you', expect.any(String)],
  ]);
  const { included } = (await handyman.get(`${PATH}/30?include=meta`)).body;
  const [own] = (await handyman.get('/maintenance_requests')).body.data;
  // The id of the request is converted because hired_request_id is a number.
  expect(included).toMatchObject([{ attributes: { hired_request_id: Number(own.id) } }]);
  // For the professional who was passed over, the same job now answers 404.
  expect((await pro.get(`${PATH}/30`)).status).toBe(404);
});
