import type { PermissionSection } from '../permissions/permission-section';

/**
 * What the API host tells of one kind of record, and what it may be asked for. Declared once, for the client and the local API:
 *
 *     export interface NoteRecord {
 *       type: 'note';
 *       section: 'contacts';
 *       attributes: { title: string; text: string | null };
 *       relations: { author: UserRecord; files: FileRecord[] };
 *       filters: { search: string; status: NoteStatus[] };
 *       sorts: 'title' | 'created_at';
 *     }
 *
 * An attribute with a "?" may be missing. A record to which other features shall add gives its attributes a name, and they
 * declare that interface once more, with a "?": see `ProductTourRecord`.
 */
export interface ApiRecord {
  type: string;
  /** Whose rights a team member needs to see it. A record of another section that leads to it must say `| null`. */
  section?: `${PermissionSection}`;
  attributes: object;
  /** What it leads to, by name: one other record, maybe null, or a list of them. */
  relations?: object;
  filters?: object;
  /** Keys of a list's address beside `filter`, `page` and `take`. */
  params?: object;
  sorts?: string;
  /** What a list tells about all rows that were found. */
  meta?: object;
  /** What forms send, where it isn't what is read. */
  written?: object;
}

/** For whoever asks without such a declaration. */
export interface AnyRecord {
  type: string;
  attributes: Record<string, unknown>;
  relations: Record<string, AnyRecord>;
  filters: object;
  params: Record<string, unknown>;
  sorts: string;
}

/** A record as the client holds it. What a request doesn't ask for is missing all the same. Plain records have numbers as ids. */
export type Model<R extends ApiRecord, Id = string> = { id: Id } & R['attributes'] & {
    [Name in keyof RelationsOf<R>]: RelatedModel<RelationsOf<R>[Name], Id>;
  };

type RelatedModel<To, Id> = To extends readonly (infer Item extends ApiRecord)[]
  ? Model<Item, Id>[]
  : To extends ApiRecord
    ? Model<To, Id>
    : To;

export type RelationsOf<R extends ApiRecord> = NonNullable<R['relations']>;

/** Of any of them: strangers may get less of a record, which has the same type all the same. */
type Names<T> = T extends unknown ? keyof T & string : never;

/** The record that a relation leads to, or whose list. */
export type Target<To> = To extends readonly (infer Item extends ApiRecord)[] ? Item : To extends ApiRecord ? To : never;

type Next<R extends ApiRecord> = R extends ApiRecord ? Target<RelationsOf<R>[keyof RelationsOf<R>]> : never;
type TargetOf<R extends ApiRecord, Name> = Name extends keyof RelationsOf<R> ? Target<RelationsOf<R>[Name]> : never;

/** Attributes by type, also of records that are up to four includes away. */
export type FieldsOf<R extends ApiRecord> = {
  [Reached in R | Next<R> | Next<Next<R>> | Next<Next<Next<R>>> | Next<Next<Next<Next<R>>>> as Reached['type']]?: Names<
    Reached['attributes']
  >[];
};

type SecondStep<R extends ApiRecord> = {
  [Name in Names<RelationsOf<R>>]: `${Name}.${Names<RelationsOf<TargetOf<R, Name>>>}`;
}[Names<RelationsOf<R>>];

/** Paths such as "unit.property.owners". Two steps are checked: to list all longer ones would slow the compiler down. */
export type IncludeOf<R extends ApiRecord> = Names<RelationsOf<R>> | SecondStep<R> | `${SecondStep<R>}.${string}`;

/** The filters of a record's lists. Those without a value are not sent. */
export type FiltersOf<R extends ApiRecord> = R extends { filters: infer Filters }
  ? { [Name in keyof Filters]?: Filters[Name] | null }
  : NoFilter;

type NoFilter = Record<string, never>;

export type SortOf<R extends ApiRecord> = R extends { sorts: infer Name extends string } ? Name | `-${Name}` : never;

/** What a list's address may hold beside its filters. */
export type PageOf<R extends ApiRecord> = { page?: number; take?: number } & (R extends { params: infer Params }
  ? Partial<Params>
  : unknown);

export type MetaOf<R extends ApiRecord> = R extends { meta: infer Meta } ? Meta : unknown;
