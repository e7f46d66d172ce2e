import { AssigneeType } from '@app/features/contacts/contact/api/assignee';
import { FeedType } from '@app/features/feed/api/feed-type';
import { MaintenanceStatus } from '@app/features/maintenance/api/maintenance-terms';
import { type TestClient, testApi } from '../../testing/test-api';

const features = ['maintenance', 'equipment', 'properties', 'contacts', 'leases', 'messenger', 'files', 'team', 'feed'];
const client = await testApi(features);
const signIn = (name: string) => client().signIn(name);
const newest = async (by: TestClient) => (await by.get('/feeds?take=1')).body.list[0];
const document = (attributes: object) => ({ data: { type: 'maintenance_request', attributes } });

it('is told to whoever has to do something next, by their own number and with buttons as long as they help', async () => {
  const [landlord, pro, tenant] = await Promise.all(['landlord', 'pro', 'tenant'].map(signIn));
  const tap = { title: 'Tap drips', category_id: 129, priority: 2, initiated_at: '2027-01-04', property_id: 1, unit_id: 101 };
  expect((await tenant!.post('/maintenances', document(tap))).status).toBe(200);
  const reported = await newest(landlord!);
  expect(reported).toMatchObject({ type: FeedType.NewMaintenanceRequest, details: { show_add_service_pro_buttons: true } });

  const number = reported.details.maintenance_request_id;
  const toDiego = { item: { id: 400 }, type: AssigneeType.Professional, shared: true };
  expect((await landlord!.patch(`/maintenances/${number}`, document({ assignee: toDiego }))).status).toBe(200);
  expect(await newest(landlord!)).toMatchObject({ id: reported.id, details: { show_add_service_pro_buttons: false } });

  // Whoever brings somebody into the conversation knows it.
  const unread = async (by: TestClient) =>
    (await by.get('/messenger/threads?channel=maintenance_requests')).body.data[0].meta.unread_messages_count;
  expect([await unread(landlord!), await unread(tenant!)]).toEqual([0, 1]);

  const given = await newest(pro!);
  expect(given).toMatchObject({ type: FeedType.NewMaintenanceRequest, details: { creator_name: 'Olivia Bennett' } });
  // As the pages of all call it.
  expect(given.details.maintenance_request_number).toBe(reported.details.maintenance_request_number);
  const own = given.details.maintenance_request_id;
  expect(own).not.toBe(number);
  expect((await pro!.put(`/maintenance_requests/${own}/resolve`, { has_returned_key: true })).status).toBe(200);
  expect(await newest(landlord!)).toMatchObject({ type: FeedType.MaintenanceResolved, details: { maintenance_request_id: number } });

  await landlord!.put(`/maintenance_requests/${number}/resolve`, { has_returned_key: true });
  expect(await newest(tenant!)).toMatchObject({ type: FeedType.TenantMaintenanceResolved, details: { resolver_name: 'Olivia Bennett' } });

  // What is gone leaves its text.
  expect(await landlord!.delete(`/maintenance_requests/${number}`)).toMatchObject({ status: 200 });
  expect((await newest(landlord!)).details).toMatchObject({ maintenance_request_id: null, maintenance_request_title: 'Tap drips' });
});

it('tells colleagues of each other’s work, once and by name, and nobody of their own', async () => {
  const [landlord, member] = [await client('team').signIn('landlord'), await client('team').signIn('member')];
  const actions = { view: true, create: true, edit: true };
  const permissions = ['properties', 'workorders'].map((section) => ({ section, actions }));
  await landlord.patch('/dev/accounts', { email: 'member@demo.test', permissions });
  const tap = { title: 'Tap drips', category_id: 129, priority: 2, initiated_at: '2027-01-04', property_id: 1, unit_id: 101 };
  const { id } = (await member.post('/maintenances', document(tap))).body.data;
  const move = (by: TestClient, status: MaintenanceStatus) => by.patch(`/maintenances/${id}`, document({ status }));
  await landlord.patch(`/maintenances/${id}`, document({ assignee: { item: { id: 3 }, type: AssigneeType.Landlord, shared: false } }));
  await move(member, MaintenanceStatus.InReview);
  await move(landlord, MaintenanceStatus.InProgress);
  await member.put(`/maintenance_requests/${id}/resolve`, { has_returned_key: true });
  await landlord.post('/maintenance_requests/default_assignees', { property_id: 1, type: AssigneeType.Landlord, assignee_id: 3 });
  await landlord.post('/maintenances', document({ ...tap, title: 'Fan' }));
  const bell = async (by: TestClient) => {
    const { list } = (await by.get('/feeds')).body;
    return list.flatMap(({ details, type }: { details: Record<string, unknown>; type: FeedType }) =>
      details['maintenance_request_title'] === tap.title ? type : [],
    );
  };
  expect(await bell(member)).toEqual([FeedType.NewMaintenanceRequest]);
  await landlord.put('/landlord/team/3', { allowedProperties: [2] });
  expect(await bell(member)).toEqual([]);
  await move(landlord, MaintenanceStatus.New);

  const mails = (await landlord.get('/dev/mail')).body as Record<'to' | 'subject' | 'text' | 'link', string>[];
  expect(mails.map(({ to, subject, text }) => [to, subject, text]).reverse()).toEqual([
    [
      'landlord@demo.test',
      'New maintenance request',
      expect.stringMatching(/from Nina Castillo regarding Tap drips for Linden House\. Check/),
    ],
    [
      'member@demo.test',
      'Request assigned to you',
      `Olivia Bennett has assigned you the maintenance request #${id} regarding Tap drips for Linden House. Check it out!`,
    ],
    ['landlord@demo.test', 'Work to review', expect.stringMatching(/^Nina Castillo has .* Linden House/)],
    ['member@demo.test', 'In progress: Tap drips', `Request #${id}, changed by Olivia Bennett\nLinden House`],
    ['landlord@demo.test', 'Request resolved', expect.stringMatching(/^Nina Castillo has .* Linden House/)],
    ['member@demo.test', 'New maintenance request', expect.stringMatching(/from Olivia Bennett regarding Fan .* It is assigned to you\./)],
  ]);
  expect(mails.slice(1).every(({ link }) => link.endsWith(`/maintenance/${id}/view`))).toBe(true);
  const { MaintenanceResolved, NewMaintenanceRequest } = FeedType;
  expect(await bell(landlord)).toEqual([MaintenanceResolved, MaintenanceResolved, NewMaintenanceRequest]);
});
