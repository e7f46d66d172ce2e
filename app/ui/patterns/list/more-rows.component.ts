/*
 * Draws nothing until the list has a pagination, then the total with at most one button. An
 * outdated list offers "Try again", which takes precedence over loading the next rows. While
 * loading, the buttons are marked with `aria-disabled` instead of `disabled`, so they keep the
 * focus and still pass on clicks.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { LinkDirective } from '../../buttons/link.directive';
import { SwimlanePageTotalComponent } from '../../lists/header/swimlane-page-total.component';
import type { ShownList } from './list-rows.component';

/** Below rows to which others are added: how many are shown, and the way to the next ones. */
@Component({
  selector: 'more-rows',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective, SwimlanePageTotalComponent],
  template: `
    @let shown = list();
    @if (shown.pagination(); as pagination) {
      <swimlane-page-total [pagination]="pagination">
        @if (shown.isOutdated?.()) {
          <button link type="button" i18n [attr.aria-disabled]="shown.isLoading() || null" (click)="shown.reload()">Try again</button>
        } @else if (shown.hasNext?.()) {
          <button
            link
            type="button"
            data-test="load-more-btn"
            [attr.aria-disabled]="shown.isLoading() || null"
            (click)="shown.showNext?.()"
          >
            {{ text() }}
          </button>
        }
      </swimlane-page-total>
    }
  `,
})
export class MoreRowsComponent {
  readonly list = input.required<ShownList<unknown>>();
  /**
   * Label of the button for the next rows. "Try again" has its own.
   */
  readonly text = input.required<string>();
}
