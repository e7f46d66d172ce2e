import { computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { ResourceList } from '@app/core/http/resource-api';
import { SortDirectionHelper } from '@app/core/model/sort-direction.helper';
import { followEvents } from '@app/core/realtime/follow-events';
import { EMPTY, Subject, catchError, expand, switchMap, timer } from 'rxjs';
import type { ShownList } from '../patterns/list/list-rows.component';
import type { SortChange } from '../patterns/table/column-table.component';
import { ImportEvent, type ImportRowRecord } from './import-record';
import { ImportApi, type ImportRow } from './import.api';

/** The server tells how its checks get on, unless the line was lost meanwhile. In milliseconds. */
const PATIENCE = 5000;

/** The rows of an import that the table shows. They follow the server's checks. For a component's field. */
export class ImportRows implements ShownList<ImportRow> {
  readonly take = signal(25);
  readonly items = computed(() => this.answer()?.list);
  readonly pagination = computed(() => this.answer()?.pagination);
  /** How many rows of the file are checked, right and wrong. */
  readonly statuses = computed(() => this.answer()?.meta.statuses);
  readonly isLoading = signal(false);
  readonly hasFailed = signal(false);
  readonly isFiltered = signal(false).asReadonly();
  private readonly sortKey = signal<string | null>(null);
  /** The direction of the sorted column, by its key. */
  readonly sorted = computed(() => SortDirectionHelper.getSortDirection(this.sortKey()));

  private readonly answer = signal<ResourceList<ImportRowRecord> | undefined>(undefined);
  private readonly requests = new Subject<void>();
  private importId = '';
  private page = 1;

  constructor() {
    const importApi = inject(ImportApi);
    this.requests
      .pipe(
        switchMap(() => {
          const query = { import_id: this.importId, page: this.page, take: this.take(), sort: this.sortKey() };
          const list$ = importApi.getList(query);
          return list$.pipe(
            expand(({ meta }) => (meta.statuses.validating ? timer(PATIENCE).pipe(switchMap(() => list$)) : EMPTY)),
            catchError(() => {
              this.hasFailed.set(true);
              this.isLoading.set(false);
              return EMPTY;
            }),
          );
        }),
        takeUntilDestroyed(),
      )
      .subscribe((answer) => this.show(answer));
    followEvents([ImportEvent.Validation, ImportEvent.ValidationCompleted], this);
  }

  /** Those of another file, or of another mapping. */
  open(importId: string): void {
    this.answer.set(undefined);
    this.importId = importId;
    this.page = 1;
    this.reload();
  }

  reload(): void {
    if (!this.importId) return;
    this.isLoading.set(true);
    this.requests.next();
  }

  goTo(page: number): void {
    this.page = page;
    this.reload();
  }

  setTake(take: number): void {
    this.take.set(take);
    this.goTo(1);
  }

  sort(change: SortChange): void {
    this.sortKey.set(SortDirectionHelper.getKeyValue(change));
    this.goTo(1);
  }

  clearFilter(): void {
    // There is none.
  }

  private show(answer: ResourceList<ImportRowRecord>): void {
    // All rows of the last page have been deleted.
    if (!answer.list.length && this.page > 1) return this.goTo(answer.pagination.total_pages);
    this.answer.set(answer);
    this.hasFailed.set(false);
    this.isLoading.set(false);
  }
}
