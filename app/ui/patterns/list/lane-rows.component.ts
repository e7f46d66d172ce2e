/*
 * Shows the rows of one lane in one of three states: failed, loaded, or still awaited with a
 * skeleton. Failure is asked first, so it hides rows that the list may still hold. An empty array
 * counts as loaded.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, type TemplateRef, effect, input } from '@angular/core';
import { LinkDirective } from '../../buttons/link.directive';
import { focusKeeper } from './keep-focus';
import type { RowsContext, ShownList } from './list-rows.component';
import { MoreRowsComponent } from './more-rows.component';
import { RowsSkeletonComponent } from './rows-skeleton.component';

/** The rows of a lane. */
@Component({
  selector: 'lane-rows',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective, MoreRowsComponent, NgTemplateOutlet, RowsSkeletonComponent],
  template: `
    @let shown = list();
    @if (shown.hasFailed()) {
      <p>
        <ng-container i18n>These rows could not be loaded.</ng-container>
        <button link type="button" i18n (click)="shown.reload()">Try again</button>
      </p>
    } @else if (shown.items(); as rows) {
      <ng-container [ngTemplateOutlet]="template()" [ngTemplateOutletContext]="{ $implicit: rows, isInLane: true }" />
      @if (shown.hasNext?.() || shown.isOutdated?.()) {
        <more-rows i18n-text text="Show next" [list]="shown" />
      }
    } @else {
      <rows-skeleton [count]="count()" [isInLane]="true" [template]="template()" />
    }
  `,
  host: { tabindex: '-1' },
})
export class LaneRowsComponent<Row> {
  readonly list = input.required<ShownList<Row>>();
  /** Rows that are to be expected. */
  readonly count = input.required<number>();
  /**
   * Draws the real rows and is handed to the skeleton as well.
   */
  readonly template = input.required<TemplateRef<RowsContext<Row>>>();

  constructor() {
    // It injects the host element, so it must be called here and not within the effect.
    const keepFocus = focusKeeper();
    effect(() => {
      // Read only to make the effect run again whenever the rows change, while the old ones still
      // stand in the page.
      this.list().items();
      keepFocus();
    });
  }
}
