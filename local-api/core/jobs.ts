import { setImmediate } from 'node:timers/promises';
import type { Data } from './data';
import { job } from './feature';
import { keepChanges } from './journal';
import type { Registry } from './registry';
import { type WaitingJob, jobTable } from './tables';
import { Work } from './work';

/** The last call for each store: the next one follows it. */
const turns = new WeakMap<Data, Promise<void>>();

/** Moves the clock on, and runs what becomes due: each job at its own time, also those that other jobs bring about. */
export function passTime(registry: Registry, data: Data, milliseconds = 0): Promise<void> {
  const turn = (turns.get(data) ?? Promise.resolve()).then(() => pass(registry, data, milliseconds));
  // However it ends, the next one has its turn.
  turns.set(
    data,
    turn.catch(() => undefined),
  );
  return turn;
}

async function pass(registry: Registry, data: Data, milliseconds: number): Promise<void> {
  const clock = data.clock + milliseconds;
  const end = Date.now() + clock;
  for (let next = nextJob(registry, data, end); next; next = nextJob(registry, data, end)) {
    data.clock = Math.max(data.clock, next.due - Date.now());
    // Taken first, so that none runs twice. Where that can't be kept, all of them wait.
    const taken = new Work(registry, data);
    taken.store.remove(jobTable, next.id);
    taken.land();
    await run(registry, data, next).catch((error) => console.error(`[local API] The job "${next?.name}" has failed:`, error));
    // Months may pass at once. Other stores don't wait for them.
    await setImmediate();
  }
  if (!milliseconds) return;
  data.clock = clock;
  keepChanges(registry.folder, data);
}

/** Jobs of a feature that can't be loaded just now wait for it. */
function nextJob(registry: Registry, data: Data, end: number): WaitingJob | undefined {
  const known = registry.of(job).map(({ name }) => name);
  const due = registry.storeOf(data).all(jobTable);
  return due.filter((job) => job.due <= end && known.includes(job.name)).sort((a, b) => a.due - b.due || a.id - b.id)[0];
}

async function run(registry: Registry, data: Data, { name, payload }: WaitingJob): Promise<void> {
  const work = new Work(registry, data);
  await registry
    .of(job)
    .find((job) => job.name === name)!
    .run(payload, work);
  work.land();
}
