import { randomBytes, randomUUID } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { WebSocket } from 'ws';
import type { Work } from './call';
import { type Changes, type Row, deepFreeze } from './store';
import { TableRows } from './table-rows';

/** One store and all that belongs to it. Held by the process, so that it outlives a reload of the code. */
export interface Data {
  readonly name: string;
  /** Seeds count their dates from this moment. */
  readonly startedAt: number;
  /** Milliseconds by which tests have moved the clock. */
  clock: number;
  /** Signs the access tokens. */
  readonly secret: string;
  lastId: number;
  readonly changes: Changes;
  /** From here on, nothing is kept between runs. */
  readonly log: LogEntry[];
  readonly faults: Fault[];
  readonly sockets: Set<Socket>;
  /** Of files, where there is no folder. */
  readonly contents: Map<string, Buffer>;
}

export interface LogEntry {
  at: string;
  method: string;
  path: string;
  status: number;
  milliseconds: number;
  refusal?: string;
}

/** Makes the requests it matches fail or wait. */
export interface Fault {
  path: string;
  method?: string;
  status?: number;
  body?: unknown;
  delay?: number;
  /** How many requests it still concerns; without it all. */
  times?: number;
}

export interface Socket {
  readonly id: string;
  readonly connection: WebSocket;
  readonly channels: Set<string>;
}

/** Ids of seeds stay below, whatever is added to them later. */
const FIRST_OWN_ID = 100_000;

export class DataFolder {
  private readonly open = new Map<string, Data>();
  private readonly unsaved = new Set<Data>();

  /** Without a folder everything ends with the process. */
  constructor(readonly folder?: string) {}

  /** The store of that name; a new one holds nothing but the seeds. */
  get(name: string): Data {
    const data = this.open.get(name) ?? this.read(name) ?? create(name);
    this.open.set(name, data);
    return data;
  }

  all(): Data[] {
    return [...this.open.values()];
  }

  /** The next who asks finds a new store; whoever works on it now is signed out. */
  startOver({ name, sockets }: Data): void {
    sockets.forEach(({ connection }) => connection.close());
    this.open.delete(name);
    if (!this.folder) return;
    rmSync(this.file(name), { force: true });
    rmSync(join(this.folder, name), { recursive: true, force: true });
  }

  saveSoon(data: Data): void {
    if (!this.folder || this.unsaved.has(data)) return;
    this.unsaved.add(data);
    setTimeout(() => this.save(data), 500).unref();
  }

  saveAll(): void {
    this.unsaved.forEach((data) => this.save(data));
  }

  /** What can't be saved stays in memory, and is tried again with the next change. */
  private save(data: Data): void {
    try {
      if (this.unsaved.delete(data) && this.open.get(data.name) === data) this.write(data);
    } catch (error) {
      console.error(`[local API] The store "${data.name}" can't be saved. What was changed since is lost when this process ends:`, error);
    }
  }

  /** Written beside the old file and then renamed, so that a crash leaves one of the two whole. */
  private write(data: Data): void {
    if (!this.folder) return;
    const { name, startedAt, clock, secret, lastId } = data;
    const changes = Object.fromEntries([...data.changes].map(([type, rows]) => [type, Object.fromEntries(rows)]));
    mkdirSync(this.folder, { recursive: true });
    writeFileSync(`${this.file(name)}.new`, JSON.stringify({ name, startedAt, clock, secret, lastId, changes }));
    renameSync(`${this.file(name)}.new`, this.file(name));
  }

  private read(name: string): Data | undefined {
    if (!this.folder || !existsSync(this.file(name))) return undefined;
    const { changes, ...kept } = this.parse(name);
    const data: Data = { ...create(name), ...kept };
    for (const [type, saved] of Object.entries<Record<string, Row | null>>(changes)) {
      const rows = new TableRows();
      for (const [id, row] of Object.entries(saved)) rows.set(Number(id), deepFreeze(row));
      data.changes.set(type, rows);
    }
    return data;
  }

  private parse(name: string) {
    try {
      return JSON.parse(readFileSync(this.file(name), 'utf8'));
    } catch (error) {
      throw new Error(`The saved store "${name}" can't be read: ${(error as Error).message}`, { cause: error });
    }
  }

  private file(name: string): string {
    return join(this.folder!, `${name}.json`);
  }
}

// What files hold lies beside the snapshot, which is written whole after each change. These are no methods of the folder,
// for a folder that outlives a reload of the code keeps the methods it was made with.

/** Gives the name under which a row refers to the content. It is on disk before any row is, so none lacks it after a crash. */
export function keepContent({ registry, data }: Work, content: Buffer): string {
  const { folder } = registry.folder;
  const name = randomUUID();
  if (folder) {
    mkdirSync(join(folder, data.name), { recursive: true });
    writeFileSync(join(folder, data.name, name), content);
  } else data.contents.set(name, content);
  return name;
}

export function readContent({ registry, data }: Work, name: string): Buffer | undefined {
  const { folder } = registry.folder;
  if (!folder) return data.contents.get(name);
  const file = join(folder, data.name, name);
  return existsSync(file) ? readFileSync(file) : undefined;
}

function create(name: string): Data {
  return {
    name,
    startedAt: Date.now(),
    clock: 0,
    secret: randomBytes(32).toString('hex'),
    lastId: FIRST_OWN_ID,
    changes: new Map(),
    log: [],
    faults: [],
    sockets: new Set(),
    contents: new Map(),
  };
}
