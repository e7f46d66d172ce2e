/*
 * Checks what a store keeps between runs, how it fails to save, when its jobs run and how work
 * lands in parts. The tests share one table of bells and the routes that change it, while each
 * brings its own seeds and client. A second `DataFolder` on the same folder plays the next run of
 * the process.
 */
import { mkdirSync, mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { testApi } from '../testing/test-api';
import { Work } from './call';
import { DataFolder } from './data';
import { type Job, type Part, job, routes, seeds, table } from './feature';
import type { Row } from './store';

interface Bell extends Row {
  rung: readonly string[];
}

const bells = table<Bell>('bell');
const bellSeeds = (...ids: number[]) => seeds(bells, () => ids.map((id) => ({ id, rung: [] })));

/**
 * Each run notes the hour and minute of `work.now`, then plans the next with one less to go, so
 * `times` counts this run too.
 */
const ring: Job<number> & Part = job('ring', (times, work) => {
  const { rung } = work.store.find(bells, 1)!;
  work.store.change(bells, 1, { rung: [...rung, work.now.slice(11, 16)] });
  if (times > 1) work.later(ring, 60, times - 1);
});

const parts = [
  ring,
  routes((api) => {
    api.get('/bells', { open: true }, ({ store }) => store.all(bells));
    api.post('/bells', { open: true }, ({ store }) => store.add(bells, { rung: ['once'] }));
    api.delete('/bells/:id', { open: true }, ({ store, id }) => store.remove(bells, id));
    api.post('/bells/slowly', { open: true }, (call) => {
      call.store.change(bells, 1, { rung: ['first part'] });
      // What is changed up to here lands now, so the other work below builds on it. The later
      // landing must bring bell 2 alone: writing bell 1 again would undo "somebody else".
      call.land();
      const other = new Work(call.registry, call.data);
      other.store.change(bells, 1, { rung: ['somebody else'] });
      other.land();
      call.store.change(bells, 2, { rung: ['second part'] });
    });
    api.post('/bells/ring', { open: true }, (call) => call.later(ring, 60, 3));
  }),
];

it('keeps what was changed, forks and sign-ins for the next run, and takes newer seeds', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'data-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));

  const first = new DataFolder(folder);
  const before = (await testApi([], [...parts, bellSeeds(1, 2)], first))('api.t1.keystead.localhost');
  await before.signIn('tenant');
  await before.post('/bells');
  await before.delete('/bells/2');
  first.saveAll();
  expect(readdirSync(folder)).toEqual(['t1.json']);

  const after = (await testApi([], [...parts, bellSeeds(1, 2, 3)], new DataFolder(folder)))('api.t1.keystead.localhost');
  // Seed 3 is new and appears, the removed seed 2 stays away although it is declared again, and
  // the added bell follows the seeds.
  expect((await after.get('/bells')).body).toMatchObject([{ id: 1 }, { id: 3 }, { rung: ['once'] }]);
  // This client has never signed in. The old token counts only if the secret that signed it has
  // come back from the file, since a new store draws a random one.
  after.token = before.token;
  expect((await after.get('/auth/user')).body.user.email).toBe('tenant@demo.test');
});

it('reports a store that can not be saved, and saves the others', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'data-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const report = vi.spyOn(console, 'error').mockReturnValue();
  onTestFinished(() => report.mockRestore());
  const data = new DataFolder(folder);
  const client = await testApi([], [...parts, bellSeeds(1)], data);
  for (const name of ['t1', 't2']) await client(`api.${name}.keystead.localhost`).post('/bells');
  // A folder of this name stands in the way of saving "t1", and nothing hinders "t2".
  mkdirSync(join(folder, 't1.json.new'));

  data.saveAll();
  expect(readdirSync(folder)).toEqual(['t1.json.new', 't2.json']);
  expect(report.mock.calls).toEqual([[expect.stringContaining('"t1"'), expect.any(Error)]]);
});

it('runs each job at its own time when the clock is moved on', async () => {
  // Only `Date` is faked, so that timers on which requests may wait still run.
  vi.useFakeTimers({ now: new Date('2026-05-04T10:00:00Z'), toFake: ['Date'] });
  onTestFinished(() => void vi.useRealTimers());
  const visitor = (await testApi([], [...parts, bellSeeds(1)]))();
  const rung = async () => (await visitor.get('/bells')).body[0].rung;

  await visitor.post('/bells/ring');
  await visitor.post('/dev/clock', { minutes: 59 });
  expect(await rung()).toEqual([]);
  // The clock now stands at 12:29, 149 minutes after the start. The rings of 11:00 and 12:00 are
  // due and note their own times; the third waits for 13:00.
  await visitor.post('/dev/clock', { minutes: 90 });
  expect(await rung()).toEqual(['11:00', '12:00']);
});

it('lands part by part without undoing what others do in between', async () => {
  const visitor = (await testApi([], [...parts, bellSeeds(1, 2)]))();
  await visitor.post('/bells/slowly');
  expect((await visitor.get('/bells')).body).toMatchObject([{ rung: ['somebody else'] }, { rung: ['second part'] }]);
});
