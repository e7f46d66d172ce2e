import type { FastifyRequest } from 'fastify';
import { Refusal, invalid } from './errors';
import { isRecord, nest, refuseRecord } from './query';

/** More than any form or text has, and few enough for whatever walks through a body, up to the file that keeps it. */
const MOST_LEVELS = 100;
/** The most parts that a form with files may have, since they take long to read. */
const MOST_PARTS = 10_000;

/** JSON, JSON:API, forms and nothing at all. A form with files is a record of texts and `File`s. */
export async function readBody({ headers }: FastifyRequest, body: Buffer): Promise<unknown> {
  const type = headers['content-type'] ?? '';
  if (!body.length) return undefined;
  if (/^application\/(vnd\.api\+)?json\b/.test(type)) return guarded(parseJson(body.toString()));
  if (type.startsWith('application/x-www-form-urlencoded')) return guarded(withLists(guarded(nest(new URLSearchParams(body.toString())))));
  if (type.startsWith('multipart/form-data')) {
    const [, boundary] = /boundary="?([^";]+)/.exec(type) ?? [];
    if (body.toString('latin1').split(`--${boundary}`, MOST_PARTS).length === MOST_PARTS)
      throw invalid({}, 'The form has too many fields.');
    const form = await new Response(new Uint8Array(body), { headers: { 'content-type': type } }).formData().catch(() => {
      throw new Refusal(400, { message: 'The body is no valid form.' });
    });
    return guarded(withLists(guarded(nest(form))));
  }
  throw new Refusal(415, { message: `A body of type "${type}" is not understood.` });
}

/** No record in it can be taken for a text or a number. */
function guarded(value: unknown, levels = MOST_LEVELS): unknown {
  if (!value || typeof value !== 'object') return value;
  if (!levels) throw new Refusal(400, { message: `The body has more than ${MOST_LEVELS} levels.` });
  for (const item of Object.values(value)) guarded(item, levels - 1);
  if (isRecord(value)) Object.defineProperty(value, Symbol.toPrimitive, { value: refuseRecord, configurable: true });
  return value;
}

/** Forms number the items of a list: `a[0]=1&a[1]=2`. */
function withLists(value: unknown): unknown {
  if (!isRecord(value)) return value;
  const entries = Object.entries(value).map(([key, item]) => [key, withLists(item)] as const);
  const isList = entries.length > 0 && entries.every(([key], index) => key === String(index));
  return isList ? entries.map(([, item]) => item) : Object.fromEntries(entries);
}

function parseJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    throw new Refusal(400, { message: 'The body is no valid JSON.' });
  }
}
