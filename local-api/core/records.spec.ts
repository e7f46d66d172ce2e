/*
 * Declares a little api of leases, loans and properties and asks it over its routes, to pin down
 * how records are told, filtered, nested, computed on demand and guarded by rights. The
 * declarations and seeds become `parts`, from which `testApi` makes the clients; the last tests
 * hand them to a `Registry` directly. Tests that use the shared `landlord` see what earlier ones
 * have changed, so their order matters: the list with "Ann" has to be read before the name becomes
 * "Anna".
 */
import { testApi } from '../testing/test-api';
import { DataFolder } from './data';
import { type Resource, type RowOf, extend, propertyLimit, resource, routes, seeds } from './feature';
import { number, text } from './fields';
import { nested, saveNested } from './nested';
import { Registry } from './registry';
import { containing, countBy, counted, during, onDemand, oneOf } from './rules';

interface LeaseRecord {
  type: 'lease';
  section: 'leases';
  attributes: { name: string; status: 'open' | 'ended'; start: string; signed_at: string | null; loans_count?: number; archived?: boolean };
  relations: { property: PropertyRecord; loans: LoanRecord[]; meta: LeaseMetaRecord };
  filters: { search: string; status: string[]; start: object; signed_at: object; with_counts: 'loans'[]; with_meta: 'risk'[] };
  sorts: 'name';
  meta: { statuses: Record<string, number> };
}

/**
 * No rows stand behind it: the values are computed for a lease, and the id is that of the lease.
 * `risk` is there only on demand, and `is_insured` comes from `insurance`, not from `leases`
 * itself.
 */
interface LeaseMetaRecord {
  type: 'lease_meta';
  attributes: { days: number; risk?: number; is_insured?: boolean };
}

interface PropertyRecord {
  type: 'property';
  attributes: { name: string };
  relations: { open: LeaseRecord[]; newest: LeaseRecord | null; address: AddressRecord | null; rooms: RoomRecord[] };
}

interface AddressRecord {
  type: 'address';
  attributes: { street: string; city: string };
}

interface RoomRecord {
  type: 'room';
  attributes: { size: number };
}

interface LoanRecord {
  type: 'loan';
  attributes: { rate: number; yearly: number };
  filters: { rate: number };
}

interface Lease extends RowOf<LeaseRecord> {
  accountId: number;
  propertyId: number;
}

interface Property extends RowOf<PropertyRecord> {
  accountId: number;
}

interface Loan extends Omit<RowOf<LoanRecord>, 'yearly'> {
  accountId: number;
  leaseId: number;
}

/**
 * A made record without an id takes that of its owner, so the address of property 1 has id 1,
 * while the room keeps its own 7. `leases` is declared further down, which works because these
 * functions run only when a relation is followed.
 */
const properties = resource<Property, PropertyRecord>({
  type: 'property',
  property: 'id',
  visible: ({ accountId }, { me }) => accountId === me.accountId,
  relations: {
    open: { of: 'lease', found: ({ id }, { store }) => store.by(leases, 'propertyId', id).filter(({ status }) => status === 'open') },
    // Of another account, so nobody sees it.
    newest: { of: 'lease', found: (_property, { store }) => store.find(leases, 4) },
    address: { of: 'address', made: ({ name }) => (name === 'Mill' ? { street: 'Elm', city: 'Rye' } : null) },
    rooms: { of: 'room', made: () => [{ id: 7, size: 20 }] },
  },
});

/**
 * Has to stand above `leases`, where `counted` is handed this constant at once, not in a function
 * that runs later.
 */
const loans = resource<Loan, LoanRecord>({
  type: 'loan',
  visible: ({ accountId }, { me }) => accountId === me.accountId,
  hidden: { leaseId: true },
  attributes: { yearly: ({ rate }) => rate * 12 },
  filters: { rate: oneOf(({ rate }) => rate) },
});

/**
 * Grows with each computation of `risk`. The tests share it, so none that runs before the one
 * about costly values may ask for `risk`, or the 0 and 1 expected there fail.
 */
let computed = 0;
const leases: Resource<Lease, LeaseRecord> = resource<Lease, LeaseRecord>({
  type: 'lease',
  section: 'leases',
  property: 'propertyId',
  visible: ({ accountId }, { me }) => accountId === me.accountId,
  hidden: { propertyId: true },
  attributes: { loans_count: counted('loans', loans, 'leaseId') },
  relations: {
    property: { of: 'property', one: 'propertyId' },
    loans: { of: 'loan', by: 'leaseId' },
    meta: { of: 'lease_meta', attributes: { days: () => 365, risk: onDemand('risk', () => ++computed) } },
  },
  filters: {
    search: containing(({ name }) => [name]),
    status: oneOf(({ status }) => status),
    start: during(({ start }) => start),
    signed_at: during(({ signed_at }) => signed_at),
  },
  sorts: { name: ({ name }) => name },
  meta: { statuses: countBy('status', ({ status }) => status) },
});

/**
 * Adds to the `meta` that `leases` declares already. The two are merged because both have
 * `attributes` and the same `of`; with another `of` the registry would throw.
 */
const insurance = extend(leases, { relations: { meta: { of: 'lease_meta', attributes: { is_insured: () => true } } } });

const lease = { accountId: 1, propertyId: 1, status: 'open', start: '2026-03-01', signed_at: null } as const;
const parts = [
  ...[properties, loans, leases, insurance],
  seeds(properties, () => [
    { id: 1, accountId: 1, name: 'Mill' },
    { id: 2, accountId: 1, name: 'Barn' },
    { id: 3, accountId: 2, name: 'Farm' },
  ]),
  // In New York it is still the last day of February.
  seeds(leases, () => [
    { id: 1, ...lease, name: 'Ann', signed_at: '2026-03-01 03:00:00' },
    { id: 2, ...lease, name: 'Ben', status: 'ended', start: '2025-01-31' },
    { id: 3, ...lease, name: 'Cy', propertyId: 2 },
    { id: 4, ...lease, name: 'Dee', propertyId: 3, accountId: 2 },
  ]),
  seeds(loans, () => [
    { id: 1, accountId: 1, leaseId: 1, rate: 2 },
    { id: 2, accountId: 1, leaseId: 1, rate: 3 },
    { id: 3, accountId: 1, leaseId: 3, rate: 4 },
  ]),
  propertyLimit(({ me }) => (me.id === 3 ? new Set([2]) : undefined)),
  routes((api) => {
    api.resource('/leases', leases);
    api.resource('/properties', properties);
    api.records('/landlord/leases', leases, {
      include: ['meta', 'loans'],
      fields: { name: text(9), loans: nested('loan', { rate: number(0, 100) }) },
      // The loans are taken out of the fields, as they are rows of their own. The lease has to be
      // added first, because its loans are saved with `added` as their owner.
      create: ({ loans: sent, ...fields }, call) => {
        const added = call.store.add(leases, { ...lease, ...fields });
        saveNested(call, leases, added, 'loans', sent);
        return added;
      },
      change: (row, { loans: sent, ...fields }, call) => {
        saveNested(call, leases, row, 'loans', sent);
        return call.store.change(leases, row.id, fields);
      },
      remove: ({ id }, { store }) => store.remove(leases, id),
    });
    api.records('/property/:propertyId/leases', leases, {
      fields: { name: text(9), propertyId: number(1, 9) },
      // `propertyId` reaches `sent` from the path: the test below posts only a name to
      // `/property/2/leases`. It has to be spread after `lease`, whose 1 would win otherwise.
      create: (sent, { store }) => store.add(leases, { ...lease, ...sent }),
    });
    api.post('/leases/:id/end', { section: 'leases', action: 'view' }, (call) => void call.row(leases));
  }),
];

const client = await testApi([], parts);
const landlord = await client().signIn('landlord');
const names = ({ body }: { body: { list: { name: string }[] } }) => body.list?.map(({ name }) => name);
const range = (key: string, gte: string, lte: string) => `${key}[gte]=${gte}&${key}[lte]=${lte}`;

describe('plain records', () => {
  // Dee is missing from the full list, being of account 2. With `status=open` Ann and Cy remain,
  // and one to a page leaves Cy for page 2. A range includes both its ends: the single day
  // 2025-01-31 finds Ben. `signed_at` goes by the day in New York.
  it.each([
    ['', ['Ann', 'Ben', 'Cy']],
    ['search=n&sort=-name', ['Ben', 'Ann']],
    ['status=open&page=2&take=1', ['Cy']],
    [range('start', '2025-01-31', '2025-01-31'), ['Ben']],
    [range('start', '', '02/28/2026'), ['Ben']],
    [range('signed_at', '2026-02-28', '2026-02-28'), ['Ann']],
    [range('signed_at', '2026-03-01', ''), []],
  ])('are listed for "%s"', async (query, expected) => {
    expect(names(await landlord.get(`/landlord/leases?${query}`))).toEqual(expected);
  });

  // A name or choice that isn't declared gives 501; a declared filter with a value it can't read
  // gives 422, such as February 30 or a plain text where a range belongs.
  it.each([
    ['colour=red', 501],
    ['filter[status]=open', 501],
    ['with_meta=colour', 501],
    [range('start', '2026-02-30', ''), 422],
    ['start=2026', 422],
  ])('"%s" is refused: %d', async (query, status) => {
    expect((await landlord.get(`/landlord/leases?${query}`)).status).toBe(status);
  });

  it('come back as they were read, with the rows that belong to them', async () => {
    const { body } = await landlord.get('/landlord/leases/1');
    const [first, second] = body.loans;
    // Sends back all that was read, `yearly` and `meta` included, although the route takes only a
    // name and loans. Loan 1 is left out and so is removed, loan 2 is changed, and the one without
    // an id is added.
    const sent = { ...body, name: 'Anna', loans: [{ ...second, rate: 5 }, { rate: 6 }] };
    const changed = await landlord.ask('PUT', '/landlord/leases/1', sent);
    expect(changed.body).toEqual({
      ...sent,
      loans: [
        { id: 2, rate: 5, yearly: 60 },
        { id: expect.any(Number), rate: 6, yearly: 72 },
      ],
    });
    expect(changed.body.loans).not.toContainEqual(first);
  });

  it('are saved whole or not at all, with errors named by their paths', async () => {
    const create = (more: object) => landlord.post('/landlord/leases', { name: 'New', ...more });
    // The path in an array is one key with dots in it; given as a plain string, `toHaveProperty`
    // would look for `loans`, then `1`, then `rate`.
    expect((await create({ loans: [{ rate: 1 }, { rate: 'x' }] })).body.errors).toHaveProperty(['loans.1.rate']);
    // A loan of another lease.
    expect((await create({ loans: [{ rate: 1 }, { id: 3, rate: 1 }] })).body.errors).toHaveProperty(['loans.1.id']);
    expect((await create({ loans: [], colour: 'red' })).status).toBe(501);
    // None of the three refused tries may leave a lease behind, though `create` adds it before it
    // saves the loans.
    expect(names(await landlord.get('/landlord/leases?search=new'))).toEqual([]);
    const { body } = await create({ loans: [{ rate: 1 }] });
    expect((await landlord.delete(`/landlord/leases/${body.id}`)).status).toBe(200);
    expect((await landlord.get(`/landlord/leases/${body.id}`)).status).toBe(404);
  });
});

it('lists and creates below the record to which rows belong', async () => {
  expect(names(await landlord.get('/property/2/leases'))).toEqual(['Cy']);
  expect((await landlord.get('/property/2/leases/1')).status).toBe(404);
  // Of somebody else.
  expect((await landlord.get('/property/3/leases')).status).toBe(404);
  await landlord.post('/property/2/leases', { name: 'Eve' });
  expect(names(await landlord.get('/property/2/leases'))).toEqual(['Cy', 'Eve']);
});

it('follows relations that no key leads to', async () => {
  // Needs data apart from that of `landlord`, where Eve would be a second open lease of Barn.
  const user = await client('relations').signIn('landlord');
  const { body } = await user.get('/properties?include=open,newest,address,rooms&fields[lease]=name&fields[address]=city');
  const [mill, barn] = body.data.map(({ relationships }: { relationships: object }) => relationships);
  const rooms = { data: [{ type: 'room', id: '7' }] };
  expect(mill).toMatchObject({ newest: { data: null }, address: { data: { type: 'address', id: '1' } }, rooms });
  expect(barn).toMatchObject({ open: { data: [{ type: 'lease', id: '3' }] }, address: { data: null } });
  expect(body.included).toContainEqual({ type: 'address', id: '1', attributes: { city: 'Rye' } });
});

it('computes what is costly only for whoever asks', async () => {
  const plain = await landlord.get('/leases/3?include=meta');
  expect(plain.body.data.attributes).not.toHaveProperty('loans_count');
  expect(plain.body.included[0].attributes).toEqual({ days: 365, is_insured: true });
  expect(computed).toBe(0);

  // `fields` names only `name`, yet `loans_count` is told too, since asking for a costly value by
  // its filter is enough. Only loans with a rate of 4 are counted, which is Cy's single one.
  const query =
    'include=meta&fields[lease]=name&filter[with_meta]=risk&filter[with_counts]=loans&filter[with_counts_filters][loans][rate]=4';
  const { data, included } = (await landlord.get(`/leases?${query}`)).body;
  expect(data.map(({ attributes }: { attributes: object }) => attributes)).toContainEqual({ name: 'Cy', loans_count: 1 });
  expect(included[0].attributes).toMatchObject({ risk: 1 });
});

// Ann and Cy are open, Ben is ended, and Dee of the other account isn't counted.
it('counts the rows of each status, whatever status the list shows', async () => {
  const { body } = await client('counts')
    .signIn('landlord')
    .then((user) => user.get('/leases?filter[status]=ended'));
  expect([body.data.length, body.meta.statuses]).toEqual([1, { open: 2, ended: 1 }]);
});

it.each([
  ['member', 'GET', '/landlord/leases/3', 200],
  // A property with which this member doesn't work.
  ['member', 'GET', '/landlord/leases/2', 403],
  ['member', 'GET', '/property/1/leases', 403],
  // May view leases, but not create any.
  ['member', 'POST', '/landlord/leases', 403],
  ['member', 'POST', '/leases/3/end', 200],
  ['tenant', 'GET', '/landlord/leases', 403],
  ['staff', 'GET', '/landlord/leases', 403],
])('%s: %s %s → %d', async (who, method, path, status) => {
  const user = await client('rights').signIn(who);
  expect((await user.ask(method, path)).status).toBe(status);
});

// Two features may share a relation, but not a name within it: `insurance` given twice merges
// `meta`, then meets its own `is_insured`. A second `leases` shows in the numbers: the map by type
// has fewer entries than there are resources.
it.each([
  ['an attribute', extend(leases, { attributes: { loans_count: () => 1 } }), '"loans_count" among the attributes of "lease"'],
  ['a key of a shared record', insurance, '"is_insured" among the "meta" among the relations of "lease"'],
  ['a resource', leases, 'a resource of the same type'],
])('refuses to start when two features declare %s', (_what, double, message) => {
  expect(() => new Registry([...parts, double], new DataFolder())).toThrow(message);
});
