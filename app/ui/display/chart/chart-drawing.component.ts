/*
 * Turns the signals of a chart element into options for the drawing library and into a line of
 * text that says the same. The element passes itself in along with the function that knows its
 * kind of chart, so donut and treemap share this one path.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import type { EChartsCoreOption } from 'echarts/core';
import { LoadingSkeletonComponent } from '../../forms/controls/loading-skeleton.component';
import { ChartCanvasComponent } from './chart-canvas.component';
import { ChartDataHelper } from './chart-data.helper';
import { ChartLegendComponent } from './chart-legend.component';
import type { Drawing } from './chart-options';
import type { ChartPictureElement } from './chart-picture-element';

/** The picture of a chart, or what stands in its place until there is one. */
@Component({
  selector: 'chart-drawing',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ChartCanvasComponent, ChartLegendComponent, LoadingSkeletonComponent],
  templateUrl: './chart-drawing.component.html',
  styleUrl: './chart-drawing.component.css',
})
export class ChartDrawingComponent {
  readonly element = input.required<ChartPictureElement>();
  readonly toOptions = input.required<(drawing: Drawing) => EChartsCoreOption>();
  readonly isRing = input(false);

  /**
   * The first call reads the input, the second builds the options. All four signals are read in
   * here, so a change of any one builds them anew.
   */
  protected readonly options = computed(() => {
    const { data, colors, formatter, config } = this.element();
    return this.toOptions()({ data: data(), colors: colors(), formatter: formatter(), config: config() });
  });
  /** For those who don't see the picture. */
  protected readonly summary = computed(() => {
    // Sums of 1200 and 300 read as "A: 1,200, B: 300" with the default formatter.
    const { data, formatter } = this.element();
    return data()
      .data.map((row) => `${row[0]}: ${formatter()(ChartDataHelper.getSum(row))}`)
      .join(', ');
  });
}
