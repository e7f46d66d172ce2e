/*
 * Computes a page's first and last row numbers, for templates as a pipe or a finished text, and
 * for code as a static function.
 */
import { ChangeDetectionStrategy, Component, Pipe, type PipeTransform, computed, input } from '@angular/core';
import type { Pagination } from '@app/core/http/json-api.service';

type Page = Pick<Pagination, 'current_page' | 'per_page' | 'count' | 'total'>;

const numberOf = ({ current_page, per_page, count }: Page, which: 'start' | 'end'): number => {
  // Page 2 with 12 of 12 rows ends at 1 * 12 + 12 = 24 and starts at 24 - 12 + 1 = 13.
  const last = (current_page - 1) * per_page + count;
  // Without rows both ends are equal, so an empty first page reads "0 - 0", not "1 - 0".
  return which === 'end' || !count ? last : last - count + 1;
};

/** The number of the first or the last row of a page. */
@Pipe({ name: 'paginationPageTotal' })
export class PaginationPageTotalPipe implements PipeTransform {
  static readonly transform = numberOf;
  readonly transform = numberOf;
}

/** Which rows are shown: "13 - 24 of 30". */
@Component({
  selector: 'pagination-page-total',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '{{ text() }}',
})
export class PaginationPageTotalComponent {
  readonly pagination = input.required<Page>();

  protected readonly text = computed(() => {
    const page = this.pagination();
    return `${numberOf(page, 'start')} - ${numberOf(page, 'end')} of ${page.total}`;
  });
}
