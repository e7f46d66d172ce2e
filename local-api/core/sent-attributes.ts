import type { Call } from './call';
import { Refusal, invalid, unanswered } from './errors';
import type { Resource } from './feature';
import { type Fields, type Sent, anything, receive } from './fields';
import { isRecord } from './query';
import type { Row } from './store';

interface Document {
  type?: string;
  attributes?: Record<string, unknown>;
  relationships?: Record<string, { data: Linked | Linked[] | null } | null>;
}

type Linked = { id?: unknown } | null;

/** The fields of a row as a JSON:API document brings them. */
export function sentAttributes<R extends Row, F extends Fields>(call: Call, resource: Resource<R>, fields: F): Sent<F> {
  const { relations = {} } = call.registry.whole(resource);
  const data = call.body({ data: anything }).data as Document | undefined;
  const { type, attributes = {}, relationships = {} } = data ?? {};
  if (![data, attributes, relationships].every(isRecord)) throw invalid({}, 'A JSON:API document was expected.');
  if (type !== resource.type) throw new Refusal(409, { message: `A "${resource.type}" was expected, not a "${type}".` });

  const names: Record<string, string> = {};
  const linked = Object.entries(relationships).map(([name, sent]) => {
    const relation = relations[name];
    const key = relation && ('one' in relation ? relation.one : 'many' in relation ? relation.many : undefined);
    if (!key) throw unanswered(`how to write the relation "${name}" of "${resource.type}"`);
    names[key] = name;
    const ids = [sent?.data ?? []].flat().map((row) => row?.id ?? 0);
    return [key, 'many' in relation ? ids : (ids[0] ?? null)];
  });
  return receive(call, fields, { ...attributes, ...Object.fromEntries(linked) }, names);
}
