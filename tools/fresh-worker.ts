import { ForksPoolWorker, type PoolRunnerInitializer } from 'vitest/node';

/** In bytes. Node ends a process that holds some 4 GB, and one that comes near spends its time tidying up. */
const FULL = 1.2e9;

/** Runs many files, for each new process loads Angular anew. Each file leaves something behind, so a full one gives way to the next. */
class FreshWorker extends ForksPoolWorker {
  override readonly name = 'fresh';
  readonly reportMemory = true;
  private used = 0;

  override async start(): Promise<void> {
    await super.start();
    this.on('message', ({ usedMemory }: { usedMemory?: number }) => (this.used = usedMemory ?? this.used));
  }

  canReuse(): boolean {
    return this.used < FULL;
  }
}

export const freshWorkers: PoolRunnerInitializer = { name: 'fresh', createPoolWorker: (options) => new FreshWorker(options) };
