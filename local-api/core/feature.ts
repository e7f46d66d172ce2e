import type { CounterType } from '@app/core/counters/counter-type';
import type { ApiRecord } from '@app/core/http/api-record';
import type { Call, Filter } from './call';
import type { Addition, Declaration, Frozen } from './declaration';
import type { Routes } from './routes';
import type { SeededRows } from './seeded-rows';
import type { Row, Rows, Table } from './store';
import type { Work } from './work';

/** One piece of a feature: what a function made that `part` gave. */
export interface Part {
  readonly part: unknown;
}

/**
 * Declares a kind of parts, as the function that makes one: `export const bell = part((tone: string) => ({ tone }))`. Whoever uses
 * them finds those of all features by `registry.of(bell)`. A feature declares its own kinds in `*.part.ts` beside itself.
 *
 * Each file of `local-api/features/<feature>/` is loaded by itself, and every part that it exports takes part: there is no list to add
 * it to. See `features/product-tours` for a small feature.
 */
export function part<Given extends unknown[], Made extends object>(make: (...given: Given) => Made): (...given: Given) => Made & Part {
  const kind = (...given: Given): Made & Part => ({ ...make(...given), part: kind });
  return kind;
}

/** A filter's value as it comes out of an address: texts, lists of them, and records of both. */
export type FilterValue = string | number | readonly string[] | { readonly [key: string]: FilterValue };

/** A method's parameters may be narrower than asked for, so that a resource of contacts is also a resource of rows. */
export type Rule<Given extends unknown[], Result> = { rule(...given: Given): Result }['rule'];

/** Told of another row to whoever sees only the one that leads there. */
export interface Closed {
  readonly closed?: Rule<[Row, Call], object | null>;
}

/** The relations of a record that exists only in answers, or that is closed to whoever asks. */
export interface Further<R extends Row = Row> {
  readonly further?: Readonly<Record<string, Relation<R>>>;
}

export type Relation<R extends Row = Row> = { readonly of: string } & Closed &
  Further<R> &
  (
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

/** Something told of all rows that a list has found. The last argument gives those that are found without one of the filters. */
export type MetaRule<R extends Row = Row, Value = unknown> = Rule<[readonly R[], Call, (filter: string) => readonly R[]], Value> & OnDemand;

/** Whether a row passes: it gets the row, the value asked for, the call, the filter's name, and all that was asked with it. */
export type FilterTest<R> = Rule<[R, FilterValue, Call, string, Filter], boolean>;
export type SortValue = string | number | boolean | null | undefined;

interface Declared<R extends Row> {
  /** Values that are computed for an answer, beside the row's own. */
  readonly attributes?: AttributeRules<R>;
  readonly relations?: Record<string, Relation<R>>;
  /** Filters that are asked for by `filter[key]`. */
  readonly filters?: Record<string, FilterTest<R>>;
  /** Filters that are asked for by `key` alone, at the top of the query. */
  readonly params?: Record<string, FilterTest<R>>;
  readonly sorts?: Record<string, Rule<[R, Call], SortValue>>;
  /** What a list says about all rows that were found. */
  readonly meta?: Readonly<Record<string, MetaRule<R>>>;
}

export interface Numbers<R extends Row = Row> {
  /** The key that holds all of them. */
  readonly all: string;
  readonly own: Rule<[R, Call], number>;
}

/** `D` is what clients know of it, declared beside their own code. */
export interface Resource<R extends Row = Row, D extends ApiRecord = ApiRecord> extends Part, Table<R>, Declared<R> {
  /** Never there, like `row`: it lets a resource carry the type of its records. */
  readonly record?: D;
  /** The section of the application whose rights a team member needs. */
  readonly section?: string;
  /** The key that holds a row's property: some team members work with certain properties only. */
  readonly property?: string;
  /** Where each account knows a row by a number of its own. */
  readonly numbers?: Numbers<R>;
  /** Asked for lists, items, includes and counts alike. */
  readonly visible: Rule<[R, Call], boolean>;
  readonly hidden?: Readonly<Record<string, true>>;
}

/** A row that holds what clients know of it, to be extended by what only the local API knows. */
export type RowOf<D extends ApiRecord> = Row & Frozen<D['attributes']>;

export const resource = part(<R extends Row, D extends ApiRecord>(declaration: Declaration<R, D>) => declaration as Resource<R, D>);

/** Rows that only the local API itself reads. */
export const table = <R extends Row>(type: string): Table<R> => ({ type });

/** Adds to a resource of another feature, whose files stay untouched. */
export const extend = part(<R extends Row, D extends ApiRecord>({ type }: Resource<R, D>, addition: Addition<R, D>) => ({
  type,
  ...(addition as Declared<Row>),
}));

/** The first id and the last. */
export type Ids = readonly [number, number];

export interface Seeds {
  readonly type: string;
  /** The ids that all other seeds leave free. */
  readonly ids?: Ids;
  readonly make: (seeded: SeededRows) => readonly Row[];
}

/**
 * The rows that every new store starts with. Ids are given by hand: other seeds, and stores that live on, refer to them.
 * Whoever adds to the table of another feature keeps some for itself: `seeds(users, [9000, 9099], …)`. One taken twice ends the start.
 */
export const seeds = part(
  <R extends Row, const Rows extends readonly R[]>(
    { type }: Table<R>,
    ...rest: [make: (seeded: SeededRows) => Rows] | [ids: Ids, make: (seeded: SeededRows) => Rows]
  ): Seeds => {
    const [make, ids] = rest.length === 1 ? rest : [rest[1], rest[0]];
    return { type, ids, make };
  },
);

export const routes = part((add: (routes: Routes) => void) => ({ add }));

export type Rhythm = 'hourly' | 'nightly';

export interface Job<Payload = unknown> {
  readonly name: string;
  readonly run: Rule<[Payload, Work], void | Promise<void>>;
  readonly rhythm?: Rhythm;
}

/**
 * Work for later: `call.later(job, minutes, payload)`. After an error or the end of the process it comes again, so it lands once, or
 * looks for what is left to do.
 */
export const job = part(
  <Payload>(name: string, run: (payload: Payload, work: Work) => void | Promise<void>, rhythm?: Rhythm): Job<Payload> => ({
    name,
    run,
    rhythm,
  }),
);

/** Comes back by itself: nobody plans it, and nothing ends it. */
export const repeatedJob = (name: string, rhythm: Rhythm, run: (work: Work) => void | Promise<void>): Job<null> & Part =>
  job(name, (_payload: null, work) => run(work), rhythm);

/** Sees what a request or a job is about to change, and may add to it: for whatever no other feature shall have to think of. */
export const beforeLanding = part((prepare: (work: Work) => void) => ({ prepare }));

/** Like `beforeLanding`, once all of these have had their turn: for whoever only tells what has happened. */
export const beforeTelling = part((tell: (work: Work) => void) => ({ tell }));

export type Counter = (call: Call) => number;

/** Figures of "/counters" for the user who asks. When rows of these tables change a figure, its clients are told. */
export const counters = part((tables: readonly Table[], count: Readonly<Partial<Record<CounterType, Counter>>>) => ({ tables, count }));

/**
 * The ids of the properties with which a team member may work, or nothing for whoever may work with all. Rows of any other
 * property are hidden from them everywhere. It reads the store itself, since `call.rows` asks it.
 */
export const propertyLimit = part((of: (call: Call) => ReadonlySet<number> | undefined) => ({ of }));

export interface Dependents {
  readonly of: string;
  readonly table: Table;
  readonly key: string;
  /** What marks them, where the key holds ids of several tables. */
  readonly only?: Readonly<Record<string, unknown>>;
  /** Its rows lose the id instead of going with it. */
  isStaying?(row: Row, store: Rows): boolean;
}

/** Rows that belong to that of another table, whose id stands under `key`. */
export const dependents = part((declared: Dependents) => declared);

/** Rows that are deleted with their owner: where the key holds a list, with the last of its owners. See `Work.removeWhole`. */
export const goesWith = <R extends Row>(owner: Table, table: Table<R>, key: keyof R & string, only?: Partial<R>): Dependents & Part =>
  dependents({ of: owner.type, table: table as Table, key, only });

/** Rows that stay when their owner goes: `key` holds nothing then. */
export const staysWithout = <R extends Row>(owner: Table, table: Table<R>, key: keyof R & string): Dependents & Part =>
  dependents({ of: owner.type, table: table as Table, key, isStaying: () => true });

/** Rows that name one of a shared tree under `key`: when staff remove it, another takes its place there. See `Work.replace`. */
export const usedBy = part(<R extends Row>({ type: of }: Table, table: Table<R>, key: keyof R & string) => ({
  of,
  table: table as Table,
  key: key as 'id',
}));
