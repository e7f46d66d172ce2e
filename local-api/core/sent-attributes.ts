import type { Call } from './call';
import { Refusal, invalid, unanswered } from './errors';
import type { Resource } from './feature';
import { isRecord } from './query';
import type { Row } from './store';

interface Sent {
  type?: string;
  attributes?: Record<string, unknown>;
  relationships?: Record<string, { data: Linked | Linked[] | null } | null>;
}

interface Linked {
  id: string | number;
}

/** The fields of a row as a JSON:API document brings them. Keys that never leave don't enter either. */
export function sentAttributes<R extends Row>(call: Call, resource: Resource<R>): Partial<R> {
  const { relations = {}, hidden = [] } = call.registry.whole(resource);
  const { data } = call.body<{ data: Sent }>();
  const { type, attributes = {}, relationships = {} } = data ?? {};
  if (![data, attributes, relationships].every(isRecord)) throw invalid({}, 'A JSON:API document was expected.');
  if (type !== resource.type) throw new Refusal(409, { message: `A "${resource.type}" was expected, not a "${type}".` });

  const linked = Object.entries(relationships).map(([name, sent]) => {
    const relation = relations[name];
    const target = relation && call.registry.byType(relation.of);
    if (!target || !('one' in relation || 'many' in relation)) {
      throw unanswered(`how to write the relation "${name}" of "${resource.type}"`);
    }
    const rows = [sent?.data ?? []].flat().map(({ id }) => call.store.find(target, Number(id)));
    if (!rows.every((row) => row && call.sees(target, row))) throw invalid({ [name]: 'This record does not exist.' });
    const ids = rows.map((row) => row!.id);
    return 'one' in relation ? [relation.one, ids[0] ?? null] : [relation.many, ids];
  });
  const own = ['id', 'accountId', ...hidden];
  const fields = [...Object.entries(attributes), ...linked].filter(([key]) => !own.includes(key as string));
  return Object.fromEntries(fields) as Partial<R>;
}
