/*
 * Checks who may be the default assignee of a property and what happens once that person drops
 * out. The first test takes a colleague and then a professional through being named and dropping
 * out; its steps build on each other, so their order matters. The others cover assignees that are
 * refused, and requests already given to a colleague whose rights are then cut.
 */
import { AssigneeType } from '@app/features/contacts/contact/api/assignee';
import { MaintenanceStatus } from '@app/features/maintenance/api/maintenance-terms';
import { testApi } from '../../testing/test-api';

const client = await testApi(['contacts', 'leases', 'maintenance', 'properties', 'team']);
const PATH = '/maintenance_requests/default_assignees';

it('names who gets the requests of a property, until that person is gone', async () => {
  const pm = await client().signIn('pm');
  const { list: properties } = (await pm.get('/landlord/property/filter?search=Oak')).body;
  const property_id = properties[0].id;
  const { list: team } = (await pm.get('/landlord/team')).body;
  // An unconfirmed member would be refused, so the first confirmed one is taken.
  const [member] = team.filter((each: { is_confirmed: boolean }) => each.is_confirmed);
  const assigned = async () => (await pm.get(`${PATH}?property_id=${property_id}`)).body.list;

  // The colleague needs the property first. Without it the first post below would end in a 403 and
  // not in the message about access to requests.
  await pm.put(`/landlord/team/${member.id}`, { allowedProperties: [property_id] });
  const sent = { property_id, type: AssigneeType.Landlord, assignee_id: member.id };
  const see = (view: boolean) => pm.put(`/landlord/team/${member.id}`, { permissions: [{ section: 'workorders', actions: { view } }] });
  await see(false);
  const error = `${member.name} has no access to requests, and would never see them. Choose somebody else.`;
  expect((await pm.post(PATH, sent)).body.errors).toEqual({ assignee_id: [error] });
  await see(true);
  expect((await pm.post(PATH, sent)).body).toMatchObject({ type: 'User', assignable: { name: member.name } });
  expect(await assigned()).toHaveLength(1);
  const suspend = (is_suspended: boolean) => pm.patch('/dev/accounts', { email: member.email, is_suspended });
  await suspend(true);
  expect([await assigned(), (await pm.post(PATH, sent)).status]).toEqual([[], 422]);
  // Lifted again, so that what follows is due to the missing property alone.
  await suspend(false);

  await pm.put(`/landlord/team/${member.id}`, { allowedProperties: [] });
  expect(await assigned()).toEqual([]);
  // A colleague who is active but lacks the property is refused with 403, while the suspended one
  // above got 422.
  expect(await pm.post(PATH, sent)).toMatchObject({ status: 403, body: { code: 'sub_admin.permissions.no_access_to_property' } });

  const professional = (await pm.get('/landlord/professionals/filter?take=1')).body.list[0];
  const { body } = await pm.post(PATH, { property_id, type: AssigneeType.Professional, assignee_id: professional.key });
  expect(await assigned()).toEqual([body]);
  // The row exists, but its property is looked up among those the user may see, which is why this
  // ends in 404.
  expect((await (await client().signIn('landlord')).delete(`${PATH}/${body.id}`)).status).toBe(404);
  await pm.delete(`/landlord/professionals/${professional.key}`);
  expect(await assigned()).toEqual([]);
});

// Both cases send the id 1. The type decides whether it is looked up among the clients or among
// the users.
it.each([
  ['a tenant', AssigneeType.Professional, 1],
  ['somebody else’s colleague', AssigneeType.Landlord, 1],
])('refuses %s', async (_who, type, assignee_id) => {
  const pm = await client().signIn('pm');
  const property_id = (await pm.get('/landlord/property/filter')).body.list[0].id;
  expect(await pm.post(PATH, { property_id, type, assignee_id })).toMatchObject({
    status: 422,
    body: { errors: { assignee_id: expect.anything() } },
  });
});

// The second case leaves the colleague property 1, so property 2, where the requests are made, is
// lost.
it.each([
  ['the right to requests', { permissions: [{ section: 'workorders', actions: { view: false } }] }],
  ['the home', { allowedProperties: [1] }],
])('a colleague who loses %s gets no new requests, and leaves the open ones to somebody else', async (what, changes) => {
  const landlord = await client(what.replaceAll(' ', '-')).signIn('landlord');
  // This right has to come before the post below, which would otherwise be refused because the
  // colleague can't see requests.
  await landlord.put('/landlord/team/3', { permissions: [{ section: 'workorders', actions: { view: true } }] });
  await landlord.post(PATH, { property_id: 2, type: AssigneeType.Landlord, assignee_id: 3 });
  const path = '/maintenance_requests';
  const add = async (): Promise<number> => {
    const attributes = { title: 'Fan', category_id: 129, priority: 2, initiated_at: '2027-01-04', property_id: 2, unit_id: null };
    return (await landlord.post('/maintenances', { data: { type: 'maintenance_request', attributes } })).body.data.id;
  };
  const isAssigned = async (id: number) => !!(await landlord.get(`/v2${path}/${id}?include=assignee`)).body.included?.length;
  // Both are made while the default is in force, so both start out assigned. They differ in that
  // one of them is then resolved.
  const [done, open] = [await add(), await add()];
  await landlord.put(`${path}/${done}/resolve`, { has_returned_key: true });
  const suspend = (is_suspended: boolean) => landlord.patch('/dev/accounts', { email: 'member@demo.test', is_suspended });
  // They come back to their work.
  await suspend(true);
  await suspend(false);
  expect([await isAssigned(done), await isAssigned(open)]).toEqual([true, true]);
  await landlord.put('/landlord/team/3', changes);
  // The resolved request keeps its assignee, the open one loses it, and one added now gets nobody,
  // since the default no longer applies.
  expect([await isAssigned(done), await isAssigned(open), await isAssigned(await add())]).toEqual([true, false, false]);
  // Set back to New, the resolved request is open again and loses the colleague who can't take it
  // any more.
  await landlord.patch(`/maintenances/${done}`, { data: { type: 'maintenance_request', attributes: { status: MaintenanceStatus.New } } });
  expect(await isAssigned(done)).toBe(false);
});
