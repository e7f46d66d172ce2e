import { testApi } from '../testing/test-api';

const client = await testApi(['equipment', 'files', 'properties']);
const landlord = await client().signIn('landlord');

const equipment = (notes: string) => ({ data: { type: 'property_equipment', attributes: { notes } } });
const form = (count: number) => {
  const body = new FormData();
  for (let index = 0; index < count; index++) body.append(`file[${index}]`, 'x');
  return body;
};
const signInForm = 'a=1&'.repeat(250_000);

it.each<[what: string, status: number, send: () => Promise<{ status: number }>]>([
  ['a text that could be markup', 422, () => landlord.patch('/property/equipment/1', equipment('<'.repeat(900_000)))],
  ['a text longer than any', 413, () => landlord.patch('/property/equipment/1', equipment('x'.repeat(1_100_000)))],
  [
    'a field over and over',
    422,
    () => client().ask('POST', '/auth/login', signInForm, { 'content-type': 'application/x-www-form-urlencoded' }),
  ],
  ['a form of countless fields', 422, () => landlord.post('/files?type=1', form(30_000))],
  ['a list that leads in circles', 200, () => landlord.get(`/properties?include=${Array(5).fill('units.property').join('.')}`)],
  ['a list that leads in circles for ever', 422, () => landlord.get(`/properties?include=${Array(900).fill('units.property').join('.')}`)],
])('keeps nobody waiting for %s', async (_what, expected, send) => {
  const sent = send();
  const before = performance.now();
  expect((await sent).status).toBe(expected);
  expect(performance.now() - before).toBeLessThan(3000);
});
