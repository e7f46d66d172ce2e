import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ChartDrawingComponent } from './chart-drawing.component';
import { provideChartElement } from './chart-element';
import { barOptions } from './chart-options';
import { ChartPictureElement } from './chart-picture-element';

/** Columns over the points of an axis, or one for each row. */
@Component({
  selector: 'chart-bars, chart-column',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ChartDrawingComponent],
  template: `<chart-drawing [element]="this" [toOptions]="toOptions" />`,
  host: { class: 'd-block' },
  providers: [provideChartElement(() => ChartBarsComponent)],
})
export class ChartBarsComponent extends ChartPictureElement {
  protected readonly toOptions = barOptions;
}
