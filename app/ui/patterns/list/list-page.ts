import { Injector, NgZone, type Signal, computed, effect, inject, runInInjectionContext, signal, untracked } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import type { FormControl, FormGroup } from '@angular/forms';
import type { AnyRecord, ApiRecord, FiltersOf, PageOf, SortOf } from '@app/core/http/api-record';
import { closeNotice, errorBody } from '@app/core/http/error-body';
import type { JsonApiMeta, Pagination } from '@app/core/http/json-api.service';
import type { ServerErrors } from '@app/core/http/validation-store';
import { ObjectHelper } from '@app/core/model/object.helper';
import type { SortDirection } from '@app/core/model/sort-direction';
import { SortDirectionHelper } from '@app/core/model/sort-direction.helper';
import { type Permission, PermissionService } from '@app/core/permissions/permission.service';
import { type FollowedEvents, followEvents } from '@app/core/realtime/follow-events';
import { TransitionHookUtil } from '@app/core/router/transition-hook.util';
import { type RawParams, UIRouter } from '@uirouter/core';
import { type Observable, Subject, catchError, filter, map, of, switchMap, tap } from 'rxjs';
import { isFilterEmpty } from '../../lists/filter/filter-empty';
import { FilterStorageService, type FilterValue } from '../../lists/filter/filter-storage.service';
import type { SortChange } from '../../lists/table/sort-group.directive';
import { isSameValue } from '../../services/is-same-value';
import { ListFilter, ListFilterModel } from './list-filter';
import { type LaneOptions, ListLanes, type ShownLane } from './list-lanes';
import type { ShownList } from './list-rows.component';
import { withoutGone, withoutRefused } from './refused-filter';

/** A part of `JsonApiQuery`. */
export interface ListQuery<R extends ApiRecord = AnyRecord> {
  filter: FiltersOf<R>;
  sort?: SortOf<R>;
  custom: PageOf<R>;
}

export interface ListAnswer<Row> {
  list: Row[];
  pagination: Pagination;
  meta?: JsonApiMeta;
}

export interface ListOptions<R extends ApiRecord, Row> {
  load: (query: ListQuery<R>) => Observable<ListAnswer<Row>>;
  filter?: ListFilter<R>;
  /** Rows of a page. Without it, the host decides. */
  take?: number;
  /** Whoever lacks it is told so, and nothing is asked for. */
  right?: Permission;
  /** What others do to the rows: they are read again when it happens. */
  follows?: FollowedEvents;
  /** What the rows belong to, for those who want to see them so. */
  lanes?: LaneOptions<R>;
  /** Of the section of a view page in which it stands, without a filter: the address holds the page of the open tab alone. */
  tab?: string;
  /** The address holds the number of the first page too, once somebody has gone back to it. */
  namesFirstPage?: boolean;
}

/** In lanes it has no rows of its own. */
interface Answer<Row> extends ListAnswer<Row> {
  lanes?: readonly ShownLane<Row>[];
}

interface Asked {
  value: FilterValue;
  page: number;
}

/**
 * What happens between a list page, its address and the host: rows, page, filter, failure. For a component's field:
 *
 *     protected readonly list = new ListPage({ filter: noteFilter, load: (query) => this.noteApi.getList(query) });
 */
export class ListPage<Row, R extends ApiRecord = AnyRecord> implements ShownList<Row> {
  private readonly filterStorageService = inject(FilterStorageService);
  private readonly injector = inject(Injector);
  private readonly router = inject(UIRouter);
  private readonly zone = inject(NgZone);

  readonly filter: ListFilter<R>;
  /** The applied filter with search and sort: the rows follow it. */
  readonly form: FormGroup<Record<string, FormControl<unknown>>>;

  /** Whether the rows stand in lanes. */
  readonly grouping?: ListLanes<Row, R>;

  private readonly answer = signal<Answer<Row> | undefined>(undefined);
  /** Those of the last answer, also while the next ones load. Nothing before the first. */
  readonly items = computed(() => this.answer()?.list);
  /** In which the rows stand. Nothing while they don't. */
  readonly lanes = computed(() => this.answer()?.lanes);
  /** Of the rows or lanes on the page. */
  readonly count = computed(() => (this.lanes() ?? this.items())?.length);
  readonly pagination = computed(() => this.answer()?.pagination);
  readonly meta = computed(() => this.answer()?.meta);
  readonly total = computed(() => this.pagination()?.total ?? 0);
  /** The direction of the sorted column, by its key. */
  readonly sorted: Signal<Partial<Record<string, SortDirection>>>;
  readonly isLoading = signal(true);
  readonly hasFailed = signal(false);
  /** The same rows could not be read again: the former ones are still shown. */
  readonly isOutdated = signal(false);
  /** Tells a list that is empty by itself from one in which nothing was found. */
  readonly isFiltered: Signal<boolean>;
  /** It is empty by itself, and there are archived rows. */
  readonly hasArchived = signal(false);
  readonly isForbidden: boolean;

  private readonly archived: FilterValue;
  private readonly requests = new Subject<Asked>();
  private asked: Asked;
  private answered?: Asked;
  /** The last change of the address that this list has made itself. */
  private own?: unknown;
  private isFollowing = false;

  constructor(private readonly options: ListOptions<R, Row>) {
    this.filter = options.filter ?? new ListFilter<R>();
    this.archived = Object.fromEntries(
      Object.entries(this.filter.fields).flatMap(([key, { archived }]) => (archived ? [[key, archived]] : [])),
    );
    const { right } = options;
    this.isForbidden = !!right && !inject(PermissionService).hasPermission(right.section, right.action);
    this.form = this.readForm();
    const value = toSignal(this.form.valueChanges, { initialValue: this.form.value });
    this.sorted = computed(() => SortDirectionHelper.getSortDirection(value()['sort'] as string | null));
    this.isFiltered = computed(() => hasFilter(value(), this.filter));
    this.grouping = options.lanes && new ListLanes(options.lanes, value as Signal<FiltersOf<R>>, options.load);

    this.requests
      .pipe(
        switchMap((asked) => this.load(asked)),
        tap((answer) => answer && this.show(answer)),
        switchMap(() => this.countArchived()),
        takeUntilDestroyed(),
      )
      .subscribe((count) => this.hasArchived.set(count > 0));
    this.form.valueChanges.pipe(takeUntilDestroyed()).subscribe(() => this.isFollowing || this.applyFilter());
    TransitionHookUtil.getHookObservable(this.router.transitionService.onSuccess)
      .pipe(
        filter((transition) => transition.dynamic() && transition !== this.own),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.followAddress());

    if (options.follows && !this.isForbidden) followEvents(options.follows, this);
    this.checkState();
    this.asked = { value: this.form.getRawValue(), page: this.readPage() };
    // A section gets the record to which its rows belong after its constructor has run.
    if (options.tab) effect(() => untracked(() => this.reload()));
    else this.reload();
  }

  /** Asks for the same rows again. */
  reload(): void {
    if (this.isForbidden) return;
    this.isLoading.set(true);
    this.requests.next(this.asked);
  }

  /** For the head of a table, whose columns start from `sorted`. */
  sort(change: SortChange): void {
    this.form.patchValue({ sort: SortDirectionHelper.getKeyValue(change) });
  }

  clearFilter(): void {
    const { plainKeys, searchKey, trackedKeys } = this.filter;
    const filters = [...trackedKeys, searchKey];
    const isAny = filters.some((key) => this.form.value[key] != null);
    // A tab stays, unless it alone hides the rows.
    const cleared = isAny ? filters : plainKeys.filter((key) => key !== 'sort');
    this.form.patchValue(Object.fromEntries(cleared.map((key) => [key, null])));
  }

  showArchived(): void {
    this.form.patchValue(this.archived);
  }

  /** Other rows under the same filter. */
  restart(): void {
    this.writeAddress({ page: null }, 'replace');
    this.asked = { ...this.asked, page: 1 };
    this.reload();
  }

  goTo(page: number): void {
    this.writeAddress({ page: page === 1 && !this.options.namesFirstPage ? null : page }, true);
    this.open(page);
  }

  private open(page: number): void {
    const asked = { value: this.form.getRawValue(), page };
    if (isSameValue(asked, this.asked) && !this.hasFailed()) return;
    this.asked = asked;
    this.reload();
  }

  private applyFilter(): void {
    const value = this.form.getRawValue();
    this.writeAddress({ ...value, ...this.sayNone(value), page: null }, 'replace');
    this.open(1);
  }

  /** An address without a filter brings the saved one back. When that has been cleared, an empty filter says so. */
  private sayNone(value: FilterValue): RawParams {
    const { fields, trackedKeys } = this.filter;
    const hasAny = (values: FilterValue = {}) => trackedKeys.some((key) => values[key] != null);
    const key = trackedKeys.find((each) => !fields[each]!.range);
    return key && !hasAny(value) && hasAny(this.filterStorageService.getPageValue()) ? { [key]: '' } : {};
  }

  /** The user has gone back, or has followed a link to this very page. */
  private followAddress(): void {
    if (!this.isInAddress) return;
    this.isFollowing = true;
    this.form.setValue(this.readForm().getRawValue());
    this.isFollowing = false;
    this.open(this.readPage());
  }

  private writeAddress(params: RawParams, location: true | 'replace'): void {
    if (!this.isInAddress) return;
    const { globals, stateService } = this.router;
    // Whoever is on the way to another page gets there.
    if (globals.transition && !globals.transition.dynamic()) return;
    this.zone.run(() => {
      const going = stateService.go('.', params, { location });
      this.own = going.transition;
      // Overtaken by the next change.
      going.catch(() => undefined);
    });
  }

  private readForm(): ListPage<Row>['form'] {
    return runInInjectionContext(this.injector, () => new ListFilterModel(this.filter).formGroup);
  }

  /** The router drops what a state doesn't declare without a word. */
  private checkState(): void {
    const { $current, transition } = this.router.globals;
    const state = transition?.$to() ?? $current;
    const declared = state.parameters().map(({ id }) => id);
    const needed = this.options.tab ? ['tab', 'page'] : Object.keys(this.filter.params);
    const missing = needed.filter((key) => !declared.includes(key));
    if (missing.length) {
      throw new Error(`[ListPage]: The state "${state.name}" doesn't declare ${missing.join(', ')}. Give it the filter's url and params.`);
    }
  }

  /** Phones show all sections of a view at once. */
  private get isInAddress(): boolean {
    const { tab } = this.options;
    return !tab || this.router.globals.params['tab'] === tab;
  }

  private readPage(): number {
    return this.isInAddress ? Math.max(1, Math.trunc(Number(this.router.globals.params['page'])) || 1) : 1;
  }

  private load({ value, page }: Asked): Observable<Answer<Row> | undefined> {
    const { sort, ...filter } = ObjectHelper.getObjectWithoutNulls(value);
    const { take } = this.options;
    const query = { filter, custom: { page, ...(take && { take }) }, ...(!!sort && { sort }) } as ListQuery<R>;
    return this.ask(query).pipe(
      catchError((error: unknown) => {
        closeNotice(error);
        if (!this.dropRefused(errorBody(error).errors)) {
          const hasRows = !!this.count() && isSameValue(this.asked, this.answered);
          this.isOutdated.set(hasRows);
          this.hasFailed.set(!hasRows);
          this.isLoading.set(false);
        }
        return of(undefined);
      }),
    );
  }

  private ask(query: ListQuery<R>): Observable<Answer<Row>> {
    const lanes$ = this.grouping?.load(query);
    return lanes$ ? lanes$.pipe(map(({ list, pagination }) => ({ list: [], lanes: list, pagination }))) : this.options.load(query);
  }

  private show(answer: Answer<Row>): void {
    const { current_page, total_pages } = answer.pagination;
    // The last row of the last page has gone, or the address is an old one.
    if (!(answer.lanes ?? answer.list).length && current_page > 1 && total_pages < current_page) {
      this.writeAddress({ page: total_pages > 1 ? total_pages : null }, 'replace');
      return this.open(Math.max(1, total_pages));
    }
    this.answer.set(answer);
    this.answered = this.asked;
    this.isOutdated.set(false);
    this.hasFailed.set(false);
    this.isLoading.set(false);
  }

  /** Whoever has archived all rows would look for them in vain: an empty list has no filter. */
  private countArchived(): Observable<number> {
    if (this.count() !== 0 || this.isFiltered() || !Object.keys(this.archived).length) return of(0);
    return this.options.load({ filter: this.archived, custom: { page: 1, take: 1 } } as ListQuery<R>).pipe(
      map(({ pagination }) => pagination.total),
      catchError(() => of(0)),
    );
  }

  /** A filter may name what no longer exists: the host then says which value, and the others stay. */
  private dropRefused(errors: ServerErrors = {}): boolean {
    const value = this.form.getRawValue();
    const left = withoutRefused(value, errors, this.filter);
    if (isSameValue(left, value)) return false;
    const saved = this.filterStorageService.getPageValue();
    if (saved) void this.filterStorageService.setPageFilter({ value: withoutGone(saved, value, left) }).catch(() => undefined);
    this.form.setValue(left);
    return true;
  }
}

function hasFilter({ sort: _sort, ...value }: FilterValue, { fields }: ListFilter): boolean {
  return !isFilterEmpty(Object.fromEntries(Object.entries(value).filter(([key, each]) => each !== fields[key]?.neutral)));
}
