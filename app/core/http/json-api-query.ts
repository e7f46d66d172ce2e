import { AvatarApiConfig } from '../model/avatar-api-config';
import { UserApiConfig } from '../user/user-api-config';

/** What a JSON:API read asks for. */
export class JsonApiQuery {
  /** Attribute names by resource type. An empty list asks for none. */
  fields: Record<string, string[]> = {};
  /** Paths of related resources to send along. */
  include: string[] = [];
  filter: object = {};
  /** Further keys of the query itself, such as `page` and `take`. */
  custom: object = {};
  /** A leading "-" sorts descending. */
  sort?: string | string[];

  constructor(query: Partial<JsonApiQuery> = {}) {
    Object.assign(this, query);
  }

  /** The second query wins; lists of fields are joined by type. */
  static merge(a: Partial<JsonApiQuery>, b: Partial<JsonApiQuery>): JsonApiQuery {
    return new JsonApiQuery({ ...a, ...b, fields: { ...a.fields, ...b.fields } });
  }
}

export class JsonApiFilterQuery extends JsonApiQuery {
  constructor(query: Partial<JsonApiQuery> = {}) {
    super({ ...query, filter: query.filter ?? {}, custom: query.custom ?? {} });
  }
}

/** All users, by name. */
export class UserNameListQuery extends JsonApiFilterQuery {
  constructor(readonly data: Partial<JsonApiQuery> = {}) {
    super({
      ...data,
      fields: { [UserApiConfig.TYPE]: ['name'], ...data.fields },
      include: [],
      custom: { take: 9999, ...data.custom },
    });
  }
}

export class UserAvatarListQuery extends UserNameListQuery {
  constructor(data: Partial<JsonApiQuery> = {}) {
    super({ ...data, fields: { [AvatarApiConfig.TYPE]: ['token', 'type', 'sizes', 'name', 'file_url'], ...data.fields } });
    this.include = ['avatar'];
  }
}
