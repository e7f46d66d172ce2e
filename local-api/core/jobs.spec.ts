import { testApi } from '../testing/test-api';
import { type Job, type Part, job, routes, seeds, table } from './feature';
import type { Row } from './store';
import { Work } from './work';

interface Bell extends Row {
  rung: readonly string[];
}

const bells = table<Bell>('bell');
const bellSeeds = (...ids: number[]) => seeds(bells, () => ids.map((id) => ({ id, rung: [] })));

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
      const other = new Work(call.registry, call.data);
      other.store.change(bells, 1, { rung: ['somebody else'] });
      other.land();
      call.store.change(bells, 2, { rung: ['second part'] });
    });
    api.post('/bells/ring', { open: true }, (call) => call.later(ring, 60, 3));
  }),
];

it('runs each job at its own time when the clock is moved on', async () => {
  vi.useFakeTimers({ now: new Date('2026-05-04T10:00:00Z'), toFake: ['Date'] });
  onTestFinished(() => void vi.useRealTimers());
  const visitor = (await testApi([], [...parts, bellSeeds(1)]))();
  const rung = async () => (await visitor.get('/bells')).body[0].rung;

  await visitor.post('/bells/ring');
  await visitor.post('/dev/clock', { minutes: 59 });
  expect(await rung()).toEqual([]);
  await visitor.post('/dev/clock', { minutes: 90 });
  expect(await rung()).toEqual(['11:00', '12:00']);
});

it('lands part by part without undoing what others do in between', async () => {
  const visitor = (await testApi([], [...parts, bellSeeds(1, 2)]))();
  await visitor.post('/bells/slowly');
  expect((await visitor.get('/bells')).body).toMatchObject([{ rung: ['somebody else'] }, { rung: ['second part'] }]);
});
