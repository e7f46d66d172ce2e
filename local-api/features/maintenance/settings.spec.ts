/*
 * Tests the maintenance settings through the API: what a change stores and announces, and how the
 * settings then act on new requests. The later tests change a setting from the landlord's side,
 * report a request, and check what the person concerned gets to see. Expected counts are taken
 * relative to a reading made beforehand.
 */
import { AssigneeType } from '@app/features/contacts/contact/api/assignee';
import { SocketEvent } from '@app/core/realtime/socket-event';
import { DataFolder } from '../../core/data';
import { hear } from '../../testing/listen';
import { testApi } from '../../testing/test-api';

/**
 * Held here as well as given to the API, because the first test listens to its `main` data
 * directly.
 */
const data = new DataFolder();
const client = await testApi(
  [
    ...['maintenance', 'equipment', 'properties', 'contacts', 'leases', 'messenger', 'files', 'team'],
    ...['accounting', 'timeline', 'calendar', 'inspections', 'search', 'exports'],
  ],
  [],
  data,
);
const as = async (name: string) => client().signIn(name);
type Client = Awaited<ReturnType<typeof as>>;
const PATH = '/settings/maintenance_requests';

/**
 * Without a unit the request concerns the property as a whole.
 */
const report = async (who: Client, property_id: number, unit_id: number | null = null) => {
  const attributes = { title: 'Lamp', category_id: 129, priority: 2, initiated_at: '12/30/2030', property_id, unit_id };
  return (await who.post('/maintenances', { data: { type: 'maintenance_request', attributes } })).body.data;
};
const readAs = (who: Client, id: number | string, include: string) => who.get(`/v2/maintenance_requests/${id}?include=${include}`);

it('keeps what was sent and nothing else, and tells the days to every page', async () => {
  const pm = await as('pm');
  const before = (await pm.get(PATH)).body;
  expect(before.maintenance_requests).toMatchObject({ days_before: 0, create_threads_by_others: true, assignee: null });
  // Listening has to begin before the change, or its event would be missed.
  const heard = hear(data.get('main'), pm);
  const { body } = await pm.patch(PATH, { days_before: 15 });
  // Compares the whole object, so a field that changed along with the days would fail the test.
  expect(body.maintenance_requests).toEqual({ ...before.maintenance_requests, days_before: 15 });
  expect(heard.at(-1)).toMatchObject({
    event: SocketEvent.UpdateSingleAuthData,
    data: { user: { settings: { reminder: { days_before: 15 } } } },
  });
  // The days are valid here; the unknown assignee alone makes the whole change fail.
  const refused = await pm.patch(PATH, { days_before: 7, assignee: { id: 999, type: AssigneeType.Professional } });
  expect(refused.status).toBe(422);
  // The route admits landlord roles only.
  expect((await (await as('tenant')).get(PATH)).status).toBe(403);
});

it('gives a request without an assignee of its property to the automatic one, as long as they are there', async () => {
  const pm = await as('pm');
  const assignee = { id: 205, type: AssigneeType.Professional };
  expect((await pm.patch(PATH, { assignee })).body.maintenance_requests.assignee).toEqual(assignee);
  const assigneeOf = async (property: number) => {
    const { id } = await report(pm, property);
    // A request without an assignee includes nothing, so the second value becomes undefined, as
    // the last expectation has it.
    const { data, included = [] } = (await readAs(pm, id, 'assignee')).body;
    return [data.attributes.assignee_id, included[0]?.attributes.shared];
  };
  // Maple Court has a colleague of its own.
  expect([await assigneeOf(103), await assigneeOf(102)]).toEqual([
    [205, true],
    [11, false],
  ]);
  // While it runs, whatever was paid there stays.
  await pm.put('/property/102/owners', { is_net_distribution: false });
  // With the service pro gone, new requests get nobody, and the settings answer null as well.
  await pm.delete('/landlord/professionals/205');
  expect([await assigneeOf(103), (await pm.get(PATH)).body.maintenance_requests.assignee]).toEqual([[null, undefined], null]);
});

it.each([
  ['shares new requests with connected owners once it is on', true, 1],
  ['keeps them from owners before', false, 0],
])('%s', async (_what, auto_share_with_owners, more) => {
  const [pm, owner] = [await as('pm'), await as('owner')];
  const count = async () => (await owner.get('/maintenance_requests?take=1')).body.meta.pagination.total;
  // Measured first, so the test does not depend on how many requests the owner already sees.
  const before = await count();
  // Set in both cases, so neither relies on the value that stood before.
  await pm.patch(PATH, { auto_share_with_owners });
  await report(pm, 102);
  expect(await count()).toBe(before + more);
});

it('opens no conversation for what others report until the landlord brings somebody in', async () => {
  const [landlord, tenant] = [await as('landlord'), await as('tenant')];
  // The usual setting is true, so it has to be switched off first.
  await landlord.patch(PATH, { create_threads_by_others: false });
  const { id } = await report(tenant, 1, 101);
  const talks = async () => !!(await readAs(tenant, id, 'thread')).body.data.relationships.thread.data;
  expect(await talks()).toBe(false);
  // The id from the report serves the tenant's reads. The landlord's is taken from their own list,
  // where the newest request comes first.
  const list = (await landlord.get('/maintenance_requests?take=1&sort=-created_at&fields[maintenance_request]=title')).body.data;
  const edit = (attributes: object) => landlord.patch(`/maintenances/${list[0].id}`, { data: { type: 'maintenance_request', attributes } });
  // An edit that involves nobody new must not open a conversation; sharing with a service pro
  // below does.
  await edit({ title: 'Lamp in the hall' });
  expect(await talks()).toBe(false);
  await edit({ assignee: { item: { id: 400 }, type: AssigneeType.Professional, shared: true } });
  expect(await talks()).toBe(true);
});
