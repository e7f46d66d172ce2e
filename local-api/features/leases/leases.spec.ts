import { LeaseStatus } from '@app/features/leases/api/lease';
import type { Rows } from '../../core/store';
import { testApi } from '../../testing/test-api';
import { statusOf } from './lease-status';
import type { LeaseRow } from './leases';
import { emptyLease } from './new-lease';

const client = await testApi(['accounting', 'agreements', 'contacts', 'documents', 'files', 'inspections', 'leases', 'properties', 'team']);

it('tells a landlord all that the page of a lease asks for, and nobody else', async () => {
  const include =
    'property,unit,roommates.meta,roommates.contact.thread,files,files_private,previous_lease,rules,inspection.items,agreements';
  const path = '/leases/10101';
  const at = client('leases');
  const pm = await at.signIn('pm');
  const { data, included } = (await pm.get(`${path}?include=${include}&filter[with_meta][]=roommates_was_signed`)).body;
  expect(data.relationships).toMatchObject({
    property: { data: { id: '101' } },
    files: { data: [{ id: '8100' }] },
    inspection: { data: { id: '1' } },
  });
  const found = (type: string) => included.find((each: { type: string }) => each.type === type).attributes;
  expect([found('lease_rules').renew.allowed, found('lease_roommate_meta')]).toEqual([true, { was_signed: false }]);
  expect((await (await at.signIn('landlord')).get(path)).status).toBe(404);
});

it('tells tenants of their lease, and nothing that the landlord keeps to himself', async () => {
  const tenant = await client('shared').signIn('tenant');
  const { body } = await tenant.get('/leases/10101?include=landlord,property,unit,roommates.contact.avatar,files,files_private,agreements');
  const names = (type: string) =>
    Object.keys(body.included.find((each: { type: string }) => each.type === type).attributes).sort((a, b) => a.localeCompare(b));
  expect(body.data.attributes).toMatchObject({ name: '1101', management_fee_settings: null, increase_rent: null });
  expect(body.data.relationships).toMatchObject({ files: { data: [{ id: '8100' }] }, files_private: { data: [] } });
  expect(names('userClient')).toEqual(['email', 'name', 'phone', 'relation_id']);
  expect(names('units')).toEqual(['bedrooms', 'name', 'type']);
  expect((await tenant.get('/leases')).body.data.map(({ id }: { id: string }) => id)).not.toContain('10202');
  expect((await tenant.get('/landlord/leases/10101')).status).toBe(403);
  // A form that names a file would give them a copy.
  const naming = async (id: number) => (await tenant.patch('/common/account', { avatar: { id } })).status;
  expect([await naming(8100), await naming(8101)]).toEqual([200, 422]);
});

it.each([
  ['leases alone', ['leases'], [null, null, 'Hidden contact', null]],
  ['properties and contacts too', ['leases', 'properties', 'contacts'], ['Oak House', '1', 'Ethan Brooks', 'tenant@demo.test']],
])('names home and tenants in forms for whoever may see them: %s', async (_which, sections, seen) => {
  const assistant = await client('named').signIn('assistant');
  const permissions = sections.map((section) => ({ section, actions: { view: true } }));
  await assistant.patch('/dev/accounts', { email: 'assistant@demo.test', permissions });
  const { property, property_unit, tenant } = (await assistant.get('/landlord/leases/10101')).body;
  const [option] = (await assistant.get('/landlord/leases/for_select?take=9999')).body.list;
  expect([property.name, property_unit.name, tenant.name, tenant.email]).toEqual(seen);
  expect(option.property.name === null).toBe(seen[0] === null);
});

const home: Pick<LeaseRow, 'id' | 'accountId' | 'name' | 'property_id' | 'unit_id'> = {
  id: 1,
  accountId: 1,
  name: '1',
  property_id: 1,
  unit_id: 1,
};
const term = { rent_from: '2026-03-01', rent_to: '2027-02-28', activated_on: '2026-01-10' };

it.each([
  ['a draft', { ...term, activated_on: null }, '2026-06-01', LeaseStatus.NotActive],
  ['one that is to come', term, '2026-02-28', LeaseStatus.Future],
  ['one on its last day', term, '2027-02-28', LeaseStatus.Active],
  ['one that is over', term, '2027-03-01', LeaseStatus.Expired],
  ['one that goes on from month to month', { ...term, convert_type_after_end: 1 }, '2027-03-01', LeaseStatus.Active],
  ['one that was ended', { ...term, move_out_date: '2026-05-31' }, '2026-06-01', LeaseStatus.Ended],
])('knows the status of %s', (_what, lease, today, status) => {
  const clock = { store: { find: () => undefined } as unknown as Rows, time: Date.parse(`${today}T12:00:00Z`) };
  expect(statusOf({ ...emptyLease, ...home, ...lease }, clock)).toBe(status);
});
