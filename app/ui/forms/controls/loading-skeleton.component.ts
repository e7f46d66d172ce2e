/*
 * Turns its inputs into inline styles on the host element, around whatever content is projected
 * into it.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/** A pulsing block that stands in for content still loading. */
@Component({
  selector: 'loading-skeleton',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<ng-content />',
  host: {
    class: 'skeleton-animation',
    '[style.width]': 'width()',
    '[style.height]': 'height()',
    '[style.margin]': 'margin()',
    '[style.padding]': 'padding()',
    '[style.border-radius]': 'borderRadius()',
  },
})
export class LoadingSkeletonComponent {
  readonly width = input('100%');
  /**
   * A percentage needs a parent with a height of its own; otherwise pass a fixed one, such as
   * "56px".
   */
  readonly height = input('100%');
  /**
   * An empty text sets no inline style, which leaves the margin to the style sheet.
   */
  readonly margin = input('');
  readonly padding = input('');
  readonly borderRadius = input('5px');
}
