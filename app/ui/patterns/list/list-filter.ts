import { FormControl, FormGroup } from '@angular/forms';
import type { AnyRecord, ApiRecord, FiltersOf } from '@app/core/http/api-record';
import type { ParamDeclaration } from '@uirouter/core';
import type { SelectOption } from '../../forms/options/select-option';
import { AmountRangeHelper } from '../../lists/filter/amount-range.helper';
import { PageFilterModel } from '../../lists/filter/page-filter-model';

export type ListForm = FormGroup<Record<string, FormControl<unknown>>>;

/** One filter of a list. All that happens to it follows from this: its control, chip, place in the address, and what is saved. */
export interface FilterField {
  /** The name on its chip. Without one it stands in the address alone, such as a tab. */
  label?: string;
  /** For a plain choice. Other controls are given to the bar as templates. */
  options?: readonly SelectOption[];
  isMultiple?: boolean;
  /** Both bounds in one value. */
  range?: 'date' | 'amount';
  /** For the first visit, before anything is saved. */
  default?: unknown;
  /** Chosen already when the user opens this filter without a value. */
  suggested?: unknown;
  /** The host means it anyway: a list that is empty with it alone has no rows yet. */
  neutral?: unknown;
  /** Asks for archived rows, which the list leaves out by itself: an empty one offers them. */
  archived?: unknown;
  /** Off: the chip comes when the user adds it, or when it holds a value. */
  isAlwaysVisible?: boolean;
  /** Keys that lose their meaning when this one changes. */
  dependentKeys?: readonly string[];
  /** How the host calls it where it refuses a value, if differently. */
  errorPath?: string;
}

type FieldsFor<R extends ApiRecord> = { readonly [Key in keyof FiltersOf<R>]?: FilterField };

interface ListFilterOptions {
  /** How the host calls the text that one searches for. An empty one: there is no search. */
  searchKey?: string;
  /** What else stands in the address alone, and is never saved: a tab. */
  addressKeys?: readonly string[];
  /** The same for parts of a list that has no whole: one of them is always shown, and hides nothing. */
  parts?: Readonly<Record<string, FilterField>>;
  /** Among which the user chooses under "Items per page". The address holds it, unless it is the `take` of the list. */
  sizes?: readonly number[];
}

/** The filters of one list page, declared once beside its state. */
export class ListFilter<R extends ApiRecord = AnyRecord> {
  readonly fields: Readonly<Record<string, FilterField>>;
  readonly trackedKeys: readonly string[];
  readonly partKeys: readonly string[];
  readonly searchKey: string;
  /** Every list has them. They are no filters, and are not saved with these. */
  readonly plainKeys: readonly string[];
  readonly sizes: readonly number[];

  constructor(fields: FieldsFor<R> = {}, { searchKey = 'search', addressKeys = [], parts = {}, sizes = [] }: ListFilterOptions = {}) {
    this.fields = { ...(fields as Record<string, FilterField>), ...parts };
    this.partKeys = Object.keys(parts);
    this.trackedKeys = Object.keys(fields);
    this.searchKey = searchKey;
    this.plainKeys = [searchKey, 'sort', ...addressKeys, ...this.partKeys].filter(Boolean);
    this.sizes = sizes;
  }

  private get keys(): string[] {
    return [...this.trackedKeys, ...this.plainKeys, 'page', ...(this.sizes.length ? ['take'] : [])];
  }

  /** For the state's address: `url: '/list' + filter.url`. */
  get url(): string {
    const key = (name: string) => (this.fields[name]?.range ? `{${name}:urlObject}` : name);
    return `?${this.keys.map(key).join('&')}`;
  }

  /** For the state: a change of the address doesn't load the page anew. */
  get params(): Record<string, ParamDeclaration> {
    // An empty text stays in the address: this filter has been cleared.
    const empty = (key: string) => (this.fields[key]?.range ? {} : { replace: [{ from: '', to: '' }] });
    return Object.fromEntries(this.keys.map((key) => [key, { dynamic: true, ...empty(key) }]));
  }

  /** For the address that the page stands under. Where things can be injected. */
  createForm(): ListForm {
    return new ListFilterModel(this).formGroup;
  }

  /** What the form holds for a value of the address, where all are texts, or of a saved filter. */
  read(key: string, value: unknown): unknown {
    const { isMultiple, options, range } = this.fields[key] ?? {};
    if (value === null || value === undefined || value === '') return null;
    if (range) return range === 'amount' ? AmountRangeHelper.transformQueryParams(value) : value;
    const toKey = (text: unknown) => options?.find((option) => String(option.key) === String(text))?.key ?? text;
    return isMultiple ? [value].flat().map(toKey) : toKey(value);
  }
}

/** Begins with what the address says, or with what was saved. */
class ListFilterModel extends PageFilterModel {
  override readonly trackedKeys = this.filter.trackedKeys;
  override readonly dependentKeys = Object.fromEntries(this.trackedKeys.map((key) => [key, this.filter.fields[key]?.dependentKeys ?? []]));
  readonly formGroup: ListForm = new FormGroup({});

  constructor(private readonly filter: ListFilter) {
    super();
    const { fields } = filter;
    for (const key of this.trackedKeys) this.formGroup.addControl(key, new FormControl(filter.read(key, this.getValue(key))));
    for (const key of filter.plainKeys) this.formGroup.addControl(key, new FormControl(filter.read(key, this.queryParams[key])));
    const defaults = this.trackedKeys.flatMap((key) => (fields[key]?.default === undefined ? [] : [[key, fields[key].default]]));
    if (defaults.length) this.withDefaults(Object.fromEntries(defaults));
  }
}
