/*
 * Shows both pagers at work on made-up data. The first cuts a list in memory and hands over the
 * rows to print; the second only reports a cursor, which is printed as it comes. No data is
 * fetched in either case.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { FilterWithCustomContentWrapperComponent } from '../filter/filter-with-custom-content-wrapper.component';
import { PaginationCursorComponent } from './pagination-cursor.component';
import { PaginationManualComponent } from './pagination-manual.component';

@Component({
  selector: 'guideline-pagination',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FilterWithCustomContentWrapperComponent, PaginationCursorComponent, PaginationManualComponent],
  template: `
    <section>
      <h2>A list that is held whole</h2>
      <p>{{ shown().join(', ') }}</p>
      <pagination-manual [collection]="units" [perPage]="5" (pageChange)="shown.set($event.collection)" />
    </section>
    <section>
      <h2>By cursors</h2>
      <filter-with-custom-content-wrapper>
        <p>Asked for: {{ cursor() }}</p>
        <pagination-cursor [pagination]="{ previous_cursor: 'before', next_cursor: 'after' }" (pageChange)="cursor.set($event)" />
      </filter-with-custom-content-wrapper>
    </section>
  `,
})
export default class PaginationGuideline {
  static readonly replaced = { what: 'A list with its pages', by: 'list' };

  /**
   * At five a page, 23 units make five pages, the last with three units.
   */
  protected readonly units = Array.from({ length: 23 }, (_, index) => `Unit ${index + 1}`);
  /**
   * The manual pager emits nothing before the first click, so the first page is cut here; its 5
   * must match `perPage` in the template.
   */
  protected readonly shown = signal(this.units.slice(0, 5));
  /**
   * Replaced by 'before' or 'after' on a click. Both cursors are fixed in the template, so both
   * buttons stay usable.
   */
  protected readonly cursor = signal('nothing yet');
}
