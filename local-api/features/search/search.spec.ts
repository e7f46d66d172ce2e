import { GlobalSearchType } from '@app/shell/search/global-search';
import { type RowOf, resource, seeds } from '../../core/feature';
import { testApi } from '../../testing/test-api';
import { searched } from './searched.part';

interface PlaceRecord {
  type: 'house' | 'visit';
  section: 'properties' | 'leads';
  attributes: { name: string; street: string };
}

interface Place extends RowOf<PlaceRecord> {
  accountId: number;
}

const houses = resource<Place, PlaceRecord>({
  type: 'house',
  section: 'properties',
  visible: ({ accountId }, { me }) => accountId === me.accountId,
});
const visits = resource<Place, PlaceRecord>({ type: 'visit', section: 'leads', visible: () => true });
const place = (id: number, accountId: number, name: string, street = '') => ({ id, accountId, name, street });

const client = await testApi(
  ['search'],
  [
    houses,
    visits,
    searched(visits, GlobalSearchType.Leads, ({ name }) => ({ system_type: 'visit', title: name })),
    searched(houses, GlobalSearchType.Properties, ({ id, name, street }) =>
      street === 'gone'
        ? undefined
        : {
            system_type: 'house',
            title: name,
            description: street,
            name: id === 5 ? 'Attic' : undefined,
            phone: id === 9 ? '15125550141' : null,
          },
    ),
    seeds(houses, () => [
      place(1, 1, 'Old Maple Court', '7 <Oak> Road'),
      place(2, 1, 'Corner House', '12 Maple Street'),
      place(3, 1, 'Maple 10'),
      place(4, 1, 'Maple 9'),
      place(5, 1, 'Maple Attic'),
      place(6, 1, 'Maple Barn', 'gone'),
      place(7, 2, 'Maple Hall'),
      place(8, 1, 'Villa García', 'Rue de l’Église'),
      place(9, 1, 'Łódź Lofts'),
      place(10, 1, "O'Hara Court"),
    ]),
    seeds(visits, () => [place(1, 1, 'Maple Visit')]),
  ],
);
const landlord = await client().signIn('landlord');
const search = async (text: string, user = landlord, rest = 'limit=10') =>
  (await user.get(`/landlord/search?q=${encodeURIComponent(text)}&${rest}`)).body;
const titles = ({ list }: { list: { title: string }[] }) => list.map(({ title }) => title);

it.each([
  ['maple', ['Maple 9', 'Maple 10', 'Maple Visit', 'Old Maple Court', 'Corner House']],
  ['MAP  att', ['Maple Attic']],
  ['12 maple', ['Corner House']],
  ['aple', []],
  ['...', []],
  ['lodz', ['Łódź Lofts']],
  ['(512) 555-0141', ['Łódź Lofts']],
  ['555 0141', ['Łódź Lofts']],
  ['0141', []],
  ['ohara', ["O'Hara Court"]],
  ['hara court', ["O'Hara Court"]],
])('finds by the beginnings of words, the best first: "%s"', async (text, found) => {
  expect(titles(await search(text))).toEqual(found);
});

it('marks what matches, and escapes everything else', async () => {
  expect((await search('court oak')).list).toEqual([
    {
      type: 'properties',
      system_type: 'house',
      relation_id: 1,
      main_search: 'Old Maple Court',
      relation_item: null,
      title: 'Old Maple Court',
      description: '7 <Oak> Road',
      highlight: { title: ['Old Maple <b>Court</b>'], description: ['7 &lt;<b>Oak</b>&gt; Road'] },
    },
  ]);
});

it('finds without accents what is written with them, and the other way round', async () => {
  const marked = { title: ['Villa <b>García</b>'], description: ['Rue de l’<b>Égl</b>ise'] };
  for (const text of ['garcia egl', 'GÁRCÍA ÉGL', 'garci\u0301a egl'])
    expect((await search(text)).list).toMatchObject([{ highlight: marked }]);
});

it('answers page by page', async () => {
  const { list, pagination } = await search('maple', landlord, 'limit=2&page=3');
  expect(titles({ list })).toEqual(['Corner House']);
  expect(pagination).toEqual({ current_page: 3, last_page: 3, total: 5 });
});

it('finds for team members what they may see, and nothing for other roles', async () => {
  expect(titles(await search('maple', await client().signIn('member')))).toEqual([
    'Maple 9',
    'Maple 10',
    'Old Maple Court',
    'Corner House',
  ]);
  expect((await (await client().signIn('tenant')).get('/landlord/search?q=maple&limit=10')).status).toBe(403);
});
