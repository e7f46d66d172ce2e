import type { HttpContext } from '@angular/common/http';
import { Directive, computed, input, linkedSignal, signal } from '@angular/core';
import { pendingUntilEvent, takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import type { ApiRecord, FiltersOf, Model } from '@app/core/http/api-record';
import type { JsonApiQuery } from '@app/core/http/json-api-query';
import { isRefused } from '@app/core/http/error-body';
import { inBackground } from '@app/core/http/request-context';
import { EMPTY, type Observable, catchError, filter, forkJoin, map, of, skipWhile, switchMap } from 'rxjs';
import type { SelectOption } from '../../forms/options/select-option';
import type { SelectKey } from '../../forms/select/select-settings';
import type { ControlSelect } from '../../forms/select/select-tokens';
import type { SelectSource } from '../../forms/select/select-source';
import { isSameValue } from '../../services/is-same-value';
import { PickerBase } from './picker-base';
import { type PickerAnswer, RemoteList } from './remote-list';

const TAKE = 50;
/** Of what the new filter finds, to learn whether the choice is among it. */
const ALL = 9999;

export type PickerQuery<R extends ApiRecord> = Partial<JsonApiQuery<R>>;

/** As every `ResourceApi` has it. */
export interface PickerApi<R extends ApiRecord> {
  getList(query: PickerQuery<R>, context: HttpContext): Observable<PickerAnswer<Model<R>>>;
  getItem(id: SelectKey, query: PickerQuery<R>, context: HttpContext): Observable<Model<R>>;
}

/**
 * A field that chooses records of the host: searched there, a page at a time. Its form holds the id. Where its filter follows another
 * field, the user's choice goes as soon as the new list lacks it.
 *
 *     @Component({ selector: 'note-select', imports: [PickerFieldComponent], template: '<picker-field [picker]="this" />' })
 *     export class NoteSelectComponent extends Picker<NoteRecord> {
 *       protected readonly api = inject(NoteApi);
 *       protected override readonly shown = { fields: { note: ['title'] } } satisfies PickerQuery<NoteRecord>;
 *       readonly noteChange = outputFromObservable(this.chosen$.pipe(map(([note]) => note)));
 *
 *       protected toOption({ title }: Note) {
 *         return { value: title };
 *       }
 *     }
 */
@Directive()
export abstract class Picker<R extends ApiRecord> extends PickerBase implements ControlSelect {
  readonly filter = input<FiltersOf<R>>();
  /** A query of one's own. The filter is then of no account. */
  readonly payload = input<PickerQuery<R>>();

  protected abstract readonly api: PickerApi<R>;
  /** The fields and relations that the options and the users of the picker need. */
  protected readonly shown: PickerQuery<R> = {};

  /** All that have been seen, by id. Null for those that are gone. */
  private readonly known = signal<ReadonlyMap<string, Model<R> | null>>(new Map());
  private readonly remote = new RemoteList<Model<R>>(
    ({ search, page }) => this.api.getList(this.queryFor(search, page), inBackground()),
    ({ list, total, search }) => {
      this.remember(list.map((item) => [this.optionOf(item).key, item]));
      if (!search && total <= list.length) this.dropOthers(list);
      if (!search && total === 1) this.chooseOnly(this.options()!);
    },
  );
  /** Chosen ones that stand on no page so far: a form may name an archived record, or the thousandth. */
  private readonly missing = computed(() => (this.remote.items() ? this.keys().filter((key) => !this.known().has(String(key))) : []), {
    equal: isSameValue,
  });
  /** Those that have been loaded: the first pages, or what a search has found. */
  protected readonly items = this.remote.items;
  private readonly findFailed = signal(false);
  private readonly hasFailed = computed(() => this.remote.hasFailed() || this.findFailed());

  readonly chosen = computed(() => this.keys().flatMap((key) => this.known().get(String(key)) ?? []), { equal: isSameItems });
  /** Begins with the first choice. An empty list means that it has been given up. */
  protected readonly chosen$ = toObservable(this.chosen).pipe(skipWhile((chosen) => !chosen.length));

  override readonly options = computed(() => this.remote.items()?.map((item) => this.optionOf(item)));
  /** Only until it is there for the first time: whoever stands in the field stays there. */
  override readonly isStarting = linkedSignal<boolean, boolean>({
    source: () => !this.hasFailed() && (!this.remote.items() || this.missing().length > 0),
    computation: (isWaiting, previous) => isWaiting && (previous?.value ?? true),
  });
  override readonly isHelpless = computed(() => this.hasFailed() && (!this.items() || this.missing().length > 0));
  readonly isLoading = this.remote.isLoading.asReadonly();
  override readonly source: SelectSource = {
    chosen: computed(() => this.keys().flatMap((key) => this.chosenOption(key))),
    isSearched: this.remote.isSearched,
    isLoading: this.isLoading,
    hasFailed: this.hasFailed,
    isForbidden: this.remote.isForbidden,
    search: (text) => this.remote.search(text),
    loadMore: () => this.remote.loadMore(),
    tryAgain: () => {
      this.findFailed.set(false);
      this.remote.tryAgain();
    },
  };

  constructor() {
    super();
    this.loadFor(
      () => [this.filter(), this.payload()],
      () => void this.remote.reload(),
    );
    toObservable(computed(() => (this.findFailed() ? [] : this.missing())))
      .pipe(
        filter((keys) => keys.length > 0),
        switchMap((keys) => forkJoin(keys.map((key) => this.find(key))).pipe(pendingUntilEvent(this.injector))),
        takeUntilDestroyed(),
      )
      .subscribe((found) => this.remember(found));
  }

  refresh(): Promise<void> {
    return this.remote.reload();
  }

  /** The words for a record. Its key is its id. */
  protected abstract toOption(item: Model<R>): Omit<SelectOption, 'key'>;

  private optionOf(item: Model<R>): SelectOption {
    return { key: Number(item.id), ...this.toOption(item) };
  }

  private chosenOption(key: SelectKey): SelectOption[] {
    const item = this.known().get(String(key));
    if (item === undefined && !this.remote.isForbidden()) return [];
    return [item ? this.optionOf(item) : this.lost(key)];
  }

  private queryFor(search: string, page: number): PickerQuery<R> {
    const { filter: filters, custom, ...query } = this.payload() ?? { ...this.shown, filter: this.filter() };
    const take = this.isInDoubt ? ALL : (custom?.take ?? TAKE);
    const asked = { ...query, filter: { ...filters, ...(search && { search }) }, custom: { ...custom, take, page } };
    return asked as PickerQuery<R>;
  }

  private find(key: SelectKey): Observable<[SelectKey, Model<R> | null]> {
    const { fields, include } = this.payload() ?? this.shown;
    return this.api.getItem(key, { fields, include }, inBackground()).pipe(
      map((item): [SelectKey, Model<R>] => [key, item]),
      catchError((error: unknown) => {
        if (isRefused(error)) return of<[SelectKey, null]>([key, null]);
        this.findFailed.set(true);
        return EMPTY;
      }),
    );
  }

  private remember(items: readonly (readonly [SelectKey, Model<R> | null])[]): void {
    this.known.update((known) => new Map([...known, ...items.map(([id, item]) => [String(id), item] as const)]));
  }
}

const isSameItems = (one: readonly unknown[], other: readonly unknown[]): boolean =>
  one.length === other.length && one.every((item, index) => item === other[index]);
