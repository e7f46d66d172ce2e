import type { ApiConfig } from '@app/core/config/api-config';
import type { CounterType } from '@app/core/counters/counter-type';
import type { ApiRecord } from '@app/core/http/api-record';
import type { EntityKind } from '@app/core/model/entity-kind';
import type { EntityType } from '@app/core/model/entity-type';
import type { UserRole } from '@app/core/user/user-role';
import type { OnBoardingStatisticEntryName } from '@app/features/account-setup/api/on-boarding-statistic';
import type { CalendarEvent, CalendarFilter } from '@app/features/calendar/events/api/calendar-event';
import type { GlobalSearchType } from '@app/shell/search/global-search';
import type { Call, Filter, Work } from './call';
import type { Addition, Declaration, Frozen } from './declaration';
import type { Fields, Sent } from './fields';
import type { Routes } from './routes';
import type { SeededRows } from './seeded-rows';
import type { Cell, SheetFormat } from './spreadsheet';
import type { Row, Table } from './store';

/**
 * What a feature is made of. Each file of `local-api/features/<feature>/` is loaded by itself, and whatever it exports
 * that one of these functions made takes part: there is no list to add it to. See `features/product-tours` for a small one.
 */
type Parts =
  | 'resource'
  | 'extension'
  | 'seeds'
  | 'export'
  | 'setup step'
  | 'import'
  | 'routes'
  | 'job'
  | 'counters'
  | 'configuration'
  | 'file owner'
  | 'property limit'
  | 'dependents'
  | 'searched'
  | 'planned'
  | 'timeline';

interface Part<Kind extends Parts> {
  readonly part: Kind;
}

/** As it comes out of an address: texts, lists of them, and records of both. */
export type FilterValue = string | number | readonly string[] | { readonly [key: string]: FilterValue };

/** A method's parameters may be narrower than asked for, so that a resource of contacts is also a resource of rows. */
export type Rule<Given extends unknown[], Result> = { rule(...given: Given): Result }['rule'];

export type Relation<R extends Row = Row> = { readonly of: string } & (
  | { /** The key that holds the other row's id. */ readonly one: string }
  | { /** The key that holds a list of ids. */ readonly many: string }
  | { /** The key of the other rows that holds this row's id. */ readonly by: string }
  | { /** Rows that are found in another way. */ readonly found: Rule<[R, Call], Row | readonly Row[] | null | undefined> }
  | { /** Records that exist only in answers. */ readonly made: Rule<[R, Call], object | readonly object[] | null | undefined> }
  | { /** One of those, such as `meta` and `rules`, to which other features may add. */ readonly attributes: AttributeRules<R> }
);

export interface OnDemand {
  /** The name in `with_meta` or `with_counts` by which it is asked for; otherwise it is left out. See `onDemand`. */
  readonly onDemand?: string;
}

export type AttributeRule<R extends Row = Row, Value = unknown> = Rule<[R, Call, Resource], Value> & OnDemand;
type AttributeRules<R extends Row> = Readonly<Record<string, AttributeRule<R>>>;

/** Of all rows that were found. The last argument gives those that are found without one of the filters. */
export type MetaRule<R extends Row = Row, Value = unknown> = Rule<[readonly R[], Call, (filter: string) => readonly R[]], Value> & OnDemand;

/** With what was asked for, the name of the filter, and all that was asked together with it. */
export type FilterTest<R> = Rule<[R, FilterValue, Call, string, Filter], boolean>;
export type SortValue = string | number | boolean | null | undefined;

interface Declared<R extends Row> {
  /** Values that are computed for an answer, beside the row's own. */
  readonly attributes?: AttributeRules<R>;
  readonly relations?: Record<string, Relation<R>>;
  /** By `filter[key]`. */
  readonly filters?: Record<string, FilterTest<R>>;
  /** By `key` alone, at the top of the query. */
  readonly params?: Record<string, FilterTest<R>>;
  readonly sorts?: Record<string, Rule<[R, Call], SortValue>>;
  /** What a list says about all rows that were found. */
  readonly meta?: Readonly<Record<string, MetaRule<R>>>;
}

/** `D` is what clients know of it, declared beside their own code. */
export interface Resource<R extends Row = Row, D extends ApiRecord = ApiRecord> extends Part<'resource'>, Table<R>, Declared<R> {
  /** Never there, as `row`. */
  readonly record?: D;
  /** The section of the application whose rights a team member needs. */
  readonly section?: string;
  /** The key that holds a row's property: some team members work with certain properties only. */
  readonly property?: string;
  /** Asked for lists, items, includes and counts alike. */
  readonly visible: Rule<[R, Call], boolean>;
  readonly hidden?: Readonly<Record<string, true>>;
}

/** A row that holds what clients know of it, to be extended by what only the local API knows. */
export type RowOf<D extends ApiRecord> = Row & Frozen<D['attributes']>;

export function resource<R extends Row, D extends ApiRecord>(declaration: Declaration<R, D>): Resource<R, D> {
  return { part: 'resource', ...(declaration as Omit<Resource<R, D>, 'part'>) };
}

/** Rows that only the local API itself reads. */
export const table = <R extends Row>(type: string): Table<R> => ({ type });

export interface Extension extends Part<'extension'>, Declared<Row> {
  readonly type: string;
}

/** Adds to a resource of another feature, whose files stay untouched. */
export function extend<R extends Row, D extends ApiRecord>({ type }: Resource<R, D>, addition: Addition<R, D>): Extension {
  return { part: 'extension', type, ...(addition as Declared<Row>) };
}

/** The first and the last. */
export type Ids = readonly [number, number];

export interface Seeds extends Part<'seeds'> {
  readonly type: string;
  /** Kept free by all others. */
  readonly ids?: Ids;
  readonly make: (seeded: SeededRows) => readonly Row[];
}

/**
 * The rows that every new store starts with. Ids are given by hand: other seeds, and stores that live on, refer to them.
 * Whoever adds to the table of another feature keeps some for itself: `seeds(users, [9000, 9099], …)`. One taken twice ends the start.
 */
export function seeds<R extends Row, const Rows extends readonly R[]>(
  { type }: Table<R>,
  ...rest: [make: (seeded: SeededRows) => Rows] | [ids: Ids, make: (seeded: SeededRows) => Rows]
): Seeds {
  const [make, ids] = rest.length === 1 ? rest : [rest[1], rest[0]];
  return { part: 'seeds', type, ids, make };
}

export interface RoutesPart extends Part<'routes'> {
  readonly add: (routes: Routes) => void;
}

export const routes = (add: (routes: Routes) => void): RoutesPart => ({ part: 'routes', add });

export interface Job<Payload = unknown> extends Part<'job'> {
  readonly name: string;
  readonly run: Rule<[Payload, Work], void | Promise<void>>;
}

/** Work for later: `call.later(job, minutes, payload)`. */
export const job = <Payload>(name: string, run: (payload: Payload, work: Work) => void | Promise<void>): Job<Payload> => ({
  part: 'job',
  name,
  run,
});

export type Counter = (call: Call) => number;

export interface Counters extends Part<'counters'> {
  readonly tables: readonly Table[];
  readonly count: Readonly<Partial<Record<CounterType, Counter>>>;
}

/** Figures of "/counters" for the user who asks. When rows of these tables change a figure, its clients are told. */
export const counters = (tables: Counters['tables'], count: Counters['count']): Counters => ({ part: 'counters', tables, count });

/** What the search in the header shows of a row. */
export interface SearchTexts {
  /** Tells rows of one type apart where they have different pages. */
  readonly system_type: string;
  readonly title: string;
  readonly description?: string;
  /** The row's own part of the title: whoever types only the rest of it means another row. */
  readonly name?: string;
  readonly relation_item?: object;
}

export interface Searched extends Part<'searched'> {
  readonly resource: Resource;
  readonly type: GlobalSearchType;
  readonly texts: Rule<[Row, Call], SearchTexts | undefined>;
}

/** Rows that the search in the header finds by their texts, for whoever may see them. Those without texts are left out. */
export const searched = <R extends Row, D extends ApiRecord>(
  resource: Resource<R, D>,
  type: GlobalSearchType,
  texts: Rule<[R, Call], SearchTexts | undefined>,
): Searched => ({ part: 'searched', resource: resource as Resource, type, texts: texts as Searched['texts'] });

export interface FileOwner extends Part<'file owner'> {
  readonly resource: Resource;
  /** As uploads name them. */
  readonly types: readonly number[];
}

/** Files of these types belong to rows of the resource: whoever may see the row may see them, and whoever may edit it may add some. */
export const fileOwner = (resource: Resource, types: readonly number[]): FileOwner => ({ part: 'file owner', resource, types });

/** A part of a record within records, at any depth. */
type PartOf<Value> = Value extends object ? { readonly [Key in keyof Value]?: PartOf<Value[Key]> } : Value;

export interface Configuration extends Part<'configuration'> {
  readonly make: (call: Call) => PartOf<ApiConfig>;
}

/** What "/config" tells every visitor of a feature: only what clients read, and no secret. The parts of all become one record. */
export const configuration = (make: Configuration['make']): Configuration => ({ part: 'configuration', make });

export interface PropertyLimit extends Part<'property limit'> {
  readonly of: (call: Call) => ReadonlySet<number> | undefined;
}

/**
 * The ids of the properties with which a team member may work, or nothing for whoever may work with all. Rows of any other
 * property are hidden from them everywhere. It reads the store itself, since `call.rows` asks it.
 */
export const propertyLimit = (of: PropertyLimit['of']): PropertyLimit => ({ part: 'property limit', of });

export interface Dependents extends Part<'dependents'> {
  readonly of: string;
  readonly table: Table;
  readonly key: string;
  /** What marks them, where the key holds ids of several tables. */
  readonly only?: Readonly<Record<string, unknown>>;
  readonly isStaying?: boolean;
}

export interface ListExport<R extends Row = Row> extends Part<'export'> {
  /** As the address names it, with the kind of the file: "leads_csv". */
  readonly type: `${string}_${SheetFormat}`;
  /** Of the file. */
  readonly name: string;
  readonly resource: Resource<R>;
  /** By their titles. */
  readonly columns: Readonly<Record<string, Rule<[R, Call], Cell | undefined>>>;
}

/** The rows of a list as a spreadsheet, by POST "/exports/<type>" with the list's filter. */
export const listExport = <R extends Row, D extends ApiRecord>(
  type: ListExport['type'],
  name: string,
  resource: Resource<R, D>,
  columns: ListExport<R>['columns'],
): ListExport => ({ part: 'export', type, name, resource: resource as unknown as Resource, columns: columns as ListExport['columns'] });

export interface ImportKind<F extends Fields = Fields> extends Part<'import'> {
  readonly type: string;
  /** Whose right to create a user needs. */
  readonly section?: string;
  /** Who may import it. Without them, everybody. */
  readonly roles?: readonly UserRole[];
  /** Of the columns, by field, as the example file has them. A "*" marks what must be there. */
  readonly titles: Readonly<Record<string, string>>;
  readonly examples: readonly (readonly Cell[])[];
  /** How the texts of a row become what its form holds. Without it, they are that already. */
  readonly read?: Rule<[Readonly<Record<string, string | null>>, Call], object>;
  /** The checks of that. */
  readonly fields: F;
  /** The field with the street address: a file in which most of them are wrong is sent back. */
  readonly address?: string;
  /** Makes the record. */
  readonly take: Rule<[Sent<F>, Call], void>;
}

/** What the rows of a spreadsheet can become. See `features/imports/sample-import.ts`. */
export const importKind = <F extends Fields>(kind: Omit<ImportKind<F>, 'part'>): ImportKind<F> => ({ part: 'import', ...kind });

/** Rows that are deleted together with that of another table, whose id stands under `key`: in a list, with the last of them. See `Work.removeWhole`. */
export const goesWith = <R extends Row>(owner: Table, table: Table<R>, key: keyof R & string, only?: Partial<R>): Dependents => ({
  part: 'dependents',
  of: owner.type,
  table: table as Table,
  key,
  only,
});

/** Rows that stay when it goes: `key` holds nothing then. */
export const staysWithout = <R extends Row>(owner: Table, table: Table<R>, key: keyof R & string): Dependents => ({
  ...goesWith(owner, table, key),
  isStaying: true,
});

export interface SetupStep extends Part<'setup step'> {
  readonly type: OnBoardingStatisticEntryName;
  /** Nothing: this landlord has no such step. */
  readonly isPassed: (call: Call) => boolean | undefined;
}

/** What a new landlord does first, in the checklist on the home page. */
export const setupStep = (type: SetupStep['type'], isPassed: SetupStep['isPassed']): SetupStep => ({ part: 'setup step', type, isPassed });

export interface Planned<R extends Row = Row> extends Part<'planned'> {
  /** What the events are about. */
  readonly type: EntityType;
  /** Those that the user may see. */
  readonly rows: (call: Call) => readonly R[];
  /** A moment or a day, as the row holds it. */
  readonly when: Rule<[R], string | null | undefined>;
  readonly tell: Rule<[R, Call], Pick<CalendarEvent, 'event_type' | 'details' | 'task'>>;
  /** What the calendar is filtered by. */
  readonly about?: Rule<[R, Call], { readonly [Key in Exclude<keyof CalendarFilter, 'type'>]?: number | null }>;
  /** Takes the date away. Without it, the calendar remembers what it shall no longer show. */
  readonly forget?: Rule<[R, Call], void>;
}

/** Rows that stand in the calendar on their day. */
export const planned = <R extends Row>(type: EntityType, plan: Omit<Planned<R>, 'part' | 'type'>): Planned => ({
  part: 'planned',
  type,
  ...(plan as unknown as Omit<Planned, 'part' | 'type'>),
});

export interface Timeline extends Part<'timeline'> {
  readonly kind: EntityKind;
  readonly resource: Resource;
}

/** Records of this kind have a history: whoever may see one reads it, and whoever may edit it adds notes. See `features/timeline/history.ts`. */
export const timeline = <R extends Row, D extends ApiRecord>(kind: EntityKind, resource: Resource<R, D>): Timeline => ({
  part: 'timeline',
  kind,
  resource: resource as Resource,
});

export type FeaturePart =
  | Resource
  | Extension
  | Seeds
  | RoutesPart
  | Job
  | Counters
  | Configuration
  | FileOwner
  | PropertyLimit
  | Dependents
  | Searched
  | ListExport
  | ImportKind
  | SetupStep
  | Planned
  | Timeline;
