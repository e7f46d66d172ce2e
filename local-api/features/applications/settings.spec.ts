import { type TestClient, testApi } from '../../testing/test-api';
import { defaultCustomization } from './settings';

const client = await testApi(['applications', 'listings', 'screenings', 'properties', 'documents', 'files']);
const SETTINGS = '/applications/settings';
const QUESTIONS = '/applications/questions';

const settings = (attributes: object) => ({ data: { type: 'application_user_setting', attributes } });
const question = (attributes: object) => ({ data: { type: 'application_screening_question', attributes } });
const answer = { is_tick_required: true, is_answer_required_after_yes: false, is_answer_required_after_no: false };

const read = async (user: TestClient) => {
  const { body } = await user.get(`${SETTINGS}?include=application_files`);
  return { ...body.data.attributes, meta: body.meta, files: (body.included ?? []).map((file: { id: string }) => Number(file.id)) };
};
const idsOf = async (user: TestClient): Promise<number[]> =>
  (await user.get(QUESTIONS)).body.data.map(({ id }: { id: string }) => Number(id));

it('asks applicants from then on', async () => {
  const landlord = await client().signIn('landlord');
  const renter = await client().signIn('tenant');
  const start = async () => {
    const { application_id } = (await renter.post('/applications/apply', { listing_id: 1 })).body;
    const { body } = await renter.get(`/applications/${application_id}?include=blank_documents`);
    await renter.delete(`/applications/${application_id}`);
    return { ...body.data.attributes, documents: body.included.map(({ attributes }: { attributes: { name: string } }) => attributes.name) };
  };
  const before = await start();
  expect([before.answers.length, before.signature_required, before.documents]).toEqual([4, true, ['House rules.pdf', 'Pet agreement.pdf']]);
  await landlord.patch(`${QUESTIONS}/5`, { data: { type: 'application_screening_question', id: '5', attributes: { is_show: true } } });
  await landlord.patch(SETTINGS, settings({ agreement_enabled: false }));
  const after = await start();
  expect([after.answers.length, after.signature_required, after.agreement]).toEqual([5, false, null]);
});

it('keeps what two members of a team have changed in the same template', async () => {
  const pm = await client().signIn('pm');
  expect(await read(pm)).toMatchObject({ customizations: defaultCustomization, files: [], fee_enabled: false });
  const change = (customizations: object) => pm.patch(SETTINGS, settings({ customizations }));
  await change({ pets: { shown: false } });
  await change({ references: { minimum_records: 2, fields: { email: { required: true } } } });
  const { customizations, meta } = await read(pm);
  expect(customizations).toEqual({
    ...defaultCustomization,
    pets: { ...defaultCustomization.pets, shown: false },
    references: { shown: false, minimum_records: 2, fields: { ...defaultCustomization.references.fields, email: { required: true } } },
  });
  expect(meta.default_customization).toEqual(defaultCustomization);
  expect((await change({ incomes: { minimum_records: 6 } })).body.errors).toHaveProperty(['customizations.incomes.minimum_records']);
});

it.each([
  [{ fee_enabled: true }, ['fee_amount']],
  [{ fee_enabled: true, fee_amount: 0.99 }, ['fee_amount']],
  [{ fee_enabled: true, fee_amount: 1 }, []],
  [{ agreement_enabled: true, agreement: '<p>&nbsp;</p>' }, ['agreement']],
  [{ agreement_enabled: true, agreement: '<p>No smoking</p>' }, []],
])('refuses an agreement or a fee that says nothing: %o', async (sent, errors) => {
  const { body } = await (await client().signIn('pm')).patch(SETTINGS, settings(sent));
  expect(Object.keys(body.errors ?? {})).toEqual(errors);
});

it('adds and removes documents beside those that a colleague has added meanwhile', async () => {
  const landlord = await client().signIn('landlord');
  const { files } = await read(landlord);
  await landlord.put(`${SETTINGS}/files`, { files: { removed: [files[0]] } });
  expect((await read(landlord)).files).toEqual([files[1]]);
  const { updated_at } = await read(landlord);
  await landlord.patch(`${SETTINGS}/last_updated`, settings({}));
  expect((await read(landlord)).updated_at > updated_at).toBe(true);
  expect((await (await client().signIn('pm')).put(`${SETTINGS}/files`, { files: [{ id: files[1] }] })).status).toBe(422);
});

it('takes 20 questions of 200 characters, and any order of exactly these', async () => {
  const landlord = await client().signIn('landlord');
  const add = (text: string) => landlord.post(QUESTIONS, question({ ...answer, question: text }));
  expect((await add('x'.repeat(201))).status).toBe(422);
  const { body } = await add('x'.repeat(200));
  expect(body.data.attributes).toEqual({ ...answer, is_show: true, question: 'x'.repeat(200) });
  const ids = await idsOf(landlord);
  expect(ids.at(-1)).toBe(Number(body.data.id));

  const arrange = async (order: readonly number[]) => (await landlord.put(`${QUESTIONS}/positions`, order)).status;
  const order = [...ids].reverse();
  expect(await arrange(order)).toBe(200);
  expect(await Promise.all([order.slice(1), [...order, 99], [order[0]!, ...order.slice(0, -1)]].map(arrange))).toEqual([422, 422, 422]);
  expect(await idsOf(landlord)).toEqual(order);

  for (let count = ids.length; count < 20; count++) expect((await add('One more?')).status).toBe(200);
  expect((await add('Too many?')).status).toBe(422);
});

it('lets the assistant look, and nobody else in', async () => {
  const [assistant, landlord, tenant] = await Promise.all(['assistant', 'landlord', 'tenant'].map((name) => client().signIn(name)));
  const change = question({ is_show: false });
  const tried = async (user: TestClient) => [
    (await user.get(SETTINGS)).status,
    (await user.patch(SETTINGS, settings({ fee_enabled: false }))).status,
    (await user.put(`${QUESTIONS}/positions`, [])).status,
    (await user.patch(`${QUESTIONS}/1`, change)).status,
  ];
  expect(await tried(assistant!)).toEqual([200, 403, 403, 403]);
  expect(await tried(tenant!)).toEqual([403, 403, 403, 403]);
  expect((await (await client().signIn('pm')).patch(`${QUESTIONS}/1`, change)).status).toBe(404);
  expect((await landlord!.patch(`${QUESTIONS}/1`, change)).status).toBe(200);
});
