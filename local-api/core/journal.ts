import { appendFileSync, closeSync, existsSync, mkdirSync, openSync, readSync, renameSync, rmSync, statSync } from 'node:fs';
import { writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { StringDecoder } from 'node:string_decoder';
import type { Data, DataFolder } from './data';
import { type Changes, type Row, deepFreeze, settle } from './store';
import { TableRows } from './table-rows';

// A store's file tells what has changed, a line for each change: whoever reads all of them in their order has the store. Now and then it
// is written anew, without whatever later lines have replaced.
//
// These are no methods of the folder, for a folder that outlives a reload of the code keeps the methods it was made with.

interface Line extends Partial<Pick<Data, 'name' | 'startedAt' | 'clock' | 'secret' | 'lastId' | 'grown'>> {
  readonly changes?: Readonly<Record<string, Readonly<Record<string, Row | null>>>>;
}

/** Files that have grown by less stay as they are. */
const LEAST_GROWTH = 10_000_000;
/** So much is written at once, and then others have their turn. */
const PIECE = 100_000;

export const fileOf = (folder: string, name: string): string => join(folder, `${name}.json`);

/**
 * Keeps what is about to change, and fails where that can't be done: nobody is told of a change that the next run won't know. The
 * line has left this process when this returns, so that it is there even if the process is killed.
 */
export function keepChanges(folder: DataFolder, data: Data, changes: Changes = new Map()): void {
  // Whoever works on a store that has started over works for nothing.
  if (!folder.folder || !folder.all().includes(data)) return;
  const file = fileOf(folder.folder, data.name);
  const { clock, lastId, grown } = data;
  const rows = Object.fromEntries([...changes].map(([type, changed]) => [type, Object.fromEntries(changed)]));
  // The line break comes first: what a full disk has cut off stands alone.
  const line = `\n${JSON.stringify({ clock, lastId, grown, changes: rows })}`;
  if (!existsSync(file)) begin(file, data);
  appendFileSync(file, line);
  data.grown += line.length;
  if (data.grown > LEAST_GROWTH && data.grown > statSync(file).size / 2 && !data.added) void writeAnew(folder, file, data);
  data.added?.push(line);
}

function begin(file: string, data: Data): void {
  mkdirSync(join(file, '..'), { recursive: true });
  rmSync(`${file}.new`, { force: true });
  for (const piece of piecesOf(data)) appendFileSync(`${file}.new`, piece);
  renameSync(`${file}.new`, file);
}

/** Beside the old file, which stays the store's until the new one is whole. */
async function writeAnew(folder: DataFolder, file: string, data: Data): Promise<void> {
  const added: string[] = (data.added = []);
  data.grown = 0;
  try {
    await writeFile(`${file}.new`, piecesOf(data), { flush: true });
    appendFileSync(`${file}.new`, added.join(''));
    if (folder.all().includes(data)) renameSync(`${file}.new`, file);
  } catch (error) {
    console.error(`[local API] The file of the store "${data.name}" can't be written anew, and goes on growing:`, error);
  } finally {
    data.added = undefined;
    rmSync(`${file}.new`, { force: true });
  }
}

/** Rows that change while this goes on may be told as they were before: `added` tells them once more. */
function* piecesOf({ name, startedAt, clock, secret, lastId, changes }: Data): Generator<string> {
  let piece = JSON.stringify({ name, startedAt, clock, secret, lastId });
  for (const [type, rows] of changes) {
    for (const [id, row] of rows) {
      piece += `\n${JSON.stringify({ changes: { [type]: { [id]: row } } })}`;
      if (piece.length < PIECE) continue;
      yield piece;
      piece = '';
    }
  }
  yield piece;
}

/** Lays what the file holds over a new store. */
export function readStore(file: string, data: Data): void {
  // The last run may have ended while it wrote.
  rmSync(`${file}.new`, { force: true });
  let isBegun = false;
  let unread = 0;
  for (const text of linesOf(file)) {
    const line = parse(text);
    // Cut off, and never answered, or damaged since. The first line can't be cut off: it was there before the file had its name.
    if (!line && isBegun) {
      unread++;
      continue;
    }
    if (!line)
      throw new Error(
        `The saved store "${data.name}" can't be read: ${file} doesn't begin as one. Restore the file, or delete it to begin anew.`,
      );
    isBegun = true;
    const { changes = {}, ...kept } = line;
    Object.assign(data, kept);
    for (const [type, changed] of Object.entries(changes)) {
      const rows = data.changes.get(type) ?? new TableRows();
      data.changes.set(type, rows);
      for (const [id, row] of Object.entries(changed)) settle(rows, Number(id), deepFreeze(row));
    }
  }
  if (unread)
    console.error(`[local API] Lines of ${file} that can't be read: ${unread}. What they held is missing, unless it was never confirmed.`);
}

function parse(text: string): Line | undefined {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** The whole may be more than one text can hold. */
function* linesOf(file: string): Generator<string> {
  const source = openSync(file, 'r');
  const part = Buffer.alloc(10 * PIECE);
  const decoder = new StringDecoder();
  let rest = '';
  try {
    for (let length = readSync(source, part); length; length = readSync(source, part)) {
      const [end, ...lines] = decoder.write(part.subarray(0, length)).split('\n');
      rest += end;
      if (!lines.length) continue;
      yield rest;
      rest = lines.pop()!;
      yield* lines;
    }
  } finally {
    closeSync(source);
  }
  yield rest;
}
