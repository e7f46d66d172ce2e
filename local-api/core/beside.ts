import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { Worker } from 'node:worker_threads';
import { invalid } from './errors';

/** For one piece of work. */
const SECONDS = 20;
const MEGABYTES = 500;
/** The next piece is likely to come soon, or not at all. */
const IDLE_SECONDS = 60;

let thread: Worker | undefined;
let timer: NodeJS.Timeout | undefined;
let last: Promise<unknown> = Promise.resolve();

/**
 * Does the work of an exported function in a thread of its own, one piece after the other:
 *
 *     export const readSheetBeside = beside(import.meta.filename, readSheet);
 *
 * For files and texts of clients, of which some would take for ever: everybody else is answered meanwhile, and what takes too long or
 * too much memory is refused. Buffers arrive there as plain arrays of bytes.
 */
export const beside =
  <Given extends unknown[], Result>(file: string, work: (...given: Given) => Result) =>
  (...given: Given): Promise<Awaited<Result>> => {
    const done = last.then(() => run({ file: pathToFileURL(file).href, name: work.name, given }) as Promise<Awaited<Result>>);
    last = done.catch(() => undefined);
    return done;
  };

async function run(work: { file: string; name: string; given: readonly unknown[] }): Promise<unknown> {
  const file = join(import.meta.dirname, 'beside-thread.mjs');
  thread ??= new Worker(file, { execArgv: [], resourceLimits: { maxOldGenerationSizeMb: MEGABYTES } });
  const worker = thread;
  worker.unref();
  endAfter(SECONDS);
  try {
    const result = await new Promise((resolve, reject) => {
      worker.on('message', resolve).on('error', reject);
      worker.on('exit', () => reject(new Error(`It took more than ${SECONDS} seconds.`)));
      worker.postMessage(work);
    });
    endAfter(IDLE_SECONDS);
    return result instanceof Uint8Array ? Buffer.from(result.buffer, result.byteOffset, result.length) : result;
  } catch (error) {
    endAfter(0);
    console.warn(`[local API] "${work.name}" was given up:`, error);
    throw invalid({}, 'This is damaged, or too much at once. Please shorten it, and try again.');
  } finally {
    for (const event of ['message', 'error', 'exit']) worker.removeAllListeners(event);
  }
}

function endAfter(seconds: number): void {
  clearTimeout(timer);
  const end = () => {
    void thread?.terminate();
    thread = undefined;
  };
  if (seconds) timer = setTimeout(end, seconds * 1000).unref();
  else end();
}
