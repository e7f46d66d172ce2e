import { testApi } from '../testing/test-api';
import { invalid } from './errors';
import { type RowOf, resource, routes, seeds } from './feature';
import { list, maybe, nullable, number, optional, record, text } from './fields';
import { entries } from './nested';

interface TripRecord {
  type: 'trip';
  attributes: {
    name: string;
    tags: string[];
    contact: { name: string; phone: string | null } | null;
    stops: { id: number; town: string; nights: number; sights?: string[] }[];
  };
}

type Trip = RowOf<TripRecord> & { accountId: number };

const trips = resource<Trip, TripRecord>({ type: 'trip', visible: () => true });

const fields = {
  name: text(20),
  tags: list(text(9)),
  contact: nullable(record({ name: text(9), phone: maybe(text(9)) })),
  stops: entries({ town: text(9), nights: number(1, 9), sights: optional(list(text(9))) }, 3),
};

const trip = {
  id: 1,
  accountId: 1,
  name: 'Coast',
  tags: ['sea', 'sun'],
  contact: { name: 'Ann', phone: '1' },
  stops: [
    { id: 11, town: 'Rye', nights: 1, sights: ['pier'] },
    { id: 12, town: 'Hove', nights: 2 },
  ],
};

/** The stop with which it takes longer than a week. */
const tooLate = (stops: Trip['stops']) =>
  stops.findIndex((_stop, index) => stops.slice(0, index + 1).reduce((sum, { nights }) => sum + nights, 0) > 7);

const client = await testApi(
  [],
  [
    trips,
    seeds(trips, () => [trip]),
    routes((api) => {
      api.resource('/trips', trips, {
        fields,
        change: (row, sent, call) => {
          const late = tooLate(sent.stops ?? row.stops);
          if (late >= 0) throw invalid({ [`stops.${late}.nights`]: 'The trip is too long.' });
          return call.store.change(trips, row.id, sent as Partial<Trip>);
        },
      });
      api.put('/trips/:id/unread', (call) => call.body({ tags: fields.tags }));
    }),
  ],
);

let stores = 0;
/** What two people send, one after the other, who have both opened the same trip. */
async function send(...bodies: object[]) {
  const user = await client(`merge${++stores}`).signIn('landlord');
  const answers = [];
  for (const attributes of bodies) answers.push(await user.patch('/trips/1', { data: { type: 'trip', id: '1', attributes } }));
  const { accountId: _account, id: _id, ...before } = trip;
  const { body } = await user.get('/trips/1');
  return { status: answers.map(({ status }) => status), errors: answers.at(-1)?.body.errors, before, after: body.data.attributes };
}

const [rye, hove] = trip.stops;
const deal = { town: 'Deal', nights: 1 };
const id = expect.any(Number);

it.each<[what: string, one: object, other: object, expected: object]>([
  ['different fields', { name: 'Hills' }, { tags: [] }, { name: 'Hills', tags: [] }],
  ['the same field: the later one holds', { name: 'Hills' }, { name: 'Lakes' }, { name: 'Lakes' }],
  ['parts of a group', { contact: { phone: '2' } }, { contact: { name: 'Ben' } }, { contact: { name: 'Ben', phone: '2' } }],
  [
    'a new entry and a changed one',
    { stops: { added: { 2: deal } } },
    { stops: { changed: { 0: { id: 11, nights: 3 } } } },
    { stops: [{ ...rye, nights: 3 }, hove, { ...deal, id }] },
  ],
  [
    'the same entry',
    { stops: { changed: { 1: { id: 12, town: 'Ely' } } } },
    { stops: { changed: { 1: { id: '12', nights: 3 } } } },
    { stops: [rye, { id: 12, town: 'Ely', nights: 3 }] },
  ],
  ['two removed entries', { stops: { removed: [11] } }, { stops: { removed: [12, 11] } }, { stops: [] }],
  [
    'a list within an entry',
    { stops: { changed: { 0: { id: 11, sights: { added: { 1: 'mill' } } } } } },
    { stops: { changed: { 0: { id: 11, sights: { added: { 1: 'moat' }, removed: ['pier'] } } } } },
    { stops: [{ ...rye, sights: ['mill', 'moat'] }, hove] },
  ],
  ['plain values', { tags: { added: { 2: 'food' } } }, { tags: { added: { 2: 'food' }, removed: ['sun'] } }, { tags: ['sea', 'food'] }],
  ['an order and a new value', { tags: { added: { 2: 'food' } } }, { tags: { order: ['sun', 'sea'] } }, { tags: ['sun', 'sea', 'food'] }],
  ['a whole list', { tags: { added: { 2: 'food' } } }, { tags: ['art'] }, { tags: ['art'] }],
])('merges %s', async (_what, one, other, expected) => {
  const { status, before, after } = await send(one, other);
  expect([status, after]).toEqual([[200, 200], { ...before, ...expected }]);
});

it.each<[what: string, one: object, other: object, errors: object]>([
  [
    'an entry that somebody has deleted',
    { stops: { removed: [11] } },
    { stops: { changed: { 0: { id: 11, nights: 2 } } } },
    { 'stops.0': ['Somebody has deleted this in the meantime. Add it anew if you still need it.'] },
  ],
  [
    'a wrong field, by its place in the form',
    { stops: { removed: [11] } },
    { stops: { changed: { 1: { id: 12, nights: 0 } }, added: { 2: { town: 'Deal' } } } },
    { 'stops.1.nights': ['Must be a number from 1 to 9.'], 'stops.2.nights': ['Required field'] },
  ],
  [
    'what is wrong only together with the changes of others',
    { stops: { removed: [11], changed: { 1: { id: 12, nights: 7 } } } },
    { stops: { added: { 2: deal } } },
    { 'stops.2.nights': ['The trip is too long.'] },
  ],
  ['too many', { stops: { added: { 2: deal } } }, { stops: { added: { 2: deal } } }, { stops: ['There can be 3 at most.'] }],
])('refuses %s, and saves nothing of it', async (_what, one, other, errors) => {
  const { after } = await send(one);
  const refused = await send(one, { name: 'Lakes', ...other });
  expect([refused.errors, refused.after.name, refused.after.stops.length]).toEqual([errors, 'Coast', after.stops.length]);
});

it('says that a feature merges into a record that it has not read', async () => {
  const user = await client().signIn('landlord');
  expect((await user.put('/trips/1/unread', { tags: { removed: ['sea'] } })).status).toBe(501);
});
