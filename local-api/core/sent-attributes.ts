import { isListChanges, mapAdded } from '@app/core/http/list-changes';
import type { Call } from './call';
import { Refusal, invalid, unanswered } from './errors';
import type { Relation, Resource } from './feature';
import { type Fields, type Sent, anything, receive } from './fields';
import { isRecord } from './query';
import { isTold } from './record';
import type { Row } from './store';

interface Document {
  type?: string;
  attributes?: Record<string, unknown>;
  relationships?: Record<string, { data: unknown } | null>;
}

/**
 * The fields of a row as a JSON:API document brings them; `given` are those that the address says. Where it names no row, changes are
 * merged into what clients `know`.
 */
export function sentAttributes<R extends Row, F extends Fields>(
  call: Call,
  resource: Resource<R>,
  fields: F,
  given = {},
  known?: object,
): Sent<F> {
  const { relations = {} } = call.registry.whole(resource);
  const data = call.body({ data: anything }, known).data as Document | undefined;
  const { type, attributes = {}, relationships = {} } = data ?? {};
  if (![data, attributes, relationships].every(isRecord)) throw invalid({}, 'A JSON:API document was expected.');
  if (type !== resource.type) throw new Refusal(409, { message: `A "${resource.type}" was expected, not a "${type}".` });

  const names: Record<string, string> = {};
  const linked = Object.entries(relationships).map(([name, sent]) => {
    // No row holds it: its own field knows what to do, as with pictures.
    if (relations[name] && 'made' in relations[name] && Object.hasOwn(fields, name)) return [name, sent?.data ?? null];
    const key = keyOf(relations[name]);
    if (!key) throw unanswered(`how to write the relation "${name}" of "${resource.type}"`);
    names[key] = name;
    return [key, idsIn(relations[name]!, sent?.data)];
  });
  return receive(call, fields, { ...attributes, ...Object.fromEntries(linked), ...given }, names);
}

/** Like `sentAttributes`, for a plain record. It may come back as it was read: whatever can't be written is left aside. */
export function sentRecord<R extends Row, F extends Fields>(call: Call, resource: Resource<R>, fields: F, given = {}): Sent<F> {
  const { relations = {} } = call.registry.whole(resource);
  const sent = call.sent((name) => Object.hasOwn(fields, name) || isTold(call, resource, name));

  const names: Record<string, string> = {};
  const linked = Object.entries(relations).flatMap(([name, relation]) => {
    const key = keyOf(relation);
    if (!key || !Object.hasOwn(fields, key) || !Object.hasOwn(sent, name)) return [];
    names[key] = name;
    return [[key, idsIn(relation, sent[name])]];
  });
  const written = Object.entries(sent).filter(([name]) => Object.hasOwn(fields, name));
  return receive(call, fields, { ...Object.fromEntries([...linked, ...written]), ...given }, names);
}

/** The key under which the row holds the ids of a relation. */
const keyOf = (relation?: Relation): string | undefined =>
  relation && ('one' in relation ? relation.one : 'many' in relation ? relation.many : undefined);

function idsIn(relation: Relation, sent: unknown): unknown {
  if (isListChanges(sent)) return mapAdded(sent, idIn);
  const ids = [sent ?? []].flat().map(idIn);
  return 'many' in relation ? ids : (ids[0] ?? null);
}

const idIn = (record: unknown): unknown => (isRecord(record) ? record['id'] : record) ?? 0;
