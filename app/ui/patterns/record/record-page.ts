import { type Signal, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { HybridActivatedRoute } from '@app/core/router/hybrid-activated-route';
import { type Observable, catchError, combineLatest, distinctUntilChanged, filter, map, of, switchMap, tap } from 'rxjs';

/**
 * The record that the address names by its `id`, for pages that show or edit it. For a component's field:
 *
 *     protected readonly page = new RecordPage((id) => this.noteApi.getItem(id));
 */
export class RecordPage<Item> {
  private readonly loaded = signal<Item | undefined>(undefined);
  private readonly turn = signal(0);
  /** Nothing until it is loaded, and for an address without an id. */
  readonly record: Signal<Item | undefined> = this.loaded.asReadonly();
  readonly isLoading = signal(true);
  readonly hasFailed = signal(false);
  /** Whether there is one yet. */
  readonly isNew: boolean;

  constructor(load: (id: string) => Observable<Item>) {
    const route = inject(HybridActivatedRoute);
    this.isNew = route.snapshot.params['id'] == null;
    const id$ = route.params.pipe(
      map(({ id }) => id as string | undefined),
      filter((id) => id != null),
      distinctUntilChanged(),
    );
    combineLatest([id$, toObservable(this.turn)])
      .pipe(
        tap(() => this.isLoading.set(true)),
        switchMap(([id]) => load(id).pipe(catchError(() => of(undefined)))),
        takeUntilDestroyed(),
      )
      .subscribe((record) => {
        this.isLoading.set(false);
        this.hasFailed.set(!record);
        if (record) this.loaded.set(record);
      });
    if (this.isNew) this.isLoading.set(false);
  }

  reload(): void {
    this.turn.update((turn) => turn + 1);
  }

  /** An answer has brought the changed record along. */
  replace(record: Item): void {
    this.loaded.set(record);
  }
}
