import { type HttpErrorResponse, HttpStatusCode } from '@angular/common/http';
import { Injector, computed, inject, signal } from '@angular/core';
import { pendingUntilEvent, takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { EMPTY, type Observable, Subject, catchError, defer, finalize, of, switchMap, tap, timer } from 'rxjs';
import type { ListAnswer } from '../list/list-page';

/** While somebody types. */
const PAUSE = 200;

/** Without `pagination` it is the whole list. */
export type PickerAnswer<Item> = Pick<ListAnswer<Item>, 'list'> & Partial<ListAnswer<Item>>;

interface Asked {
  search: string;
  page: number;
}

interface Found<Item> extends Asked {
  list: readonly Item[];
  /** Of all that the host has found. */
  total: number;
  isWhole: boolean;
}

/** Records that are searched on the host and come a page at a time. The newest question wins. */
export class RemoteList<Item extends { id: number | string }> {
  private readonly found = signal<Found<Item> | undefined>(undefined);
  private readonly wanted = signal<Asked>({ search: '', page: 1 });
  readonly items = computed(() => this.found()?.list);
  /** Whether they answer the search. A list that is there as a whole is searched where it is shown. */
  readonly isSearched = computed(() => !this.found()?.isWhole && this.found()?.search === this.wanted().search);
  readonly total = computed(() => this.found()?.total ?? 0);
  readonly hasMore = computed(() => (this.items()?.length ?? 0) < this.total());
  readonly isLoading = signal(true);
  readonly hasFailed = computed(() => this.failure() !== undefined);
  /** For good: a team member may lack the right to what is chosen here. */
  readonly isForbidden = computed(() => (this.failure() as HttpErrorResponse | undefined)?.status === HttpStatusCode.Forbidden);
  private readonly failure = signal<unknown>(undefined);

  private readonly requests = new Subject<Observable<unknown>>();
  private readonly injector = inject(Injector);
  /** What there is without a search, for when it is given up. */
  private all?: Found<Item>;

  constructor(
    private readonly load: (asked: Asked) => Observable<PickerAnswer<Item>>,
    private readonly onLoad: (found: Pick<Found<Item>, 'list' | 'total' | 'search'>) => void,
  ) {
    this.requests
      .pipe(
        switchMap((request) => request),
        takeUntilDestroyed(),
      )
      .subscribe();
  }

  search(text: string): void {
    const search = text.trim();
    if (search === this.wanted().search || this.found()?.isWhole) return;
    if (search || !this.all) return void this.ask({ search, page: 1 }, PAUSE);
    this.requests.next(of(undefined));
    this.wanted.set(this.all);
    this.found.set(this.all);
    this.failure.set(undefined);
  }

  loadMore(): void {
    const found = this.found();
    if (!found || !this.hasMore() || this.isLoading() || this.hasFailed()) return;
    void this.ask({ search: found.search, page: found.page + 1 });
  }

  tryAgain(): void {
    void this.ask(this.wanted());
  }

  /** Resolves once the list is there, or the attempt is over. */
  reload(): Promise<void> {
    this.all = undefined;
    return this.ask({ search: '', page: 1 });
  }

  private ask(asked: Asked, pause = 0): Promise<void> {
    return new Promise((resolve) => {
      const request = defer(() => {
        this.wanted.set(asked);
        this.isLoading.set(true);
        this.failure.set(undefined);
        return pause ? timer(pause) : of(0);
      }).pipe(
        switchMap(() => this.load(asked)),
        pendingUntilEvent(this.injector),
        catchError((error: unknown) => {
          this.failure.set(error);
          return EMPTY;
        }),
        tap((answer) => this.show(asked, answer)),
        finalize(() => {
          this.isLoading.set(false);
          resolve();
        }),
      );
      this.requests.next(request);
    });
  }

  private show({ search, page }: Asked, { list, pagination }: PickerAnswer<Item>): void {
    const former = page > 1 ? (this.found()?.list ?? []) : [];
    const ids = new Set(former.map(({ id }) => id));
    const all = [...former, ...list.filter(({ id }) => !ids.has(id))];
    // A page without rows is the last one, whatever the host has counted before.
    const total = pagination && list.length ? pagination.total : all.length;
    const found = { search, page, total, list: all, isWhole: !pagination };
    if (!search) this.all = found;
    this.found.set(found);
    this.onLoad(found);
  }
}
