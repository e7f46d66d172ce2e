import { type Signal, computed, inject, signal } from '@angular/core';
import type { AnyRecord, ApiRecord, FiltersOf } from '@app/core/http/api-record';
import { closeNotice } from '@app/core/http/error-body';
import { type Permission, PermissionService } from '@app/core/permissions/permission.service';
import { type Observable, catchError, forkJoin, map, of } from 'rxjs';
import { SwimlaneService } from '../../lists/header/swimlane.service';
import { type PluralForms, pluralForm } from '../../services/text/plural-form';
import { MediaService } from '../../services/viewport/media.service';
import type { ListAnswer, ListOptions, ListQuery } from './list-page';
import type { ShownList } from './list-rows.component';

/** What rows of a list belong to: a property, a unit. */
interface Lane<R extends ApiRecord = AnyRecord> {
  /** None for what belongs to none. */
  id?: string;
  title: string;
  /** Stands below it. */
  description?: string;
  /** How many rows it has. */
  total: number;
  /** What its heading counts, where that isn't all of them. */
  counted?: number;
  /** Finds them in the list. */
  filter: FiltersOf<R>;
}

/** Where lanes come from. Features have theirs ready, such as `propertiesWith('keys')`. */
export interface LaneSource {
  /** What the switch does: "Swimlane by property". */
  label: string;
  /** Whoever lacks it has plain rows. */
  right: Permission;
  load: (query: ListQuery) => Observable<ListAnswer<Lane>>;
}

/** Where rows may belong to no lane, give `isPossible`, `others` or `isOptional`: else nobody finds them. */
export interface LaneOptions<R extends ApiRecord = AnyRecord, Row = unknown> {
  by: LaneSource;
  /** What is counted in a lane. */
  noun: PluralForms;
  /** Under it the browser keeps whether the user wants lanes: a `Swimlane`. Without it, rows always stand in them. */
  key?: string;
  /** The `id` of a row's lane: so the first rows come together with the lanes, and not after them. */
  laneOf?(row: Row): number | string | undefined;
  /** Phones have the choice too, and while all rows belong to no lane, they stand without. */
  isOptional?: boolean;
  /** Other filters find what belongs to no lane. */
  isPossible?: (filter: FiltersOf<R>) => boolean;
  /** What belongs to no lane stands below the last one, unless the user filters by the same. */
  others?: { title: string; filter: FiltersOf<R> };
}

export interface ShownLane<Row> {
  id?: string;
  title: string;
  description?: string;
  /** "( 3 Keys )" */
  subtitle: string;
  /** Of its rows, shown or not. */
  total: number;
  /** Of rows that it shows at first. */
  count: number;
  /** Its rows, a few at a time. */
  list: ShownList<Row>;
}

/** Rows of a lane at first, and with each "Show next". */
const TAKE = 4;
/** Rows that are asked for together with their lanes. */
const AHEAD = 48;

/** The lanes of a `ListPage`, and whether its rows stand in them. */
export class ListLanes<Row, R extends ApiRecord = AnyRecord> {
  private readonly swimlaneService = inject(SwimlaneService);
  private readonly isMobile = inject(MediaService).isMobile;
  private readonly isAllowed = inject(PermissionService).hasPermission(this.options.by.right.section, this.options.by.right.action);
  private readonly choice = signal(!this.options.key || this.swimlaneService.get(this.options.key));
  private readonly hasChoice = computed(() => !!this.options.key && (!!this.options.isOptional || !this.isMobile()));
  readonly isOn = computed(() => this.isAllowed && (!this.hasChoice() || this.choice()));
  /** Those who want lanes get them, unless they filter by what belongs to none. */
  readonly isUsed = computed(() => this.isOn() && this.isPossible(this.filter()));
  readonly isOffered = computed(() => this.hasChoice() && this.isPossible(this.filter()));
  private queries = new Map<string | undefined, ListQuery<R>>();
  private lists = new Map<string | undefined, ShownList<Row>>();
  /** The first answers of lanes whose rows have come with them. */
  private readonly ahead = new Map<string | undefined, ListAnswer<Row>>();

  constructor(
    readonly options: LaneOptions<R, Row>,
    private readonly filter: Signal<FiltersOf<R>>,
    private readonly loadRows: (query: ListQuery<R>) => Observable<ListAnswer<Row>>,
    private readonly listOf: (options: ListOptions<R, Row>) => ShownList<Row>,
  ) {}

  toggle(): void {
    const { key } = this.options;
    this.choice.update((isOn) => !isOn);
    // Without room in the browser's storage, the choice holds for this visit.
    if (key) void this.swimlaneService.set(key, this.choice()).catch(() => undefined);
  }

  /** Nothing while the rows stand in no lanes. */
  load(query: ListQuery<R>): Observable<ListAnswer<ShownLane<Row>> & { inLanes?: number }> | undefined {
    if (!this.isOn() || !this.isPossible(query.filter)) return undefined;
    return forkJoin([this.options.by.load(query as ListQuery), this.findOthers(query), this.loadAhead(query)]).pipe(
      map(([{ list, pagination }, others, ahead]) => {
        const lanes = list as Lane<R>[];
        const inLanes = ahead?.pagination.total;
        this.keepAhead(lanes, ahead?.list ?? []);
        if (!others || (this.options.isOptional && !pagination.total)) return { list: this.show(lanes, query), pagination, inLanes };
        const all = pagination.current_page === pagination.total_pages ? [...lanes, others] : lanes;
        return { list: this.show(all, query), pagination: { ...pagination, count: all.length, total: pagination.total + 1 }, inLanes };
      }),
    );
  }

  /** Those that were there already keep their rows until they are read again. */
  private show(lanes: readonly Lane<R>[], query: ListQuery<R>): ShownLane<Row>[] {
    const before = this.lists;
    this.queries = new Map(lanes.map(({ id, filter }) => [id, { ...query, filter }]));
    this.lists = new Map(lanes.map(({ id }) => [id, before.get(id) ?? this.startList(id)]));
    before.forEach((list, id) => this.lists.has(id) && list.reload());
    return lanes.map(({ id, title, description, total, counted = total }) => ({
      id,
      title,
      description,
      total,
      subtitle: `( ${counted} ${pluralForm(counted, this.options.noun)} )`,
      count: Math.min(total, TAKE),
      list: this.lists.get(id)!,
    }));
  }

  private startList(id: string | undefined): ShownList<Row> {
    const load = ({ custom }: ListQuery<R>) => {
      const ahead = this.ahead.get(id);
      this.ahead.delete(id);
      return ahead && Number(custom.take) <= TAKE ? of(ahead) : this.loadRows({ ...this.queries.get(id)!, custom });
    };
    return this.listOf({ appends: true, take: TAKE, load });
  }

  private loadAhead(query: ListQuery<R>): Observable<ListAnswer<Row> | undefined> {
    if (!this.options.laneOf || query.custom.page !== 1) return of(undefined);
    const custom = { page: 1, take: AHEAD } as ListQuery<R>['custom'];
    return this.loadRows({ ...query, custom }).pipe(
      catchError((error: unknown) => {
        // Each lane then asks for its own.
        closeNotice(error);
        return of(undefined);
      }),
    );
  }

  /** In the order of the list, the first rows of a lane are those that come first here. */
  private keepAhead(lanes: readonly Lane<R>[], rows: readonly Row[]): void {
    this.ahead.clear();
    for (const { id, total } of lanes) {
      const list = rows.filter((row) => String(this.options.laneOf?.(row)) === String(id)).slice(0, TAKE);
      if (!list.length || list.length < Math.min(total, TAKE)) continue;
      const pagination = { current_page: 1, per_page: TAKE, count: list.length, total, total_pages: Math.ceil(total / TAKE) };
      this.ahead.set(id, { list, pagination });
    }
  }

  private isPossible(filter: FiltersOf<R>): boolean {
    return this.options.isPossible?.(filter) ?? true;
  }

  private findOthers(query: ListQuery<R>): Observable<Lane<R> | undefined> {
    const { others } = this.options;
    if (!others || Object.keys(others.filter).some((key) => key in query.filter)) return of(undefined);
    const filter = { ...query.filter, ...others.filter };
    return this.loadRows({ ...query, filter, custom: { page: 1, take: 1 } as ListQuery<R>['custom'] }).pipe(
      map(({ pagination: { total } }) => (total ? { title: others.title, total, filter } : undefined)),
    );
  }
}
