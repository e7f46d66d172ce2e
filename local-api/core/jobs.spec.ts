/*
 * These tests run a small bell feature through a test API to pin down when planned jobs run and
 * what lands when one fails. Routes plan the work, a post to `/dev/clock` moves the store's clock
 * and runs what is due, and each ring writes its time of day into a row. What the rows hold
 * afterwards therefore shows which runs have landed, and at what time.
 */
import { testApi } from '../testing/test-api';
import { type Job, type Part, job, repeatedJob, routes, seeds, table } from './feature';
import type { Row } from './store';
import { jobTable } from './tables';
import { Work } from './work';

interface Bell extends Row {
  rung: readonly string[];
}

const bells = table<Bell>('bell');
const bellSeeds = (...ids: number[]) => seeds(bells, () => ids.map((id) => ({ id, rung: [] })));

/**
 * The ring and the plan for the next one belong to the same work, so they land together. Planned
 * at 10:00 with 3, it is due at 11:00, 12:00 and 13:00; the last gets 1 and plans nothing more.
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
    api.post('/bells/slowly', { open: true }, (call) => {
      call.store.change(bells, 1, { rung: ['first part'] });
      call.land();
      // Plays a second request that lands between the two parts of this one.
      const other = new Work(call.registry, call.data);
      other.store.change(bells, 1, { rung: ['somebody else'] });
      other.land();
      call.store.change(bells, 2, { rung: ['second part'] });
    });
    api.post('/bells/ring', { open: true }, (call) => call.later(ring, 60, 3));
  }),
];

it('runs each job at its own time when the clock is moved on', async () => {
  // `Date` alone is faked and stands still, so the pauses between jobs still end by themselves
  // while times stay exact.
  vi.useFakeTimers({ now: new Date('2026-05-04T10:00:00Z'), toFake: ['Date'] });
  onTestFinished(() => void vi.useRealTimers());
  const visitor = (await testApi([], [...parts, bellSeeds(1)]))();
  const rung = async () => (await visitor.get('/bells')).body[0].rung;

  await visitor.post('/bells/ring');
  await visitor.post('/dev/clock', { minutes: 59 });
  expect(await rung()).toEqual([]);
  // 59 and 90 minutes make it 12:29, so the third ring, due at 13:00, still waits.
  await visitor.post('/dev/clock', { minutes: 90 });
  expect(await rung()).toEqual(['11:00', '12:00']);
});

it('lets jobs that fail come again, later each time, until they are done once', async () => {
  vi.useFakeTimers({ now: new Date('2026-05-04T10:20:00Z'), toFake: ['Date'] });
  onTestFinished(() => void vi.useRealTimers());
  let failures = 3;
  const faulty = job('ring with a broken rope', (_payload: null, work) => {
    work.store.add(bells, { rung: [work.now.slice(11, 16)] });
    // Throws at 3, 2 and 1, and passes at 0. The row added above must vanish with each failed try,
    // or there would be four.
    if (failures--) throw new Error('The rope is broken.');
  });
  const hourly = repeatedJob('ring each hour', 'hourly', ({ store, now }) => {
    const { rung } = store.find(bells, 1)!;
    store.change(bells, 1, { rung: [...rung, now.slice(11, 16)] });
    // The space before the hour keeps minutes from matching.
    if (now.includes(' 11:')) throw new Error('Nobody is there.');
  });
  const begin = routes((api) => {
    api.post('/bells/faulty', { open: true }, (call) => call.later(faulty, 0, null));
    api.get('/waiting', { open: true }, ({ store }) => store.all(jobTable).map(({ name }) => name));
  });
  const visitor = (await testApi([], [...parts, bellSeeds(1), faulty, hourly, begin]))();
  const told = vi.spyOn(console, 'error').mockReturnValue();

  await visitor.post('/bells/faulty');
  await visitor.post('/dev/clock', { minutes: 240 });
  // The faulty job's pauses double: tries at 10:20, 10:21, 10:23 and 10:27. The hourly one isn't
  // tried again early: its failure at 11:00 costs that ring, and it goes on at 12:00.
  expect((await visitor.get('/bells')).body).toMatchObject([{ rung: ['10:20', '12:00', '13:00', '14:00'] }, { rung: ['10:27'] }]);
  expect((await visitor.get('/waiting')).body).toEqual([hourly.name]);
  expect(told).toHaveBeenCalledTimes(4);
});

it('does the work of all others where that of one fails', async () => {
  vi.useFakeTimers({ now: new Date('2026-05-04T10:20:00Z'), toFake: ['Date'] });
  onTestFinished(() => void vi.useRealTimers());
  const hourly = repeatedJob('ring every bell', 'hourly', (work) =>
    work.each(work.store.all(bells), ({ id, rung }) => {
      work.store.change(bells, id, { rung: [...rung, work.now.slice(11, 16)] });
      if (id === 2 && work.now.includes(' 10:')) throw new Error('It has no clapper.');
    }),
  );
  const visitor = (await testApi([], [...parts, bellSeeds(1, 2, 3), hourly]))();
  const told = vi.spyOn(console, 'error').mockReturnValue();
  await visitor.post('/dev/clock', { minutes: 60 });
  // Bell 2 loses just its own ring of 10:20; bell 3, which comes after it, has both.
  expect((await visitor.get('/bells')).body.map(({ rung }: Bell) => rung)).toEqual([['10:20', '11:00'], ['11:00'], ['10:20', '11:00']]);
  expect(told).toHaveBeenLastCalledWith(expect.any(String), new Error('It has no clapper.'));
});

it('lands part by part without undoing what others do in between', async () => {
  const visitor = (await testApi([], [...parts, bellSeeds(1, 2)]))();
  await visitor.post('/bells/slowly');
  // Landing the second part must not write bell 1 again, or "first part" would replace what came
  // in between.
  expect((await visitor.get('/bells')).body).toMatchObject([{ rung: ['somebody else'] }, { rung: ['second part'] }]);
});
