/*
 * Turns plain records into JSON:API documents and back. Writing splits a record into attributes
 * and the relationships that the caller names, and gathers related records in `included` where
 * asked. Reading first indexes the resources by type and id, then builds one model for each that
 * is reached, so that records found by several ways are the same object.
 */
import { isListChanges, mapAdded } from './list-changes';

/** Attributes that travel as relationships, each with how. */
export type JsonApiRelations = Record<string, JsonApiRelation>;

export interface JsonApiRelation {
  /** The field that identifies the related record. */
  ref: string;
  /** The related record's fields are sent along. */
  included: boolean;
  customType: string;
}

interface Identifier {
  type: string;
  id?: string;
}

interface Resource extends Identifier {
  attributes?: Record<string, unknown>;
  relationships?: Record<string, { data?: Identifier | Identifier[] | null }>;
}

export interface JsonApiDocument {
  data?: Resource | Resource[] | null;
  included?: Resource[];
  meta?: unknown;
}

type Model = Record<string, unknown>;

export function serializeDocument(type: string, model: object, relations: JsonApiRelations = {}): JsonApiDocument {
  const included: Resource[] = [];
  const resource: Resource = { ...toResource(type, model as Model, 'id', Object.keys(relations)), relationships: {} };

  for (const [name, relation] of Object.entries(relations)) {
    const related = (model as Model)[name] as Model | Model[] | null | undefined;
    // Undefined leaves the relationship out, whereas null goes on and is sent as `data: null`.
    if (related === undefined) continue;
    const refer = (item: Model): Identifier => {
      // The field named by `ref` becomes the id: with `token` as `ref`, `{ token: 'a', title:
      // 'Plan' }` is referred to by id "a", and its title travels only if the record is included.
      const { attributes, ...identifier } = toResource(relation.customType, item, relation.ref);
      if (relation.included) included.push({ ...identifier, attributes });
      return identifier;
    };
    resource.relationships![name] = { data: referTo(related, refer) as Identifier };
  }
  return { data: resource, ...(included.length > 0 && { included }) };
}

function referTo(related: Model | Model[] | null, refer: (item: Model) => Identifier): unknown {
  if (Array.isArray(related)) return related.map(refer);
  // Of list changes, the added entries become identifiers; the ids and fields in the other parts
  // pass through as they are.
  return isListChanges(related) ? mapAdded(related, (item) => refer(item as Model)) : related && refer(related);
}

function toResource(type: string, model: Model, ref: string, relations: string[] = []): Resource {
  // Null counts as no id, so a record that has none yet is sent without the key; 0 is kept, as
  // "0".
  const id = model[ref] ?? undefined;
  const attributes = Object.fromEntries(Object.entries(model).filter(([key]) => key !== ref && !relations.includes(key)));
  return { type, ...(id !== undefined && { id: String(id) }), attributes };
}

/**
 * Plain records: id and attributes side by side, relationships as the records that came along.
 * Of a related record that did not come along, the id is left. Records that refer to each other do so here too.
 */
export function deserializeDocument(document: JsonApiDocument | null | undefined): { data: unknown; meta: unknown } {
  const resources = new Map<string, Resource>();
  const models = new Map<string, Model>();
  const { data, included = [], meta } = document ?? {};
  // The main records come last and so replace an included one of the same type and id.
  for (const resource of [...included, ...[data ?? []].flat()]) resources.set(key(resource), resource);

  const toModel = (identifier: Identifier): Model => {
    const known = models.get(key(identifier));
    if (known) return known;
    const { attributes, relationships = {} } = resources.get(key(identifier)) ?? (identifier as Resource);
    const model: Model = { id: identifier.id, ...attributes };
    // Must come before the relationships are followed: where a unit's tenant refers back to the
    // unit, the recursion ends at this entry.
    models.set(key(identifier), model);
    for (const [name, { data: related }] of Object.entries(relationships)) {
      if (related !== undefined) model[name] = Array.isArray(related) ? related.map(toModel) : related && toModel(related);
    }
    return model;
  };
  return { data: Array.isArray(data) ? data.map(toModel) : data && toModel(data), meta };
}

const key = ({ type, id }: Identifier) => `${type} ${id}`;
