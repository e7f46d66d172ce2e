import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, type TemplateRef, effect, input } from '@angular/core';
import { LinkDirective } from '../../buttons/link.directive';
import { focusKeeper } from './keep-focus';
import type { RowsContext, ShownList } from './list-rows.component';
import { MoreRowsComponent } from './more-rows.component';

/** The rows of a lane. */
@Component({
  selector: 'lane-rows',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective, MoreRowsComponent, NgTemplateOutlet],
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
      <div aria-busy="true" class="skeleton-animation"></div>
    }
  `,
  host: { tabindex: '-1' },
  styles: `
    .skeleton-animation {
      height: var(--list-row-height, 67px);
      border-radius: var(--radius-lg);
      background-color: var(--surface);
      opacity: 0.5;
    }
  `,
})
export class LaneRowsComponent<Row> {
  readonly list = input.required<ShownList<Row>>();
  readonly template = input.required<TemplateRef<RowsContext<Row>>>();

  constructor() {
    const keepFocus = focusKeeper();
    effect(() => {
      this.list().items();
      keepFocus();
    });
  }
}
