import { testApi } from '../testing/test-api';
import { resource, routes, seeds } from './feature';
import type { Row } from './store';

interface StoneRecord {
  type: 'stone';
  attributes: { weight: number };
}

const stones = resource<Row, StoneRecord>({
  type: 'stone',
  visible: () => true,
  attributes: {
    weight: ({ id }, { data, registry }) => {
      // Somebody else takes one away while the long list is written.
      if (id === 2) registry.storeOf(data).remove(stones, 9000);
      const end = performance.now() + 0.05;
      while (performance.now() < end);
      return id;
    },
  },
});

const client = await testApi(
  [],
  [
    stones,
    seeds(stones, () => Array.from({ length: 12_000 }, (_, index) => ({ id: index + 1 }))),
    routes((api) => {
      api.resource('/stones', stones);
      api.records('/plain_stones', stones);
    }),
  ],
);

it.each(['stones', 'plain_stones'])('answers others while a long list of %s is written, which ends at 9,999', async (path) => {
  const landlord = await client(path.replace('_', '-')).signIn('landlord');
  const arrived: string[] = [];
  const ask = async (take: number) => {
    const { body } = await landlord.get(`/${path}?take=${take}`);
    arrived.push(`${take}`);
    return body;
  };
  const [{ data, list = data, meta, pagination = meta.pagination }] = await Promise.all([ask(100_000), ask(1)]);
  expect(arrived).toEqual(['1', '100000']);
  expect(pagination).toMatchObject({ per_page: 9999, total: 12_000, total_pages: 2 });
  expect(list.map(({ id }: Row) => Number(id))).toEqual(Array.from({ length: 9999 }, (_, index) => index + 1).filter((id) => id !== 9000));
});
