/*
 * Hands itself to the drawing component, which reads the data, colors, formatter and config
 * signals from it and lets donutOptions turn them into a ring. The content in the middle has an
 * order: what is projected, else the title of the config, else the total written by the formatter.
 * That text lies over the picture, so it lets the pointer through, and the parts behind it still
 * react.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ChartDrawingComponent } from './chart-drawing.component';
import { provideChartElement } from './chart-element';
import { donutOptions } from './chart-options';
import { ChartPictureElement } from './chart-picture-element';

/** The rows' shares as a ring. What is projected stands in its middle, in place of the total. */
@Component({
  selector: 'chart-donut',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ChartDrawingComponent],
  template: `
    <chart-drawing [element]="this" [isRing]="true" [toOptions]="toOptions">
      <div>
        <ng-content>
          @if (config().title; as title) {
            {{ title }}
          } @else {
            <b>{{ formatter()(data().total) }}</b>
            <ng-container i18n>Total</ng-container>
          }
        </ng-content>
      </div>
    </chart-drawing>
  `,
  styles: `
    div {
      display: grid;
      position: relative;
      align-self: center;
      justify-items: center;
      max-width: 130px;
      color: var(--muted);
      font-size: var(--text-sm);
      text-align: center;
      pointer-events: none;
    }

    b {
      color: var(--ink);
      font-size: var(--text-xl);
      font-variant-numeric: tabular-nums;
      line-height: 1.3;
    }
  `,
  host: { class: 'd-block' },
  providers: [provideChartElement(() => ChartDonutComponent)],
})
export class ChartDonutComponent extends ChartPictureElement {
  /**
   * A field, since the template can reach members of the class but not an imported function.
   */
  protected readonly toOptions = donutOptions;
}
