import { randomBytes } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { WebSocket } from 'ws';
import { type Changes, type Row, deepFreeze } from './store';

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
  constructor(private readonly folder?: string) {}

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
    if (this.folder) rmSync(this.file(name), { force: true });
  }

  saveSoon(data: Data): void {
    if (!this.folder || this.unsaved.has(data)) return;
    this.unsaved.add(data);
    setTimeout(() => this.save(data), 500).unref();
  }

  saveAll(): void {
    this.unsaved.forEach((data) => this.save(data));
  }

  /** Written beside the old file and then renamed, so that a crash leaves one of the two whole. */
  private save(data: Data): void {
    if (!this.folder || !this.unsaved.delete(data) || this.open.get(data.name) !== data) return;
    const { name, startedAt, clock, secret, lastId } = data;
    const changes = Object.fromEntries([...data.changes].map(([type, rows]) => [type, Object.fromEntries(rows)]));
    mkdirSync(this.folder, { recursive: true });
    writeFileSync(`${this.file(name)}.new`, JSON.stringify({ name, startedAt, clock, secret, lastId, changes }));
    renameSync(`${this.file(name)}.new`, this.file(name));
  }

  private read(name: string): Data | undefined {
    if (!this.folder || !existsSync(this.file(name))) return undefined;
    const { changes, ...kept } = JSON.parse(readFileSync(this.file(name), 'utf8'));
    const byId = (rows: Record<string, Row | null>) => new Map(Object.entries(rows).map(([id, row]) => [Number(id), deepFreeze(row)]));
    const byType = Object.entries<Record<string, Row | null>>(changes).map(([type, rows]) => [type, byId(rows)] as const);
    return { ...create(name), ...kept, changes: new Map(byType) };
  }

  private file(name: string): string {
    return join(this.folder!, `${name}.json`);
  }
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
  };
}
