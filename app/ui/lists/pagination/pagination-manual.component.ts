/*
 * Cuts a list into pages in memory and emits the rows of the page that is opened.
 */
import { ChangeDetectionStrategy, Component, computed, input, linkedSignal, output } from '@angular/core';
import { PaginationComponent } from './pagination.component';
import { PaginationConfig, PaginationHelper } from './pagination.helper';

export interface ManualPage<Row = unknown> {
  page: number;
  collection: Row[];
}

/** Pages a list that is held whole. */
@Component({
  selector: 'pagination-manual',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PaginationComponent],
  template: '<pagination [pagination]="pagination()" (pageChange)="open($event)" />',
})
export class PaginationManualComponent<Row> {
  readonly page = input(1);
  readonly perPage = input(PaginationConfig.PER_PAGE);
  readonly collection = input<readonly Row[]>([]);
  /**
   * Sent on a click only: the parent shows the first page by itself.
   */
  readonly pageChange = output<ManualPage<Row>>();

  /**
   * Follows the input `page`, but a click may overwrite it until that input changes again. A new
   * collection or page size doesn't reset it.
   */
  private readonly current = linkedSignal(() => this.page());
  protected readonly pagination = computed(() => PaginationHelper.createPagination(this.collection(), this.current(), this.perPage()));

  protected open(page: number): void {
    // Has to come before the emit, because `pagination()` is computed from it. With five rows a
    // page, opening page 2 then yields rows 6 to 10.
    this.current.set(page);
    this.pageChange.emit({ page, collection: PaginationHelper.paginate(this.collection(), this.pagination()) });
  }
}
