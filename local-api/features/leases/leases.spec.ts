import { testApi } from '../../testing/test-api';

const client = await testApi(['accounting', 'contacts', 'files', 'leases', 'properties', 'team']);

it('tells a landlord all that the page of a lease asks for, and nobody else', async () => {
  const include =
    'property,unit,roommates.meta,roommates.contact.thread,files,files_private,previous_lease,rules,inspection.items,agreements';
  const path = '/leases/10101';
  const at = client('api.leases.keystead.localhost');
  const pm = await at.signIn('pm');
  const { data, included } = (await pm.get(`${path}?include=${include}&filter[with_meta][]=roommates_was_signed`)).body;
  expect(data.relationships).toMatchObject({
    property: { data: { id: '101' } },
    files: { data: [{ id: '8100' }] },
    inspection: { data: null },
  });
  const found = (type: string) => included.find((each: { type: string }) => each.type === type).attributes;
  expect([found('lease_rules').renew.allowed, found('lease_roommate_meta')]).toEqual([false, { was_signed: false }]);
  expect((await (await at.signIn('landlord')).get(path)).status).toBe(404);
});
