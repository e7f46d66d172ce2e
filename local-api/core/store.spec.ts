import { FIRST_OWN_ID, type Row, Store } from './store';
import { SeededRows } from './seeded-rows';
import { type Seeds, seeds, table } from './feature';

interface Lease extends Row {
  unitId: number | null;
  tenantIds: readonly number[];
}

const leases = table<Lease>('lease');

/** The seeds, what was changed since, and a request's own writes. */
function layers() {
  const seeded = new SeededRows(
    [
      seeds(leases, () => [
        { id: 1, unitId: 7, tenantIds: [1, 2] },
        { id: 2, unitId: 7, tenantIds: [2] },
        { id: 3, unitId: null, tenantIds: [] },
      ]),
    ],
    0,
  );
  let lastId = 100;
  const store = new Store(seeded, () => ++lastId);
  return { store, request: new Store(store, () => ++lastId) };
}

const ids = (rows: readonly Row[]): number[] => rows.map(({ id }) => id);

it('finds rows by a key, as all layers above the seeds have left them', () => {
  const { store, request } = layers();
  const inUnit = (from: Store, unit: number | null) => ids(from.by(leases, 'unitId', unit));
  expect([inUnit(request, 7), inUnit(request, 8), inUnit(request, null)]).toEqual([[1, 2], [], []]);

  store.change(leases, 1, { unitId: 8 });
  store.add(leases, { unitId: 7, tenantIds: [2] });
  expect([inUnit(request, 7), inUnit(request, 8)]).toEqual([[2, 101], [1]]);

  request.change(leases, 1, { unitId: 7 });
  request.remove(leases, 2);
  expect([inUnit(request, 7), inUnit(request, 8)]).toEqual([[1, 101], []]);
  expect(ids(request.by(leases, 'tenantIds', 2))).toEqual([1, 101]);
  expect([inUnit(store, 7), inUnit(store, 8)]).toEqual([[2, 101], [1]]);

  store.land(request);
  expect([inUnit(store, 7), inUnit(store, 8), ids(store.all(leases))]).toEqual([[1, 101], [], [1, 3, 101]]);
});

// To look at every row for every row takes minutes, and the test's time runs out.
it('finds rows by a key for each of 50,000 others', () => {
  const { store, request } = layers();
  const units = Array.from({ length: 50_000 }, (_, index) => index + 1000);
  for (const unitId of units) store.add(leases, { unitId, tenantIds: [] });
  expect(units.filter((unit) => request.by(leases, 'unitId', unit).length !== 1)).toEqual([]);
});

it('has all rows in order, whatever is added, changed and removed, by one request or by many', () => {
  let chance = 7;
  const below = (end: number) => (chance = (chance * 48_271) % 2_147_483_647) % end;
  const first = FIRST_OWN_ID - 1000;
  const seeded = seeds(leases, () => Array.from({ length: 500 }, (_, index) => ({ id: first + 2 * index, unitId: 0, tenantIds: [] })));
  const known = new Map(Array.from({ length: 500 }, (_, index) => [first + 2 * index, 0]));
  // Also ids between others, and those of removed rows.
  const newId = (): number => [first + below(2000)].find((id) => !known.has(id)) ?? newId();
  const store = new Store(new SeededRows([seeded], 0), newId);
  let request = new Store(store, newId);
  const check = (from: Store) =>
    expect(from.all(leases).map(({ id, unitId }) => [id, unitId])).toEqual([...known].sort(([one], [other]) => one - other));

  for (let unitId = 1; unitId <= 1500; unitId++) {
    const id = [...known.keys()][below(known.size)]!;
    // Others have landed meanwhile what this request doesn't touch.
    const layer = below(2) || request.changes.get(leases.type)?.has(id) ? request : store;
    const row = [() => request.add(leases, { unitId, tenantIds: [] }), () => layer.change(leases, id, { unitId }), undefined][below(3)]?.();
    if (row) known.set(row.id, unitId);
    else if (known.delete(id)) layer.remove(leases, id);
    if (!below(4)) check(request);
    if (below(10)) continue;
    store.land(request);
    check(store);
    request = new Store(store, newId);
  }
});

// Every job comes and goes, and each search would pass by all that ever were.
it('remembers of removed rows those of the seeds alone', () => {
  const { store } = layers();
  let lastId = FIRST_OWN_ID;
  const land = (change: (work: Store) => void) => {
    const work = new Store(store, () => ++lastId);
    change(work);
    store.land(work);
  };
  land((work) => work.add(leases, { unitId: 7, tenantIds: [] }));
  expect(ids(store.by(leases, 'unitId', 7))).toEqual([1, 2, lastId]);
  land((work) => [1, lastId].forEach((id) => work.remove(leases, id)));
  expect([ids(store.by(leases, 'unitId', 7)), ids(store.all(leases))]).toEqual([[2], [2, 3]]);
  expect([...store.changes.get(leases.type)!]).toEqual([[1, null]]);
});

it('ends the start when seeds take the ids of others', () => {
  const lease = (id: number): Lease => ({ id, unitId: null, tenantIds: [] });
  const check = (...parts: Seeds[]) => new SeededRows(parts, 0).check();
  const own = seeds(leases, () => [lease(1), lease(2)]);

  check(
    own,
    seeds(leases, [100, 109], () => [lease(100)]),
  );
  expect(() =>
    check(
      own,
      seeds(leases, () => [lease(2)]),
    ),
  ).toThrow('have: 2. All are free from 3 on.');
  expect(() =>
    check(
      seeds(leases, [2, 9], () => [lease(3)]),
      own,
    ),
  ).toThrow('have: 2. All are free from 10 on.');
  expect(() => check(seeds(leases, [2, 9], () => [lease(10)]))).toThrow('have: 10.');
});
