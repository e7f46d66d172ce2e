import type { Call } from './call';
import { invalid, unanswered } from './errors';
import type { Resource } from './feature';
import { type Fields, type Kind, list, maybe, record, type Sent, whole } from './fields';
import { isRecord } from './query';
import { isTold } from './record';
import type { Row } from './store';

/** Records that a row holds itself, such as the pets of a tenant. Each keeps the id that it gets, by which changes name it. */
export const entries = <F extends Fields>(fields: F, most?: number): Kind<(Sent<F> & { id: number })[]> => {
  const id: Kind<number> = { read: (_sent, { call, held }) => (held as number | undefined) ?? call.store.newId() };
  return list(record({ id, ...fields }), most) as Kind<(Sent<F> & { id: number })[]>;
};

type Nested<F extends Fields> = Sent<F> & { id?: number | null };

/** Rows that are sent with the one to which they belong. They too may come back as they were read. */
export const nested = <F extends Fields>(type: string, fields: F, most?: number): Kind<Nested<F>[]> => {
  const item = record({ id: maybe(whole(1, Infinity)), ...fields });
  const read: Kind<Nested<F>> = {
    read(sent, place) {
      const resource = place.call.registry.byType(type);
      if (!resource) throw unanswered(`the type "${type}"`);
      const isReadOnly = (name: string) => name !== 'id' && !Object.hasOwn(fields, name) && isTold(place.call, resource, name);
      const written = isRecord(sent) && Object.fromEntries(Object.entries(sent).filter(([name]) => !isReadOnly(name)));
      return item.read(written, place) as Nested<F>;
    },
  };
  return list(read, most);
};

/** Makes these the rows of a relation: known ones are changed, new ones added to the same account, all others removed. */
export function saveNested<R extends Row>(
  call: Call,
  resource: Resource<R>,
  row: R,
  name: string,
  sent: readonly { id?: number | null }[] | undefined,
): void {
  if (!sent) return;
  const { store, registry } = call;
  const relation = registry.whole(resource).relations?.[name];
  const target = registry.byType(relation?.of ?? '');
  if (!relation || !('by' in relation) || !target) throw unanswered(`how to save "${name}" with "${resource.type}"`);

  const before = new Set(store.by(target, relation.by as 'id', row.id).map(({ id }) => id));
  const foreign = sent.findIndex(({ id }) => id && !before.has(id));
  if (foreign >= 0) throw invalid({ [`${name}.${foreign}.id`]: 'This record does not exist.' });
  const { accountId } = row as { accountId?: number };
  for (const { id, ...values } of sent) {
    if (id) store.change(target, id, values);
    else store.add(target, { accountId, ...values, [relation.by]: row.id } as Omit<Row, 'id'>);
    before.delete(id ?? 0);
  }
  before.forEach((id) => store.remove(target, id));
}
