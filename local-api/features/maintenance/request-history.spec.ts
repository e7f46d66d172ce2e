import { EntityKind } from '@app/core/model/entity-kind';
import { testApi } from '../../testing/test-api';

const client = await testApi([
  ...['maintenance', 'equipment', 'properties', 'contacts', 'leases', 'messenger', 'files', 'team', 'accounting'],
  ...['timeline', 'calendar', 'tasks', 'inspections', 'search', 'exports'],
]);
const as = async (name: string) => client().signIn(name);
type Client = Awaited<ReturnType<typeof as>>;

const edit = (who: Client, id: number, attributes: object) =>
  who.patch(`/maintenances/${id}`, { data: { type: 'maintenance_request', attributes } });
const numberOf = async (who: Client, original: number) => {
  const { body } = await who.get('/maintenance_requests?take=100&fields[maintenance_request]=original_id');
  return Number(body.data.find((each: { attributes: { original_id: number } }) => each.attributes.original_id === original)?.id);
};
const told = async (who: Client, id: number): Promise<string[]> => {
  const { body } = await who.get(`/timeline?entity_id=${id}&entity_type=${EntityKind.Workorder}`);
  return body.list.map(({ action_text }: { action_text: string }) => action_text.replace(/<\/?b>/g, ''));
};
const linesIn = async (who: Client, request: number): Promise<string[]> => {
  const { body } = await who.get('/messenger/threads?channel=maintenance_requests&take=100');
  const { id } = body.data.find((thread: { maintenance_request: { id: number } }) => thread.maintenance_request.id === request);
  const { data } = (await who.get(`/messenger/threads/${id}/messages`)).body;
  return data.map((line: { system_type: string; sender_name: string }) => `${line.sender_name} ${line.system_type}`);
};
const toDiego = { item: { id: 205 }, type: 'UserClient', shared: true };

it('everybody who has a request has a history of it, with notes of their own', async () => {
  const [pm, pro] = [await as('pm'), await as('pro')];
  await edit(pm, 1206, { assignee: toDiego });
  const own = await numberOf(pro, 1206);
  await pro.post('/notes', { entity_id: own, entity_type: EntityKind.Workorder, text: 'Bring the long ladder' });
  await pro.put(`/maintenance_requests/${own}/resolve`, {
    has_returned_key: false,
    comment: { text: 'New <valve>', copy_to_messenger: false },
  });
  const report = 'Diego Moreno reported the work as done: New &lt;valve&gt;';
  expect(await told(pm, 1206)).toEqual([report, 'Marcus Reed assigned this request to Diego Moreno', 'Marcus Reed added this request']);
  expect(await told(pro, own)).toEqual([report, 'Diego Moreno wrote a note', 'Marcus Reed shared this request with you']);
});

it('a history names nobody whom the landlord hides', async () => {
  const [pro, tenant] = [await as('pro'), await as('tenant')];
  await edit(tenant, await numberOf(tenant, 1102), { files: [] });
  expect(await told(pro, await numberOf(pro, 1102))).toEqual([
    'Somebody changed this request',
    'Olivia Bennett changed the status to In progress',
    'Olivia Bennett added this request',
  ]);
});

it('says in the conversation who has come and gone, and lets nobody write who has gone', async () => {
  const [pm, pro] = [await as('pm'), await as('pro')];
  await edit(pm, 1207, { assignee: toDiego });
  expect(await linesIn(pm, 1207)).toEqual(['Diego Moreno join_conversation']);
  await edit(pm, 1207, { assignee: null });
  expect(await linesIn(pm, 1207)).toEqual(['Diego Moreno join_conversation', 'Diego Moreno left_conversation']);
  const { body } = await pro.get('/messenger/threads?channel=maintenance_requests&take=100');
  const thread = body.data.find((each: { maintenance_request: { title: string } }) =>
    each.maintenance_request.title.startsWith('Refrigerator'),
  );
  expect((await pro.post(`/messenger/threads/${thread.id}/messages`, { body: 'Hello?' })).status).toBe(403);
});

it('what is due stands in the calendars of landlord and service pro, until it is closed', async () => {
  const [pm, pro] = [await as('pm'), await as('pro')];
  const due = async (who: Client) => {
    const { body } = await who.get('/calendar/events?start_date=2099-05-01&view=month&type[]=maintenance_reminder');
    return body.list.map(({ details }: { details: { title: string } }) => details.title);
  };
  await edit(pm, 1203, { due: '2099-05-12' });
  expect([await due(pm), await due(pro)]).toEqual([['Gutter is loose'], ['Gutter is loose']]);
  await edit(pm, 1203, { status: 6 });
  expect([await due(pm), await due(pro)]).toEqual([[], []]);
});
