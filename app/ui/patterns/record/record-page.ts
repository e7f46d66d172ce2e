import { HttpErrorResponse, HttpStatusCode } from '@angular/common/http';
import { type Signal, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { closeNotice } from '@app/core/http/error-body';
import { HybridActivatedRoute } from '@app/core/router/hybrid-activated-route';
import { type Observable, catchError, combineLatest, distinctUntilChanged, filter, map, of, switchMap, tap } from 'rxjs';

type Load<Item> = (id: string) => Observable<Item>;

interface Outcome {
  item?: unknown;
  error?: unknown;
}

/**
 * The record that the address names by its `id`, for pages that show or edit it. For a component's field:
 *
 *     protected readonly page = new RecordPage((id) => this.noteApi.getItem(id));
 *
 * Sections that change parts of it share a store, which then holds it and is filled by `load`:
 *
 *     protected readonly page = new RecordPage((id) => store.dispatch(new FetchNote(id)), store.selectSignal(NoteState.note));
 */
export class RecordPage<Item> {
  private readonly loaded = signal<Item | undefined>(undefined);
  private readonly turn = signal(0);
  /** Nothing until it is loaded. */
  readonly record: Signal<Item | undefined>;
  readonly isLoading = signal(true);
  readonly hasFailed = signal(false);
  /** With which the host has refused it: 404 when it has been deleted, belongs to somebody else, or has never been there. */
  readonly status = signal<number | undefined>(undefined);

  constructor(load: Load<Item>);
  constructor(load: Load<unknown>, held: Signal<Item | undefined>);
  constructor(load: Load<unknown>, held?: Signal<Item | undefined>) {
    this.record = held ?? this.loaded.asReadonly();
    const route = inject(HybridActivatedRoute);
    const id$ = route.params.pipe(
      map(({ id }) => id as string | undefined),
      filter((id) => id != null),
      distinctUntilChanged(),
    );
    combineLatest([id$, toObservable(this.turn)])
      .pipe(
        tap(() => this.isLoading.set(true)),
        switchMap(([id]) =>
          load(id).pipe(
            map((item): Outcome => ({ item })),
            catchError((error: unknown) => of<Outcome>({ error })),
          ),
        ),
        takeUntilDestroyed(),
      )
      .subscribe(({ item, error }) => {
        const status = error instanceof HttpErrorResponse ? error.status : undefined;
        // The page itself says so, unless it goes on showing what it had.
        if (!this.record() || status === HttpStatusCode.NotFound) closeNotice(error);
        this.isLoading.set(false);
        this.hasFailed.set(!!error);
        this.status.set(status);
        if (!error) this.loaded.set(item as Item);
      });
  }

  reload(): void {
    this.turn.update((turn) => turn + 1);
  }
}
