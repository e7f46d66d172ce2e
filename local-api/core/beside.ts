import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { Worker } from 'node:worker_threads';
import { invalid } from './errors';

const MEGABYTES = 500;
/** The next piece is likely to come soon, or not at all. */
const IDLE_SECONDS = 60;

interface Work {
  readonly file: string;
  readonly name: string;
  readonly given: readonly unknown[];
  readonly isTelling?: boolean;
}

/** Hears how much of the work is done, up to 1. */
export type Tell = (share: number) => void;

/** A thread that does one piece of work after the other. */
class Lane {
  private thread?: Worker;
  private timer?: NodeJS.Timeout;

  /** `seconds` are for one piece. */
  constructor(private readonly seconds: number) {}

  async run(work: Work, tell?: Tell): Promise<unknown> {
    const file = join(import.meta.dirname, 'beside-thread.mjs');
    this.thread ??= new Worker(file, { execArgv: [], resourceLimits: { maxOldGenerationSizeMb: MEGABYTES } });
    const worker = this.thread;
    worker.unref();
    this.endAfter(this.seconds);
    // Node may tell of a failure before the answer that came first, but it tells of a thread's end after everything else.
    let failure: Error | undefined;
    try {
      const result = await new Promise((resolve, reject) => {
        worker.on('message', ({ result, share }) => (share === undefined ? resolve(result) : tell?.(share)));
        worker.on('error', (error) => (failure = error));
        worker.on('exit', () => reject(failure ?? new Error(`It took more than ${this.seconds} seconds.`)));
        worker.postMessage(work);
      });
      this.endAfter(failure ? 0 : IDLE_SECONDS);
      return result instanceof Uint8Array ? Buffer.from(result.buffer, result.byteOffset, result.length) : result;
    } catch (error) {
      this.endAfter(0);
      console.warn(`[local API] "${work.name}" was given up:`, error);
      throw invalid({}, 'This is damaged, or too much at once. Please shorten it, and try again.');
    } finally {
      for (const event of ['message', 'error', 'exit']) worker.removeAllListeners(event);
      // What it leaves behind may fail later: then it is gone, and nobody else with it.
      worker.on('error', () => this.thread === worker && this.endAfter(0));
    }
  }

  private endAfter(seconds: number): void {
    clearTimeout(this.timer);
    const end = () => {
      void this.thread?.terminate();
      this.thread = undefined;
    };
    if (seconds) this.timer = setTimeout(end, seconds * 1000).unref();
    else end();
  }
}

/** Each piece of work goes to the first lane that is free: what takes long holds up the others only where it fills all of them. */
class Lanes {
  private readonly waiting: ((lane: Lane) => void)[] = [];
  private readonly free: Lane[];

  constructor(...seconds: number[]) {
    this.free = seconds.map((each) => new Lane(each));
  }

  async do(work: Work, tell?: Tell): Promise<unknown> {
    const lane = this.free.pop() ?? (await new Promise<Lane>((resolve) => this.waiting.push(resolve)));
    try {
      return await lane.run(work, tell);
    } finally {
      const next = this.waiting.shift();
      if (next) next(lane);
      else this.free.push(lane);
    }
  }
}

const usual = new Lanes(20, 20, 20);
const long = new Lanes(300);

/**
 * Does the work of an exported function in a thread beside this one:
 *
 *     export const readSheetBeside = beside(import.meta.filename, readSheet);
 *
 * For files and texts of clients, of which some would take for ever: everybody else is answered meanwhile, and what takes too long or
 * too much memory is refused. Buffers arrive there as plain arrays of bytes.
 */
export const beside =
  <Given extends unknown[], Result>(file: string, work: (...given: Given) => Result) =>
  (...given: Given): Promise<Awaited<Result>> =>
    usual.do({ file: pathToFileURL(file).href, name: work.name, given }) as Promise<Awaited<Result>>;

/** Like `beside`, for work that says how far it is. With `isLong` it is known to be much, and keeps nobody else waiting. */
export const besideTelling =
  <Given, Result>(file: string, work: (given: Given, tell: Tell) => Result, isLong: (given: Given) => boolean) =>
  (given: Given, tell?: Tell): Promise<Awaited<Result>> => {
    const lane = isLong(given) ? long : usual;
    return lane.do({ file: pathToFileURL(file).href, name: work.name, given: [given], isTelling: true }, tell) as Promise<Awaited<Result>>;
  };
