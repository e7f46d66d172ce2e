import { testApi } from '../testing/test-api';
import { type RowOf, resource, routes, seeds } from './feature';
import { containing, oneOf } from './rules';

interface NoteRecord {
  type: 'note';
  attributes: { title: string };
  filters: { search: string; title: string[] };
  sorts: 'title';
}

const notes = resource<RowOf<NoteRecord>, NoteRecord>({
  type: 'note',
  visible: () => true,
  filters: { search: containing(({ title }) => [title]), title: oneOf(({ title }) => title) },
  sorts: { title: ({ title }) => title },
});
const client = await testApi(
  ['equipment', 'files', 'properties'],
  [
    notes,
    seeds(notes, () => Array.from({ length: 25_000 }, (_, id) => ({ id: id + 1, title: `A note of day ${id % 1000}` }))),
    routes((api) => api.resource('/notes', notes)),
  ],
);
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
  ['a long list that is sorted by the same over and over', 200, () => landlord.get(`/notes?sort=${Array(2500).fill('title').join()}`)],
  ['a search of ten pages in it', 200, () => landlord.get(`/notes?filter[search]=${'a+'.repeat(7000)}`)],
  ['one for many values', 200, () => landlord.get(`/notes?${Array.from({ length: 700 }, (_, day) => `filter[title]=${day}`).join('&')}`)],
])('keeps nobody waiting for %s', async (_what, expected, send) => {
  const sent = send();
  const before = performance.now();
  expect((await sent).status).toBe(expected);
  expect(performance.now() - before).toBeLessThan(3000);
});
