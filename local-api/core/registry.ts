import type { Data, DataFolder } from './data';
import type { Extension, FeaturePart, Resource } from './feature';
import { watchFigures } from './figures';
import { SeededRows } from './seeded-rows';
import { type Row, Store } from './store';

type OfKind<Kind> = Extract<FeaturePart, { part: Kind }>;

/** All that the features have declared, and the stores seen through it. */
export class Registry {
  private readonly resources: ReadonlyMap<string, Resource>;
  private readonly seeded = new WeakMap<Data, SeededRows>();

  constructor(
    private readonly parts: readonly FeaturePart[],
    readonly folder: DataFolder,
  ) {
    this.resources = new Map(this.of('resource').map((resource) => [resource.type, this.extended(resource)]));
  }

  of<Kind extends FeaturePart['part']>(kind: Kind): OfKind<Kind>[] {
    return this.parts.filter((part): part is OfKind<Kind> => part.part === kind);
  }

  byType(type: string): Resource | undefined {
    return this.resources.get(type);
  }

  /** With what other features have added. */
  whole<R extends Row>(resource: Resource<R>): Resource<R> {
    return (this.resources.get(resource.type) as Resource<R> | undefined) ?? resource;
  }

  storeOf(data: Data): Store {
    const seeded = this.seeded.get(data) ?? new SeededRows(this.of('seeds'), data.startedAt);
    this.seeded.set(data, seeded);
    return new Store(seeded, () => ++data.lastId, data.changes);
  }

  land(data: Data, work: Store): void {
    const tellFigures = watchFigures(this, data, work.changes);
    this.storeOf(data).land(work);
    tellFigures();
    this.folder.saveSoon(data);
  }

  private extended(resource: Resource): Resource {
    const more = this.of('extension').filter(({ type }) => type === resource.type);
    const merge = <Key extends 'attributes' | 'relations' | 'filters' | 'params' | 'sorts'>(key: Key): Extension[Key] =>
      // Without a prototype: a client may ask for a filter named "constructor".
      Object.assign(Object.create(null), resource[key], ...more.map((extension) => extension[key]));
    return {
      ...resource,
      attributes: merge('attributes'),
      relations: merge('relations'),
      filters: merge('filters'),
      params: merge('params'),
      sorts: merge('sorts'),
    };
  }
}
