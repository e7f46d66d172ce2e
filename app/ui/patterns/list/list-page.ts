import { Injector, type Signal, computed, effect, inject, runInInjectionContext, signal, untracked } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import type { AnyRecord, ApiRecord, FiltersOf, PageOf, SortOf } from '@app/core/http/api-record';
import { closeNotice, errorBody } from '@app/core/http/error-body';
import type { JsonApiMeta, Pagination } from '@app/core/http/json-api.service';
import type { ServerErrors } from '@app/core/http/validation-store';
import { ObjectHelper } from '@app/core/model/object.helper';
import type { SortDirection } from '@app/core/model/sort-direction';
import { SortDirectionHelper } from '@app/core/model/sort-direction.helper';
import { type Permission, PermissionService } from '@app/core/permissions/permission.service';
import { type FollowedEvents, followEvents, followRefusals } from '@app/core/realtime/follow-events';
import { EMPTY, type Observable, Subject, catchError, concat, concatMap, first, from, map, of, switchMap, tap } from 'rxjs';
import { isFilterEmpty } from '../../lists/filter/filter-empty';
import { FilterStorageService, type FilterValue } from '../../lists/filter/filter-storage.service';
import { AlignService } from '../../lists/header/align.service';
import { RowSizeService } from '../../lists/header/row-size.service';
import { PaginationConfig } from '../../lists/pagination/pagination.helper';
import { AlignType } from '../../forms/options/align-type.options';
import { isSameValue } from '../../services/is-same-value';
import type { RowTable } from '../table/column';
import type { SortChange } from '../table/column-table.component';
import { ListAddress } from './list-address';
import type { ListFilter, ListForm } from './list-filter';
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

export interface ListOptions<R extends ApiRecord = AnyRecord, Row = unknown> {
  load: (query: ListQuery<R>) => Observable<ListAnswer<Row>>;
  /**
   * The address holds it, and the page. A list without one is a part of its page, a panel or a dialog, and begins anew when an input
   * changes that `load` reads: give it the id of a record, not the record.
   */
  filter?: ListFilter<R>;
  /** What its rows show. Without it, the page draws them by a template: `<ng-template [listRows]="list" let-rows>`. */
  table?: RowTable<NoInfer<Row>>;
  /** Rows of a page. Without it, the host decides. */
  take?: number;
  /** Further rows are added to the others, and don't take their place. */
  appends?: boolean;
  /** All rows come at once: there is nothing to page. */
  isWhole?: boolean;
  /** Whoever lacks it is told so, and nothing is asked for. */
  right?: Permission;
  /** What others do to the rows: they are read again when it happens. */
  follows?: FollowedEvents;
  /** What the rows belong to, for those who want to see them so. */
  lanes?: LaneOptions<R, NoInfer<Row>>;
  /** Of the section of a view page in which it stands: while that is open, the address holds the page. */
  tab?: string;
  /** The address holds the number of the first page too, once somebody has gone back to it. */
  namesFirstPage?: boolean;
}

/** Other rows answer another question. */
interface Question {
  value: FilterValue;
  page: number;
  /** "Items per page". */
  size?: number;
}

interface Asked {
  question: Question;
  /** More than that, once further rows were added. */
  take?: number;
}

interface Answer<Row> extends ListAnswer<Row> {
  question: Question;
  /** Then it has no rows of its own. */
  lanes?: readonly ShownLane<Row>[];
  /** Of the rows in all lanes, whose own number is that of the pagination. */
  inLanes?: number;
}

/**
 * What happens between a list, its address and the host: rows, page, filter, failure. For a component's field:
 *
 *     protected readonly list = new ListPage({ filter: noteFilter, load: (query) => this.noteApi.getList(query) });
 */
export class ListPage<Row, R extends ApiRecord = AnyRecord> implements ShownList<Row> {
  private readonly address = new ListAddress(this.options as ListOptions);
  private readonly filterStorageService = inject(FilterStorageService);

  readonly filter: Pick<ListFilter, 'fields' | 'partKeys' | 'plainKeys' | 'searchKey' | 'sizes' | 'trackedKeys'> =
    this.options.filter ?? noFilter;
  /** The applied filter with search and sort: the rows follow it. */
  readonly form: ListForm = this.address.readForm();
  readonly value = toSignal(this.form.valueChanges, { initialValue: this.form.value });
  /** The direction of the sorted column, by its key. */
  readonly sorted: Signal<Partial<Record<string, SortDirection>>> = computed(() =>
    SortDirectionHelper.getSortDirection(this.value()['sort'] as string | null),
  );
  /** Tells a list that is empty by itself from one in which nothing was found. */
  readonly isFiltered = computed(() => hasFilter(this.value(), this.filter));

  private readonly answer = signal<Answer<Row> | undefined>(undefined);
  /** Under which the rows stand. */
  readonly lanes = computed(() => this.answer()?.lanes);
  /** Those of the last answer, also while the next ones load. Nothing before the first. */
  readonly items: Signal<readonly Row[] | undefined> = computed(
    () => this.lanes()?.flatMap(({ list }) => list.items() ?? []) ?? this.answer()?.list,
  );
  /** What the rows answer: another filter, another page. */
  readonly question = computed(() => this.answer()?.question, { equal: isSameValue });
  readonly pagination = computed(() => this.answer()?.pagination);
  readonly meta = computed(() => this.answer()?.meta);
  /** Of rows, wherever they stand. Those of further pages of lanes are counted after the first ones are shown. */
  readonly total = computed(() => (this.lanes() ? this.answer()!.inLanes : this.pagination()?.total) ?? 0);
  /** Of a list that appends. */
  readonly hasNext = computed(() => (this.items()?.length ?? 0) < this.total());
  readonly isEmpty = computed(() => (this.lanes() ?? this.items())?.length === 0);
  readonly isLoading = signal(true);
  readonly hasFailed = signal(false);
  /** The same rows could not be read again, or no further ones: the former are still shown. */
  readonly isOutdated = signal(false);
  /** It is empty, and other rows would be there without the filter, or are archived. */
  readonly elsewhere = signal<Elsewhere | undefined>(undefined);
  readonly isForbidden: boolean;
  readonly isAppending = !!this.options.appends;
  readonly isWhole = !!this.options.isWhole;
  readonly table = this.options.table;
  /** Among which the user chooses how many rows a page has. */
  readonly sizes = this.filter.sizes;
  private readonly chosenSize = signal(this.address.readTake());
  readonly size = this.chosenSize.asReadonly();
  /** Rows or cards, as the user wants to have them. */
  readonly align = signal(AlignType.Column);
  readonly isCompact = signal(false);
  /** Its table is drawn as cards, for want of room too. */
  readonly hasCards = signal(false);
  /** Whether the rows stand in lanes. */
  readonly grouping?: ListLanes<Row, R>;

  private readonly archived: FilterValue = Object.fromEntries(
    Object.entries(this.filter.fields).flatMap(([key, { archived }]) => (archived ? [[key, archived]] : [])),
  );
  private readonly requests = new Subject<Observable<Answer<Row> | undefined>>();
  private asked: Asked = this.ask(this.address.readPage());
  private isFollowing = false;

  constructor(private readonly options: ListOptions<R, Row>) {
    const { filter, follows, lanes, load, right, table } = options;
    if (table?.alignId) this.align.set(inject(AlignService).get(table.alignId));
    if (table?.sizeId) this.isCompact.set(inject(RowSizeService).isCompact(table.sizeId));
    this.isForbidden = !!right && !inject(PermissionService).hasPermission(right.section, right.action);
    const injector = inject(Injector);
    const listOf = (lane: ListOptions<R, Row>) => runInInjectionContext(injector, () => new ListPage(lane));
    if (lanes) this.grouping = new ListLanes(lanes, this.value as Signal<FiltersOf<R>>, load, listOf);

    this.requests
      .pipe(
        switchMap((answer$) => answer$),
        tap((answer) => answer && this.show(answer)),
        switchMap(() => this.lookElsewhere()),
        takeUntilDestroyed(),
      )
      .subscribe((found) => this.elsewhere.set(found));
    this.form.valueChanges.pipe(takeUntilDestroyed()).subscribe(() => this.isFollowing || this.applyFilter());
    this.address.changed$.pipe(takeUntilDestroyed()).subscribe(() => this.followAddress());
    if (this.isForbidden) return;
    if (follows) followEvents(follows, this);
    else followRefusals(this);
    if (filter) this.reload();
    // Its inputs are there once the constructor has run.
    else effect(() => this.begin());
  }

  /** Asks for the same rows again. */
  reload(): void {
    if (!this.isForbidden) untracked(() => this.load(this.request(this.asked)));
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

  showElsewhere(): void {
    this.form.patchValue(this.elsewhere()!.filter);
  }

  goTo(page: number): void {
    this.address.writePage(page);
    this.open(page);
  }

  setSize(size: number): void {
    this.address.writeTake(size);
    this.chosenSize.set(size);
    this.open(1);
  }

  /** All from the first row on: none repeats or is skipped when others come and go meanwhile. */
  showNext(): void {
    this.asked = { ...this.asked, take: (this.items()?.length ?? 0) + (this.options.take ?? PaginationConfig.PER_PAGE) };
    this.reload();
  }

  /** Begins anew with lanes, or without. */
  toggleLanes(): void {
    this.grouping?.toggle();
    this.address.writePage(1, 'replace');
    this.asked = this.ask(1);
    this.reload();
  }

  private ask(page: number): Asked {
    const size = untracked(this.size);
    return {
      question: { value: this.form.getRawValue(), page, size },
      take: size ?? (this.options.appends ? PaginationConfig.PER_PAGE : undefined),
    };
  }

  private open(page: number): void {
    const asked = this.ask(page);
    if (isSameValue(asked.question, this.asked.question) && !this.hasFailed()) return;
    this.asked = asked;
    this.reload();
  }

  private applyFilter(): void {
    this.address.writeFilter(this.form.getRawValue());
    this.open(1);
  }

  private followAddress(): void {
    this.isFollowing = true;
    if (this.options.filter) this.form.setValue(this.address.readForm().getRawValue());
    this.isFollowing = false;
    this.chosenSize.set(this.address.readTake());
    this.open(this.address.readPage());
  }

  /** Whatever was shown belongs to something else. */
  private begin(): void {
    if (untracked(this.answer)) this.asked = this.ask(1);
    const answer$ = this.request(this.asked);
    untracked(() => {
      this.answer.set(undefined);
      this.load(answer$);
    });
  }

  private load(answer$: Observable<Answer<Row> | undefined>): void {
    this.isLoading.set(true);
    this.requests.next(answer$);
  }

  private request({ question, take }: Asked): Observable<Answer<Row> | undefined> {
    const { sort, ...filter } = ObjectHelper.getObjectWithoutNulls(question.value);
    const query = { filter, custom: { page: question.page, ...(take && { take }) }, ...(!!sort && { sort }) } as ListQuery<R>;
    const lanes$ = this.grouping?.load(query);
    const answer$: Observable<Omit<Answer<Row>, 'question'>> = lanes$
      ? lanes$.pipe(
          switchMap(({ list, pagination, inLanes }) =>
            // None of the rows may belong to a lane.
            !pagination.total && this.options.lanes?.isOptional
              ? this.options.load(query)
              : this.countRows({ list: [], lanes: list, pagination, inLanes }, query),
          ),
        )
      : this.options.load(query);
    return answer$.pipe(
      map((answer) => ({ ...answer, question })),
      catchError((error: unknown) => {
        closeNotice(error);
        if (!this.dropRefused(errorBody(error).errors)) this.fail(question);
        return of(undefined);
      }),
    );
  }

  private countRows(answer: Omit<Answer<Row>, 'question'>, query: ListQuery<R>): Observable<Omit<Answer<Row>, 'question'>> {
    const isWhole = answer.pagination.total_pages <= 1;
    if (isWhole) return of({ ...answer, inLanes: answer.lanes!.reduce((all, { total }) => all + total, 0) });
    if (answer.inLanes !== undefined) return of(answer);
    const custom = { page: 1, take: 1 } as ListQuery<R>['custom'];
    const counted$ = this.options.load({ ...query, custom }).pipe(
      map(({ pagination: { total } }) => ({ ...answer, inLanes: total })),
      catchError(() => EMPTY),
    );
    return concat(of(answer), counted$);
  }

  private show(answer: Answer<Row>): void {
    const { current_page, total_pages } = answer.pagination;
    // The last row of the last page has gone, or the address is an old one.
    if (!(answer.lanes ?? answer.list).length && current_page > 1 && total_pages < current_page) {
      this.address.writePage(Math.max(1, total_pages), 'replace');
      return this.open(Math.max(1, total_pages));
    }
    this.answer.set(answer);
    this.isOutdated.set(false);
    this.hasFailed.set(false);
    this.isLoading.set(false);
  }

  private fail(question: Question): void {
    const hasRows = !!this.question() && !this.isEmpty() && isSameValue(question, this.question());
    this.isOutdated.set(hasRows);
    this.hasFailed.set(!hasRows);
    this.isLoading.set(false);
  }

  /** Whoever searches for something that a filter hides, or that is archived, would take it for gone. */
  private lookElsewhere(): Observable<Elsewhere | undefined> {
    const { fields, searchKey, trackedKeys } = this.filter;
    const { sort: _sort, ...value } = this.form.getRawValue();
    if (!this.isEmpty() || (this.isFiltered() && !value[searchKey])) return of(undefined);
    const open = Object.fromEntries(trackedKeys.map((key) => [key, null]));
    const isNarrowed = trackedKeys.some((key) => value[key] != null && value[key] !== fields[key]!.neutral);
    const places = [
      ...(isNarrowed ? [{ filter: open, isArchived: false }] : []),
      ...(Object.keys(this.archived).length ? [{ filter: { ...open, ...this.archived }, isArchived: true }] : []),
    ];
    return from(places).pipe(
      concatMap((place) => {
        const filter = ObjectHelper.getObjectWithoutNulls({ ...value, ...place.filter });
        return this.options.load({ filter, custom: { page: 1, take: 1 } } as ListQuery<R>).pipe(
          map(({ pagination: { total } }) => ({ ...place, total })),
          catchError(() => EMPTY),
        );
      }),
      first(({ total }) => total > 0, undefined),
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

/** Rows that another filter finds. */
interface Elsewhere {
  filter: FilterValue;
  total: number;
  isArchived: boolean;
}

/** Search and order are there all the same. */
const noFilter = { fields: {}, partKeys: [], plainKeys: ['search', 'sort'], searchKey: 'search', sizes: [], trackedKeys: [] };

function hasFilter({ sort: _sort, ...value }: FilterValue, { fields, partKeys }: Pick<ListFilter, 'fields' | 'partKeys'>): boolean {
  const isNarrowing = ([key, each]: [string, unknown]) => !partKeys.includes(key) && each !== fields[key]?.neutral;
  return !isFilterEmpty(Object.fromEntries(Object.entries(value).filter(isNarrowing)));
}
