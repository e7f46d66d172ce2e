import type { Call } from './call';
import { Refusal, invalid, unanswered } from './errors';
import type { Resource } from './feature';
import { isRecord } from './query';
import type { Row } from './store';

interface Sent {
  type?: string;
  attributes?: Record<string, unknown>;
  relationships?: Record<string, { data: Linked | Linked[] | null }>;
}

interface Linked {
  id: string | number;
}

/** The fields of a row as a JSON:API document brings them. Keys that never leave don't enter either. */
export function sentAttributes<R extends Row>(call: Call, resource: Resource<R>): Partial<R> {
  const { relations = {}, hidden = [] } = call.registry.whole(resource);
  const { data } = call.body<{ data: Sent }>();
  if (!isRecord(data)) throw invalid({}, 'A JSON:API document was expected.');
  if (data.type !== resource.type) throw new Refusal(409, { message: `A "${resource.type}" was expected, not a "${data.type}".` });

  const linked = Object.entries(data.relationships ?? {}).map(([name, { data }]) => {
    const relation = relations[name];
    if (relation && 'one' in relation) return [relation.one, data && Number((data as Linked).id)];
    if (relation && 'many' in relation) return [relation.many, [data ?? []].flat().map(({ id }) => Number(id))];
    throw unanswered(`how to write the relation "${name}" of "${resource.type}"`);
  });
  const own = ['id', 'accountId', ...hidden];
  const fields = [...Object.entries(data.attributes ?? {}), ...linked].filter(([key]) => !own.includes(key as string));
  return Object.fromEntries(fields) as Partial<R>;
}
