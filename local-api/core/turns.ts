import { Readable } from 'node:stream';
import { setImmediate } from 'node:timers/promises';
import { toJson } from './time';

/** Nobody notices that somebody else was served for so long. */
const MILLISECONDS = 30;
const MANY = 1000;
const PIECE = 200;

/** Does the same with each item: at once where that is quick, otherwise with pauses, in which others are answered. */
export function inTurns<Item, Result>(items: readonly Item[], work: (item: Item) => Result): Result[] | Promise<Result[]> {
  const results: Result[] = [];
  const isDone = (): boolean => {
    const end = performance.now() + MILLISECONDS;
    while (results.length < items.length && performance.now() < end) results.push(work(items[results.length]!));
    return results.length === items.length;
  };
  const goOn = async (): Promise<Result[]> => {
    do await setImmediate();
    while (!isDone());
    return results;
  };
  return isDone() ? results : goOn();
}

/** The text of a long answer leaves piece by piece; any other is sent as it is. */
export function inPieces(body: unknown): unknown {
  const values: unknown[] = body && Object.getPrototypeOf(body) === Object.prototype ? Object.values(body) : [];
  const isLong = values.some((value) => Array.isArray(value) && value.length > MANY);
  return isLong ? Readable.from(piecesOf(body as object)) : body;
}

function* piecesOf(body: object): Generator<string> {
  let sign = '{';
  for (const [key, value] of Object.entries(body)) {
    if (value === undefined) continue;
    yield `${sign}${JSON.stringify(key)}:`;
    if (Array.isArray(value)) yield* itemsOf(value);
    else yield toJson(value);
    sign = ',';
  }
  yield '}';
}

function* itemsOf(items: readonly unknown[]): Generator<string> {
  yield '[';
  for (let index = 0; index < items.length; index += PIECE) {
    yield `${index ? ',' : ''}${toJson(items.slice(index, index + PIECE)).slice(1, -1)}`;
  }
  yield ']';
}
