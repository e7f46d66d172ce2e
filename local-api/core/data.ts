import { randomBytes, randomUUID } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { WebSocket } from 'ws';
import { fileOf, readStore } from './journal';
import { type Changes, FIRST_OWN_ID } from './store';
import type { Work } from './work';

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
  /** How much the store's file has grown since it was written whole. */
  grown: number;
  readonly changes: Changes;
  /** From here on, nothing is kept between runs. */
  readonly log: LogEntry[];
  readonly faults: Fault[];
  readonly sockets: Set<Socket>;
  /** Under which clients have last asked the API: for links that jobs write. */
  host?: string;
  /** The contents of files, where there is no folder for them. */
  readonly contents: Map<string, Buffer>;
  /** What the clients of each user show of "/counters". */
  figures?: Map<number, Readonly<Record<string, number>>>;
  /** The jobs that run: the next ones follow them, also those of code that was reloaded meanwhile. */
  turn?: Promise<void>;
  /** Lines that its file has got while it is written anew: they belong into the new one too. */
  added?: string[];
}

export interface LogEntry {
  at: string;
  method: string;
  path: string;
  status: number;
  milliseconds: number;
  refusal?: string;
}

/** Makes the requests it matches fail, wait or lose their answer. */
export interface Fault {
  path: string;
  method?: string;
  status?: number;
  body?: unknown;
  delay?: number;
  /** Such requests are carried out, and their answer never arrives. */
  lost?: boolean;
  /** How many requests it still concerns; without it all. */
  times?: number;
}

export interface Socket {
  readonly id: string;
  readonly connection: WebSocket;
  /** The channels that it hears, each with the session that was let in. */
  readonly channels: Map<string, number>;
}

export class DataFolder {
  private readonly open = new Map<string, Data>();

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
    rmSync(fileOf(this.folder, name), { force: true });
    rmSync(join(this.folder, name), { recursive: true, force: true });
  }

  private read(name: string): Data | undefined {
    if (!this.folder || !existsSync(fileOf(this.folder, name))) return undefined;
    const data = create(name);
    readStore(fileOf(this.folder, name), data);
    return data;
  }
}

// What files hold lies beside the rows, in a folder of the store's name.

/** Gives the name under which a row refers to the content. It is on disk before any row is, so none lacks it after a crash. */
export function keepContent({ registry, data }: Work, content: Buffer, name: string = randomUUID()): string {
  const { folder } = registry.folder;
  if (folder) {
    mkdirSync(join(folder, data.name), { recursive: true });
    writeFileSync(join(folder, data.name, name), content, { mode: 0o600 });
  } else data.contents.set(name, content);
  return name;
}

export function readContent({ registry, data }: Work, name: string): Buffer | undefined {
  const { folder } = registry.folder;
  if (!folder) return data.contents.get(name);
  const file = join(folder, data.name, name);
  return existsSync(file) ? readFileSync(file) : undefined;
}

export function dropContent({ registry, data }: Work, name: string): void {
  const { folder } = registry.folder;
  if (folder) rmSync(join(folder, data.name, name), { force: true });
  else data.contents.delete(name);
}

function create(name: string): Data {
  return {
    name,
    startedAt: Date.now(),
    clock: 0,
    secret: randomBytes(32).toString('hex'),
    lastId: FIRST_OWN_ID,
    grown: 0,
    changes: new Map(),
    log: [],
    faults: [],
    sockets: new Set(),
    contents: new Map(),
  };
}
