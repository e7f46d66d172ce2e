import type { FastifyRequest } from 'fastify';
import { Refusal } from './errors';
import { parseQuery } from './query';

/** JSON, JSON:API, forms and nothing at all. A form with files is a record of texts and `File`s. */
export async function readBody({ headers }: FastifyRequest, body: Buffer): Promise<unknown> {
  const type = headers['content-type'] ?? '';
  if (!body.length) return undefined;
  if (/^application\/(vnd\.api\+)?json\b/.test(type)) return parseJson(body.toString());
  if (type.startsWith('application/x-www-form-urlencoded')) return parseQuery(body.toString());
  if (type.startsWith('multipart/form-data')) {
    const form = await new Response(new Uint8Array(body), { headers: { 'content-type': type } }).formData().catch(() => {
      throw new Refusal(400, { message: 'The body is no valid form.' });
    });
    return Object.fromEntries([...new Set(form.keys())].map((key) => [key, single(form.getAll(key))]));
  }
  throw new Refusal(415, { message: `A body of type "${type}" is not understood.` });
}

const single = <Value>(values: Value[]): Value | Value[] => (values.length === 1 ? values[0]! : values);

function parseJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    throw new Refusal(400, { message: 'The body is no valid JSON.' });
  }
}
