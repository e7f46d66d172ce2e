/*
 * Checks how queries become parameters, how records are written as JSON:API documents, and how
 * answers are read back into linked records. The HTTP cases follow one order: the call is
 * subscribed to, `expectOne` catches its request, and then the body is compared or an answer is
 * flushed. The last case is about types and has no expectations at run time.
 */
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { API, setUpCoreHttp } from '../testing/core-http-testing';
import type { UserRecord } from '../user/user';
import { JsonApiFilterQuery, JsonApiQuery, UserAvatarListQuery } from './json-api-query';
import { JsonApiRequestHelper, JsonApiService } from './json-api.service';
import { JSON_API_REQUEST } from './request-context';

/**
 * Refers to itself by way of its tenants, so that the test can follow the circle without casts.
 */
interface Unit {
  tenants?: { unit: Unit }[];
}

describe('a query', () => {
  // Each row holds a query and the parameters it should give. An empty `include` and a missing
  // `sort` drop out, while empty `fields` and `filter` objects stay. The `sort` inside `custom` is
  // lost, as the query's own keys win over it. In the last row the given `user` fields replace the
  // default `name`, the avatar fields are kept beside them, and `include` is `avatar` whatever the
  // caller asked for.
  it.each<[object | null, object | null]>([
    [null, null],
    [new JsonApiQuery(), { fields: {}, filter: {} }],
    [
      new JsonApiQuery({ fields: { user: ['name', 'email'], avatar: [] }, include: ['avatar', 'units.tenant'], sort: ['-name', 'id'] }),
      { fields: { user: 'name,email', avatar: '' }, include: 'avatar,units.tenant', sort: '-name,id', filter: {} },
    ],
    [
      new JsonApiFilterQuery({ custom: { page: 2, sort: 'x' }, filter: { archived: null } }),
      { page: 2, fields: {}, filter: { archived: null } },
    ],
    [
      new UserAvatarListQuery({ fields: { user: ['email'] }, include: ['master'], custom: { page: 1 } }),
      {
        fields: { user: 'email', avatar: 'token,type,sizes,name,file_url' },
        include: 'avatar',
        filter: {},
        take: 9999,
        page: 1,
      },
    ],
  ])('%j goes as %j', (query, params) => {
    expect(JsonApiRequestHelper.prepareParams(query)).toEqual(params);
  });

  it('joined with another keeps the fields of its own types', () => {
    const merged = JsonApiQuery.merge(
      { fields: { user: ['name'], unit: ['id'] }, include: ['a'] },
      { fields: { user: ['email'] }, sort: 'id' },
    );
    // `user` stands in both, so the second list replaces the first and `email` alone is left.
    // `unit` and `include` survive because the second query doesn't mention them.
    expect(merged).toEqual(new JsonApiQuery({ fields: { user: ['email'], unit: ['id'] }, include: ['a'], sort: 'id' }));
  });
});

it('writes a document, with related records by their ids', () => {
  const { host } = setUpCoreHttp();
  TestBed.inject(JsonApiService)
    .patch(
      '/property/5',
      'property',
      { id: 5, name: ' Mill ', favicon: { id: 9, name: 'x' }, files: [{ token: 'a', title: 'Plan' }], cover: null, owner: undefined },
      {
        serialize: {
          favicon: { ref: 'id', included: false, customType: 'file' },
          files: { ref: 'token', included: true, customType: 'file' },
          cover: { ref: 'id', included: false, customType: 'file' },
          owner: { ref: 'id', included: false, customType: 'user' },
        },
      },
    )
    .subscribe();
  const { request } = host.expectOne(`${API}/property/5`);
  expect(request.context.get(JSON_API_REQUEST)).toBe(true);
  // The id 5 becomes a string, and `owner` is missing because it is undefined, while `cover` stays
  // as null. `favicon` is not included, so its name is dropped; the title of the file travels in
  // `included`. The blanks around "Mill" are not removed by `serializeDocument`, which leaves
  // attributes as they are.
  expect(request.body).toEqual({
    data: {
      type: 'property',
      id: '5',
      attributes: { name: 'Mill' },
      relationships: {
        favicon: { data: { type: 'file', id: '9' } },
        files: { data: [{ type: 'file', id: 'a' }] },
        cover: { data: null },
      },
    },
    included: [{ type: 'file', id: 'a', attributes: { title: 'Plan' } }],
  });
});

it('puts related records in their places, also where they refer to each other', async () => {
  const { host } = setUpCoreHttp();
  // `firstValueFrom` subscribes at once, so the request is already waiting when the host looks for
  // it.
  const answer = firstValueFrom(TestBed.inject(JsonApiService).get<Unit[]>('/units'));
  // User 7 comes along and points back to unit 1, user 8 is merely referred to, and `leases` is a
  // relationship without `data`.
  host.expectOne(`${API}/units`).flush({
    data: [
      {
        type: 'unit',
        id: '1',
        attributes: { name: 'A' },
        relationships: {
          tenants: { data: [{ type: 'user', id: '7' }] },
          cover: { data: null },
          owner: { data: { type: 'user', id: '8' } },
          leases: {},
        },
      },
      { type: 'unit', id: '2', attributes: { name: 'B' } },
    ],
    included: [{ type: 'user', id: '7', attributes: { name: 'Ann' }, relationships: { unit: { data: { type: 'unit', id: '1' } } } }],
    meta: { pagination: { total: 2 } },
  });
  const { data, meta } = await answer;
  const [first, second] = data;
  expect(meta.pagination.total).toBe(2);
  expect(second).toEqual({ id: '2', name: 'B' });
  expect(first).toMatchObject({ id: '1', name: 'A', tenants: [{ id: '7', name: 'Ann' }], cover: null, owner: { id: '8' } });
  // `toBe` asks for the very same object; a copy of the unit with equal fields would not do.
  expect(first!.tenants![0]!.unit).toBe(first);
  // Without `data` no property is made, unlike for `cover`, whose null is kept.
  expect(first).not.toHaveProperty('leases');
});

it('sends what has no type as it stands, and takes an empty answer', async () => {
  const { host } = setUpCoreHttp();
  const answer = firstValueFrom(TestBed.inject(JsonApiService).put('/a', '', { id: 1 }));
  const sent = host.expectOne(`${API}/a`);
  expect(sent.request.body).toEqual({ id: 1 });
  // A null body is read like an empty document, so `data` and `meta` are undefined and nothing
  // throws.
  sent.flush(null, { status: 204, statusText: 'No content' });
  expect(await answer).toEqual({ data: undefined, meta: undefined });
});

/**
 * Leads to users and tags, and through the author on to further records, so that nested includes
 * and the fields of reached types can be checked.
 */
interface NoteRecord {
  type: 'note';
  attributes: { title: string };
  relations: { author: UserRecord; tags: TagRecord[] };
  filters: { search: string };
  sorts: 'title';
}

/**
 * Has no relations, filters or sorts, so a query for it must refuse fields of other records and
 * any filter.
 */
interface TagRecord {
  type: 'tag';
  attributes: { color: string };
}

/** Compiled by the check of types: each line beside a mark must fail there. */
it('a query that knows its record takes nothing else', () => {
  // All of this must compile, which shows that the lines below fail for their marked mistake and
  // not for the record itself.
  new JsonApiQuery<NoteRecord>({
    fields: { note: ['title'], tag: ['color'], user: ['name'], avatar: ['token'] },
    include: ['tags', 'author.master', 'author.master.avatar'],
    filter: { search: 'a' },
    sort: '-title',
  });
  // @ts-expect-error -- misspelt
  new JsonApiQuery<NoteRecord>({ fields: { note: ['titel'] } });
  // @ts-expect-error -- misspelt, in a record that an include reaches
  new JsonApiQuery<NoteRecord>({ fields: { tag: ['colour'] } });
  // @ts-expect-error -- no include leads there
  new JsonApiQuery<TagRecord>({ fields: { note: ['title'] } });
  // @ts-expect-error -- misspelt
  new JsonApiQuery<NoteRecord>({ include: ['author.mastr'] });
  // @ts-expect-error -- misspelt
  new JsonApiQuery<NoteRecord>({ filter: { serch: 'a' } });
  // @ts-expect-error -- has none
  new JsonApiQuery<TagRecord>({ filter: { search: 'a' } });
  // @ts-expect-error -- misspelt
  new JsonApiQuery<NoteRecord>({ sort: 'tilte' });
});
