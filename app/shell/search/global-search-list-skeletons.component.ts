/*
 * Holds the place of search results while they load, with grey bars in rows of 42 pixels, and
 * marks itself as busy for assistive technology.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';

/** As many rows as the list shows of a few matches. */
@Component({
  selector: 'global-search-list-skeletons',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { 'aria-busy': 'true' },
  template: `
    @for (width of widths; track $index) {
      <div class="row">
        <span class="icon skeleton-animation"></span>
        <span class="title skeleton-animation" [style.width.%]="width"></span>
      </div>
    }
  `,
  styles: `
    .row {
      display: flex;
      gap: var(--space-3);
      align-items: center;
      height: 42px;
      padding: 0 var(--space-2);
    }

    .icon {
      width: 22px;
      height: 22px;
      border-radius: var(--radius-sm);
    }

    .title {
      height: 14px;
      border-radius: 4px;
    }
  `,
})
export class GlobalSearchListSkeletonsComponent {
  /**
   * One row for each entry, which is the width of its title in percent. Rows are tracked by index,
   * so equal widths would do no harm.
   */
  protected readonly widths = [55, 40, 65, 48];
}
