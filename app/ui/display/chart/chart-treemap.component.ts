/*
 * Hands itself to the drawing component, which reads its signals and lets treemapOptions turn them
 * into areas. Setters and inputs come from the base classes, so only the choice of that function
 * is its own.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ChartDrawingComponent } from './chart-drawing.component';
import { provideChartElement } from './chart-element';
import { treemapOptions } from './chart-options';
import { ChartPictureElement } from './chart-picture-element';

/** Areas as large as the rows' shares. */
@Component({
  selector: 'chart-treemap',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ChartDrawingComponent],
  template: `<chart-drawing [element]="this" [toOptions]="toOptions" />`,
  host: { class: 'd-block' },
  providers: [provideChartElement(() => ChartTreemapComponent)],
})
export class ChartTreemapComponent extends ChartPictureElement {
  protected readonly toOptions = treemapOptions;
}
