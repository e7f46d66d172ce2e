import { AvatarApiConfig } from '../model/avatar-api-config';
import type { UserRecord } from '../user/user';
import { UserApiConfig } from '../user/user-api-config';
import type { AnyRecord, ApiRecord, FieldsOf, FiltersOf, IncludeOf, PageOf, SortOf } from './api-record';

/** What a JSON:API read asks for. With the type of the record, nothing compiles that the host doesn't know. */
export class JsonApiQuery<R extends ApiRecord = AnyRecord> {
  /** Attribute names by resource type. An empty list asks for none. */
  fields = {} as FieldsOf<R>;
  /** Paths of related resources to send along. */
  include: IncludeOf<R>[] = [];
  filter = {} as FiltersOf<R>;
  /** Further keys of the query itself, such as `page` and `take`. */
  custom = {} as PageOf<R>;
  /** A leading "-" sorts descending. */
  sort?: SortOf<R> | SortOf<R>[];

  constructor(query: Partial<JsonApiQuery<R>> = {}) {
    Object.assign(this, query);
  }

  /** The second query wins; lists of fields are joined by type. */
  static merge<R extends ApiRecord = AnyRecord>(a: Partial<JsonApiQuery<R>>, b: Partial<JsonApiQuery<R>>): JsonApiQuery<R> {
    return new JsonApiQuery<R>({ ...a, ...b, fields: { ...a.fields, ...b.fields } as FieldsOf<R> });
  }
}

export class JsonApiFilterQuery<R extends ApiRecord = AnyRecord> extends JsonApiQuery<R> {
  constructor({ filter = {} as FiltersOf<R>, custom = {} as PageOf<R>, ...query }: Partial<JsonApiQuery<R>> = {}) {
    super({ ...query, filter, custom });
  }
}

/** All users, by name. */
export class UserNameListQuery extends JsonApiFilterQuery<UserRecord> {
  constructor(readonly data: Partial<JsonApiQuery<UserRecord>> = {}) {
    super({
      ...data,
      fields: { [UserApiConfig.TYPE]: ['name'], ...data.fields },
      include: [],
      custom: { take: 9999, ...data.custom },
    });
  }
}

export class UserAvatarListQuery extends UserNameListQuery {
  constructor(data: Partial<JsonApiQuery<UserRecord>> = {}) {
    super({ ...data, fields: { [AvatarApiConfig.TYPE]: ['token', 'type', 'sizes', 'name', 'file_url'], ...data.fields } });
    this.include = ['avatar'];
  }
}
