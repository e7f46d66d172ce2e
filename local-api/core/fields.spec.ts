/*
 * Posts good and bad values to a small API of its own and compares the answers with what rows
 * would hold or forms would show. One signed-in client serves all tests, against a single seeded
 * bill and a few routes built on the same kinds of fields. Wrong values must come back as 422 with
 * errors by path, while undeclared keys end in 501. No test adds a bill, so none relies on another
 * having run.
 */
import type { UserRecord } from '@app/core/user/user';
import { testApi } from '../testing/test-api';
import { type RowOf, resource, routes, seeds } from './feature';
import {
  choice,
  date,
  dateTime,
  type Fields,
  idOf,
  list,
  maybe,
  money,
  nullable,
  number,
  optional,
  record,
  recordOf,
  richText,
  text,
  whole,
  yesNo,
} from './fields';

interface BillRecord {
  type: 'bill';
  attributes: { name: string };
  relations: { payer: UserRecord | null };
}

/**
 * `name` comes with `RowOf`. `payerId` is no attribute of the record, so the declaration below
 * must list it under `hidden` or it won't compile.
 */
interface Bill extends RowOf<BillRecord> {
  payerId: number | null;
}

const bills = resource<Bill, BillRecord>({
  type: 'bill',
  visible: () => true,
  hidden: { payerId: true },
  relations: { payer: { of: 'user', one: 'payerId' } },
});

/**
 * Only `name` is required, so a case can send one other field beside a good name and expect a
 * single error.
 */
const fields = {
  name: text(5),
  code: optional(text(9, 3)),
  note: optional(text(5, 0)),
  memo: optional(richText(3)),
  total: optional(number(0.5, 10)),
  rent: optional(money),
  parts: optional(whole(1, 9)),
  paid: optional(yesNo),
  state: optional(choice(['open', 7])),
  due: maybe(date),
  sent: optional(dateTime),
  payer: optional(idOf('user')),
  items: optional(list(record({ amount: number(0, 100) }))),
  shares: optional(recordOf(number(0, 1))),
} satisfies Fields;

const client = await testApi(
  [],
  [
    bills,
    seeds(bills, () => [{ id: 1, name: 'Water', payerId: null }]),
    routes((api) => {
      // Answers with the values as they were read, which lets the tests compare them directly.
      api.post('/bills/check', (call) => call.body(fields));
      // Never reads its body, yet a sent key must still be refused.
      api.post('/bills/ignore', () => undefined);
      api.resource('/bills', bills, {
        fields: { name: text(5), payerId: nullable(idOf('user')) },
        create: (sent, { store }) => store.add(bills, sent),
        change: (bill, sent, { store }) => store.change(bills, bill.id, sent),
      });
    }),
  ],
);
const landlord = await client().signIn('landlord');

type Wrong = [sent: object, path: string, text: string];

// `<p>Rent</p>` fails because four characters remain without the tags, and 1.005 because it has a
// fraction of a cent. `[5]` fails since only texts are turned into numbers.
it.each<Wrong>([
  [{ name: undefined }, 'name', 'Required field'],
  [{ name: null }, 'name', 'Required field'],
  [{ name: ' ' }, 'name', 'Required field'],
  [{ name: 'Garbage' }, 'name', 'Must be a text of at most 5 characters.'],
  [{ name: { a: 1 } }, 'name', 'Must be a text of at most 5 characters.'],
  [{ code: 'ab' }, 'code', 'Must be a text of 3 to 9 characters.'],
  [{ memo: '<p>Rent</p>' }, 'memo', 'Must be a text of at most 3 characters.'],
  [{ total: 0.4 }, 'total', 'Must be a number from 0.5 to 10.'],
  [{ total: 'x' }, 'total', 'Must be a number from 0.5 to 10.'],
  ...[0, -1, 1.005, '0.001', 80_000_000_000_000, 'ten', [5]].map((rent): Wrong => [{ rent }, 'rent', expect.stringContaining('0.01')]),
  [{ parts: 1.5 }, 'parts', 'Must be a whole number from 1 to 9.'],
  [{ paid: 'maybe' }, 'paid', 'Must be yes or no.'],
  [{ state: 'closed' }, 'state', 'Choose one of the offered values.'],
  [{ due: '2026-02-30' }, 'due', 'Must be a date, as MM/DD/YYYY.'],
  [{ due: { toString: 1 } }, 'due', 'Must be a date, as MM/DD/YYYY.'],
  [{ sent: '2026-02-01' }, 'sent', 'Must be a date with a time.'],
  // The account of somebody else.
  [{ payer: 2 }, 'payer', 'This record does not exist.'],
  [{ items: {} }, 'items', 'Must be a list.'],
  [{ items: [{ amount: -1 }] }, 'items.0.amount', 'Must be a number from 0 to 100.'],
  [{ shares: { Ada: 2 } }, 'shares.Ada', 'Must be a number from 0 to 1.'],
])('refuses %o', async (wrong, path, text) => {
  // The wrong value is spread last, so it also replaces the good name.
  const { status, body } = await landlord.post('/bills/check', { name: 'Water', ...wrong });
  expect([status, body.errors]).toEqual([422, { [path]: [text] }]);
});

// `constructor` exists on every plain object by inheritance, so this case holds only while the
// check looks at own keys.
it.each([
  ['/bills/check', { name: 'Water', colour: 'red' }, 'colour'],
  ['/bills/check', { name: 'Water', items: [{ amount: 1, constructor: 1 }] }, 'items.0.constructor'],
  ['/bills/ignore', { name: 'Water' }, 'name'],
  ['/bills', { data: { type: 'bill', attributes: { name: 'Water', accountId: 2 } } }, 'accountId'],
])('%s refuses what nobody has declared of %o', async (path, sent, field) => {
  const { status, body } = await landlord.post(path, sent);
  expect([status, body.message]).toEqual([501, expect.stringContaining(`"${field}"`)]);
});

it('gives values as rows hold them, whether they come from a form or as JSON', async () => {
  // The memo just fits its limit of 3: the tags go and `&amp;` counts as one character, leaving "R
  // D".
  const row = { name: 'Water', note: '', memo: '<p>R&amp;D</p>', total: 2.5, parts: 3, paid: false, rent: 1.1 };
  const typed = { ...row, state: 7, due: null, payer: 3, sent: '2026-02-01 10:00:00' };
  const sent = {
    ...typed,
    total: '2.5',
    parts: '3',
    paid: '0',
    rent: '1.10',
    state: '7',
    due: '',
    payer: '3',
    sent: '2026-02-01T10:00:00.000Z',
  };
  // Values already in the form of rows must pass unchanged.
  expect((await landlord.post('/bills/check', typed)).body).toEqual(typed);
  expect((await landlord.post('/bills/check', sent)).body).toEqual(typed);

  // New York, where the account is, has five hours less.
  const dates = { name: 'Water', due: '02/01/2026', sent: '02/01/2026 05:00' };
  // 05:00 in New York in winter is 10:00 in UTC.
  expect((await landlord.post('/bills/check', dates)).body).toMatchObject({ due: '2026-02-01', sent: '2026-02-01 10:00:00' });
});

it('asks a new record for all its fields, a change for none', async () => {
  const document = { data: { type: 'bill', attributes: {}, relationships: { payer: { data: { type: 'user', id: '2' } } } } };
  const { status, body } = await landlord.post('/bills', document);
  // Both errors arrive together, and `payerId` is reported under the client's name, `payer`.
  expect([status, body.errors]).toEqual([422, { name: ['Required field'], payer: ['This record does not exist.'] }]);
  expect((await landlord.patch('/bills/1', { data: { type: 'bill', attributes: {} } })).status).toBe(200);
});
