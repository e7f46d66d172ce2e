/*
 * Lists the rows with their colors and, if wanted, their sums; the base class works these out from
 * the data. The number of columns reaches the styles as a variable, the background as a class
 * name.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { LoadingSkeletonComponent } from '../../forms/controls/loading-skeleton.component';
import { provideChartElement } from './chart-element';
import { ChartLegendElement } from './chart-legend-element';

@Component({
  selector: 'chart-legend',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LoadingSkeletonComponent],
  templateUrl: './chart-legend.component.html',
  styleUrl: './chart-legend.component.css',
  host: { role: 'list', '[class]': 'background()', '[style.--columns]': 'columns()' },
  providers: [provideChartElement(() => ChartLegendComponent)],
})
export class ChartLegendComponent extends ChartLegendElement {
  readonly columns = input(1);
  readonly hasSums = input(true);
  readonly background = input<'white' | 'default'>('white');

  /** There, a line may end. */
  protected readonly afterSlash = '/\u200b';
  /**
   * Empty places to loop over: a count of 3 gives a list of three.
   */
  protected readonly skeletons = computed(() => Array.from({ length: this.skeletonsNumber() }));
}
