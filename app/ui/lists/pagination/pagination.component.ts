/*
 * Derives the number of pages and the page numbers to show from the pagination record and the
 * width of the screen. Opening a page only emits its number: the current page comes from the input
 * alone, so the pager moves on once the parent passes a new record.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, ViewEncapsulation, computed, inject, input, output } from '@angular/core';
import type { Pagination } from '@app/core/http/json-api.service';
import { MediaService } from '../../services/viewport/media.service';
import { shownPages } from './pagination.helper';

/** Links to the other pages of a list, as soon as there is more than one. */
@Component({
  selector: 'pagination',
  changeDetection: ChangeDetectionStrategy.OnPush,
  encapsulation: ViewEncapsulation.None,
  imports: [NgTemplateOutlet],
  templateUrl: './pagination.component.html',
  styleUrl: './pagination.component.css',
  host: { class: 'm-pagination', '[hidden]': 'count() < 2' },
})
export class PaginationComponent {
  readonly pagination = input.required<Pick<Pagination, 'current_page' | 'per_page' | 'total'>>();
  /** One of several lists on its page: no landmark. */
  readonly isSection = input(false);
  readonly pageChange = output<number>();

  protected readonly current = computed(() => this.pagination().current_page);
  /**
   * Rounded up, so that a last page that isn't full counts: 30 rows at 12 a page make 3 pages. An
   * empty list makes 0, which hides the pager.
   */
  protected readonly count = computed(() => Math.ceil(this.pagination().total / this.pagination().per_page));
  private readonly isMobile = inject(MediaService).isMobile;
  /**
   * The 7 matches the limit in `shownPages`, above which that function leaves pages out. On
   * phones, a sixth page already reduces the numbers to the current one.
   */
  protected readonly isLong = computed(() => this.count() > (this.isMobile() ? 5 : 7));
  /** One line on phones. */
  protected readonly pages = computed(() =>
    this.isLong() && this.isMobile() ? [this.current()] : shownPages(this.current(), this.count()),
  );

  protected readonly names = {
    first: $localize`First page`,
    previous: $localize`Previous page`,
    next: $localize`Next page`,
    last: $localize`Last page`,
  };

  protected leadsTo(page: number): boolean {
    return page >= 1 && page <= this.count() && page !== this.current();
  }

  protected open(page: number): void {
    // Drops steps that go nowhere, such as to page 0 or to the page already open.
    if (this.leadsTo(page)) this.pageChange.emit(page);
  }
}
