import type { Data, DataFolder } from './data';
import { type OnDemand, type Part, type Relation, type Resource, extend, resource, seeds } from './feature';
import { tellFigures } from './figures';
import { keepChanges } from './journal';
import { SeededRows } from './seeded-rows';
import { type Row, Store } from './store';

/** The costly values of a record that exists only in answers, and of those that follow from there. */
const valuesOf = (relation: Relation): OnDemand[] => [
  ...('attributes' in relation ? Object.values<OnDemand>(relation.attributes) : []),
  ...Object.values(relation.further ?? {}).flatMap(valuesOf),
];

/** All that the features have declared, and the stores seen through it. */
export class Registry {
  private readonly kinds = new Map<unknown, readonly Part[]>();
  private readonly resources: ReadonlyMap<string, Resource>;
  /** Names of costly values. */
  readonly onDemand: ReadonlySet<string>;
  private readonly seeded = new WeakMap<Data, SeededRows>();

  constructor(
    private readonly parts: readonly Part[],
    readonly folder: DataFolder,
  ) {
    const resources = this.of(resource).map((each) => [each.type, this.extended(each)] as const);
    this.resources = new Map(resources);
    if (this.resources.size < resources.length) throw new Error('Two features declare a resource of the same type.');
    const rules = resources.flatMap(([, { attributes = {}, relations = {}, meta = {} }]) => [
      ...[attributes, meta].flatMap(Object.values<OnDemand>),
      ...Object.values(relations).flatMap(valuesOf),
    ]);
    this.onDemand = new Set(rules.flatMap(({ onDemand }) => onDemand ?? []));
  }

  /** The parts that this function has made: `registry.of(searched)`. Looked for once: some are asked for with every row of a list. */
  of<Made extends Part>(kind: (...given: never) => Made): readonly Made[] {
    const found = this.kinds.get(kind) ?? this.parts.filter((each) => each.part === kind);
    this.kinds.set(kind, found);
    return found as readonly Part[] as readonly Made[];
  }

  byType(type: string): Resource | undefined {
    return this.resources.get(type);
  }

  /** The resource with what other features have added to it. */
  whole<R extends Row>(resource: Resource<R>): Resource<R> {
    return (this.resources.get(resource.type) as Resource<R> | undefined) ?? resource;
  }

  storeOf(data: Data): Store {
    const seeded = this.seeded.get(data) ?? new SeededRows(this.of(seeds), data.startedAt);
    this.seeded.set(data, seeded);
    return new Store(seeded, () => ++data.lastId, data.changes);
  }

  /** `tell` sends the events of the work, which come before the new figures. */
  land(data: Data, work: Store, tell: () => void): void {
    keepChanges(this.folder, data, work.changes);
    this.storeOf(data).land(work);
    tell();
    tellFigures(this, data, work.changes);
  }

  private extended(resource: Resource): Resource {
    const parts = [resource, ...this.of(extend).filter(({ type }) => type === resource.type)];
    const merged = NAMES.map((key) => [key, mergeNames(`${key} of "${resource.type}"`, ...parts.map((part) => part[key]))]);
    return { ...resource, ...Object.fromEntries(merged) };
  }
}

const NAMES = ['attributes', 'relations', 'filters', 'params', 'sorts', 'meta'] as const;

type Named = Readonly<Record<string, unknown>>;

/** What two features declare ends the start, or the answer would depend on which of them comes last. */
function mergeNames(where: string, ...parts: (Named | undefined)[]): Named {
  // Without a prototype: a client may ask for a filter named "constructor".
  const merged: Record<string, unknown> = Object.create(null);
  for (const [name, value] of parts.flatMap((part) => Object.entries(part ?? {}))) {
    merged[name] = name in merged ? joined(`"${name}" among the ${where}`, merged[name], value) : value;
  }
  return merged;
}

/** Of records such as `meta`, each feature adds some attributes. */
function joined(where: string, one: unknown, other: unknown): unknown {
  const [a, b] = [one, other] as { of?: string; attributes?: Named }[];
  if (!a?.attributes || !b?.attributes || a.of !== b.of) throw new Error(`Two features declare ${where}.`);
  return { ...a, attributes: mergeNames(where, a.attributes, b.attributes) };
}
