import type { ApiRecord, RelationsOf, Target } from '@app/core/http/api-record';
import type { Call } from './call';
import type { AttributeRule, Closed, FilterTest, Further, MetaRule, Numbers, Resource, Rule, SortValue } from './feature';
import type { Row } from './store';

/**
 * How rows answer what a record promises to clients. Attributes that rows hold in the same form need no mention; all other
 * names must be here, and no more than that.
 */
export type Declaration<R extends Row, D extends ApiRecord> = Pick<Resource<R>, 'visible'> & {
  readonly type: D['type'];
  /** The key that holds a row's property: some team members work with certain properties only. */
  readonly property?: keyof R & string;
  /** Where each account knows a row by a number of its own. */
  readonly numbers?: Numbers<R> & { readonly all: keyof R };
} & (SectionOf<D> extends undefined ? { readonly section?: never } : { readonly section: SectionOf<D> }) &
  Needed<'attributes', ComputedAttributes<R, D['attributes']>> &
  Needed<'relations', RelationRules<R, D>> &
  Needed<'filters', FilterTests<R, PartOf<D, 'filters'>>> &
  Needed<'params', FilterTests<R, PartOf<D, 'params'>>> &
  Needed<'sorts', SortRules<R, D>> &
  Needed<'meta', MetaRules<R, PartOf<D, 'meta'>>> &
  /** Keys of the row that never leave; `accountId` doesn't anyway. */
  Needed<'hidden', { readonly [Key in Exclude<keyof R, keyof D['attributes'] | 'id' | 'accountId'>]-?: true }>;

/** What another feature adds, as the record names it. */
export interface Addition<R extends Row, D extends ApiRecord> {
  readonly attributes?: Partial<AttributeRules<R, D['attributes']>>;
  readonly relations?: {
    readonly [Name in keyof RelationsOf<D>]?: RelationRules<R, D>[Name] | MoreAttributes<R, Target<RelationsOf<D>[Name]>>;
  };
  readonly filters?: Partial<FilterTests<R, PartOf<D, 'filters'>>>;
  readonly params?: Partial<FilterTests<R, PartOf<D, 'params'>>>;
  readonly sorts?: Partial<SortRules<R, D>>;
  readonly meta?: Partial<MetaRules<R, PartOf<D, 'meta'>>>;
}

/** Attributes for a record that the resource or another feature has begun. */
interface MoreAttributes<R extends Row, To extends ApiRecord> {
  readonly of: To['type'];
  readonly attributes: Partial<AttributeRules<R, To['attributes']>>;
}

/** Rows are never changed in place, whatever the client does with its own copies. */
export type Frozen<Value> = Value extends readonly (infer Item)[]
  ? readonly Frozen<Item>[]
  : Value extends object
    ? { readonly [Key in keyof Value]: Frozen<Value[Key]> }
    : Value;

type PartOf<D, Name extends string> = D extends { [Key in Name]: infer Part } ? Part : object;

/** Without any names the key must be absent, since an empty type would take every name. */
type Needed<Key extends string, Names> = keyof Names extends never
  ? { readonly [K in Key]?: never }
  : object extends Names
    ? { readonly [K in Key]?: Names }
    : { readonly [K in Key]: Names };

type AttributeRules<R extends Row, Attributes> = { readonly [Name in keyof Attributes]: AttributeRule<R, Frozen<Attributes[Name]>> };

type ComputedAttributes<R extends Row, Attributes> = AttributeRules<R, Omit<Attributes, keyof R>> &
  Required<AttributeRules<R, Omit<Attributes, HeldAttribute<R, Attributes> | Exclude<keyof Attributes, keyof R>>>> &
  Partial<AttributeRules<R, Pick<Attributes, HeldAttribute<R, Attributes>>>>;

type HeldAttribute<R, Attributes> = {
  [Name in keyof Attributes & keyof R]-?: R[Name] extends Frozen<Attributes[Name]> ? Name : never;
}[keyof Attributes & keyof R];

type RelationRules<R extends Row, D extends ApiRecord> = {
  readonly [Name in keyof RelationsOf<D>]: { readonly of: Target<RelationsOf<D>[Name]>['type'] } & (RelationsOf<D>[Name] extends
    readonly unknown[] | undefined
    ? ListRelation<R, Target<RelationsOf<D>[Name]>>
    : ItemRelation<R, Target<RelationsOf<D>[Name]>> | RowRelation<R, D, RelationsOf<D>[Name]>);
};

/** A team member who sees the one row may lack the right to see the other: then there is none, and the record must say `| null`. */
type RowRelation<R extends Row, D extends ApiRecord, Related> = null extends Related
  ? ToRow<R>
  : SectionOf<Target<Related>> extends SectionOf<D> | undefined
    ? ToRow<R>
    : never;

type SectionOf<D> = D extends { section: infer Section } ? Section : undefined;

type ToRow<R extends Row> = Closed &
  Further<R> &
  (
    | { /** The key that holds the other row's id. */ readonly one: keyof R & string }
    | { /** The row, where no key leads to it. */ readonly found: Rule<[R, Call], Row | null | undefined> }
  );

type ItemRelation<R extends Row, To extends ApiRecord> =
  // Records that exist only in answers: one to which other features may add, or a whole one, or nothing.
  | { readonly attributes: AttributeRules<R, To['attributes']> }
  | (Further<R> & { readonly made: Rule<[R, Call], Frozen<To['attributes']> | null | undefined> });

type ListRelation<R extends Row, To extends ApiRecord> =
  | (Closed & { /** The key that holds a list of ids. */ readonly many: keyof R & string })
  | { /** The key of the other rows that holds this row's id. */ readonly by: string }
  | (Closed & { readonly found: Rule<[R, Call], readonly Row[]> })
  | { readonly made: Rule<[R, Call], readonly (Frozen<To['attributes']> & Row)[]> };

/** Optional ones come from other features. How to ask for costly values is the same everywhere. */
type FilterTests<R, Filters> = {
  readonly [Name in keyof Filters as Exclude<Name, 'with_meta' | 'with_counts' | 'with_counts_filters'>]: FilterTest<R>;
};

type MetaRules<R extends Row, Meta> = { readonly [Name in keyof Meta]: MetaRule<R, Meta[Name]> };

type SortRules<R, D> = D extends { sorts: infer Name extends string } ? { readonly [Key in Name]: Rule<[R, Call], SortValue> } : object;
