/*
 * Writes a sentence such as "Showing 1 - 5 of 12 results", with the projected content at the other
 * end of the line. The range and the total come from the inner component; the last word follows
 * the total, with "result" for exactly 1 and "results" for any other number, 0 included.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { Pagination } from '@app/core/http/json-api.service';
import { PaginationPageTotalComponent } from '../pagination/pagination-page-total';

/** How many rows of a lane are shown. What belongs beside it is its content. */
@Component({
  selector: 'swimlane-page-total, [swimlanePageTotal]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PaginationPageTotalComponent],
  template: `
    <span i18n
      >Showing <pagination-page-total [pagination]="pagination()" /> {pagination().total, plural, =1 {result} other {results}}</span
    >
    <ng-content />
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--space-3);
      align-items: center;
      justify-content: space-between;
      min-height: 32px;
      color: var(--muted);
      font-size: var(--text-sm);
    }
  `,
})
export class SwimlanePageTotalComponent {
  readonly pagination = input.required<Pagination>();
}
