import type { ApiRecord, RelationsOf, Target } from '@app/core/http/api-record';
import type { Call } from './call';
import type { FilterTest, Resource, Rule, SortValue } from './feature';
import type { Row } from './store';

/**
 * How rows answer what a record promises to clients. Attributes that rows hold in the same form need no mention; all other
 * names must be here, and no more than that.
 */
export type Declaration<R extends Row, D extends ApiRecord> = Pick<Resource<R>, 'section' | 'visible' | 'meta'> & {
  readonly type: D['type'];
} & Needed<'attributes', ComputedAttributes<R, D['attributes']>> &
  Needed<'relations', RelationRules<R, D>> &
  Needed<'filters', FilterTests<R, PartOf<D, 'filters'>>> &
  Needed<'params', FilterTests<R, PartOf<D, 'params'>>> &
  Needed<'sorts', SortRules<R, D>> &
  /** Keys of the row that never leave; `accountId` doesn't anyway. */
  Needed<'hidden', { readonly [Key in Exclude<keyof R, keyof D['attributes'] | 'id' | 'accountId'>]-?: true }>;

/** What another feature adds, as the record names it. */
export interface Addition<R extends Row, D extends ApiRecord> {
  readonly attributes?: Partial<AttributeRules<R, D['attributes']>>;
  readonly relations?: Partial<RelationRules<R, D>>;
  readonly filters?: Partial<FilterTests<R, PartOf<D, 'filters'>>>;
  readonly params?: Partial<FilterTests<R, PartOf<D, 'params'>>>;
  readonly sorts?: Partial<SortRules<R, D>>;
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

type AttributeRules<R, Attributes> = { readonly [Name in keyof Attributes]: Rule<[R, Call], Frozen<Attributes[Name]>> };

type ComputedAttributes<R, Attributes> = AttributeRules<R, Omit<Attributes, keyof R>> &
  Required<AttributeRules<R, Omit<Attributes, HeldAttribute<R, Attributes> | Exclude<keyof Attributes, keyof R>>>> &
  Partial<AttributeRules<R, Pick<Attributes, HeldAttribute<R, Attributes>>>>;

type HeldAttribute<R, Attributes> = {
  [Name in keyof Attributes & keyof R]-?: R[Name] extends Frozen<Attributes[Name]> ? Name : never;
}[keyof Attributes & keyof R];

type RelationRules<R extends Row, D extends ApiRecord> = {
  readonly [Name in keyof RelationsOf<D>]: { readonly of: Target<RelationsOf<D>[Name]>['type'] } & (RelationsOf<D>[Name] extends
    readonly unknown[] | undefined
    ? ListRelation<R, Target<RelationsOf<D>[Name]>>
    : ItemRelation<R, Target<RelationsOf<D>[Name]>>);
};

type ItemRelation<R extends Row, To extends ApiRecord> =
  | { /** The key that holds the other row's id. */ readonly one: keyof R & string }
  | { /** The row, where no key leads to it. */ readonly found: Rule<[R, Call], Row | null | undefined> }
  | { /** A record that exists only in answers. */ readonly made: Rule<[R, Call], Frozen<To['attributes']> | null | undefined> };

type ListRelation<R extends Row, To extends ApiRecord> =
  | { /** The key that holds a list of ids. */ readonly many: keyof R & string }
  | { /** The key of the other rows that holds this row's id. */ readonly by: string }
  | { readonly found: Rule<[R, Call], readonly Row[]> }
  | { readonly made: Rule<[R, Call], readonly (Frozen<To['attributes']> & Row)[]> };

type FilterTests<R, Filters> = { readonly [Name in keyof Filters]-?: FilterTest<R> };

type SortRules<R, D> = D extends { sorts: infer Name extends string } ? { readonly [Key in Name]: Rule<[R, Call], SortValue> } : object;
