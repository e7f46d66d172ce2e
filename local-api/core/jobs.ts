import { setImmediate } from 'node:timers/promises';
import type { Data } from './data';
import { type Rhythm, job } from './feature';
import { keepChanges } from './journal';
import type { Registry } from './registry';
import { type WaitingJob, jobTable } from './tables';
import { MILLISECONDS_PER_DAY, MILLISECONDS_PER_HOUR } from './time';
import { Work } from './work';

/** Moves the clock on, and runs what becomes due: each job at its own time, also those that other jobs bring about. */
export function passTime(registry: Registry, data: Data, milliseconds = 0): Promise<void> {
  const turn = (data.turn ?? Promise.resolve()).then(() => pass(registry, data, milliseconds));
  // However it ends, the next one has its turn.
  data.turn = turn.catch(() => undefined);
  return turn;
}

async function pass(registry: Registry, data: Data, milliseconds: number): Promise<void> {
  planRepeated(registry, data);
  const clock = data.clock + milliseconds;
  const end = Date.now() + clock;
  for (let next = nextJob(registry, data, end); next; next = nextJob(registry, data, end)) {
    data.clock = Math.max(data.clock, next.due - Date.now());
    await run(registry, data, next);
    // Months may pass at once. Other stores don't wait for them.
    await setImmediate();
  }
  if (!milliseconds) return;
  data.clock = clock;
  keepChanges(registry.folder, data);
}

/** Plans the repeated jobs that a store doesn't have yet, or has lost: hourly ones begin at once, and find what is due. */
function planRepeated(registry: Registry, data: Data): void {
  const work = new Work(registry, data);
  const planned = new Set(work.store.all(jobTable).map(({ name }) => name));
  for (const { name, rhythm } of registry.of(job)) {
    if (!rhythm || planned.has(name)) continue;
    work.store.add(jobTable, { name, payload: null, due: rhythm === 'hourly' ? work.time : nextDate(rhythm, work.time) });
  }
  work.land();
}

/** On the hour, which is when days begin. At eight in the morning of UTC it is night in all of America. */
function nextDate(rhythm: Rhythm, time: number): number {
  const [length, start] = rhythm === 'hourly' ? [MILLISECONDS_PER_HOUR, 0] : [MILLISECONDS_PER_DAY, 8 * MILLISECONDS_PER_HOUR];
  return (Math.floor((time - start) / length) + 1) * length + start;
}

/** Jobs of a feature that can't be loaded just now wait for it. */
function nextJob(registry: Registry, data: Data, end: number): WaitingJob | undefined {
  const known = registry.of(job).map(({ name }) => name);
  const due = registry.storeOf(data).all(jobTable);
  return due.filter((job) => job.due <= end && known.includes(job.name)).sort((a, b) => a.due - b.due || a.id - b.id)[0];
}

const MINUTE = 60_000;

/**
 * Its next try is planned before it begins, and given up in the landing that ends its work: whatever comes between the two, an error, a
 * full disk or the end of the process, it comes again. Where not even that can be kept, all jobs wait.
 */
async function run(registry: Registry, data: Data, { id, name, payload, tries = 0 }: WaitingJob): Promise<void> {
  const work = new Work(registry, data);
  const { run, rhythm } = registry.of(job).find((job) => job.name === name)!;
  const pause = Math.min(MINUTE * 2 ** tries, MILLISECONDS_PER_DAY);
  work.store.change(jobTable, id, rhythm ? { due: nextDate(rhythm, work.time) } : { due: work.time + pause, tries: tries + 1 });
  work.land();
  try {
    await run(payload, work);
    if (!rhythm) work.store.remove(jobTable, id);
    work.land();
  } catch (error) {
    console.error(`[local API] The job "${name}" has failed, and comes again:`, error);
  }
}
