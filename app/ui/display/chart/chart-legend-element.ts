import { Directive, computed, inject } from '@angular/core';
import { ChartDataHelper } from './chart-data.helper';
import { ChartRowsElement } from './chart-element';
import { ChartTranslateLoader } from './chart-loader';
import { ChartWidgetComponent } from './chart-widget.component';

/** What tells the rows of a chart by name, sum and color. */
@Directive()
export abstract class ChartLegendElement extends ChartRowsElement {
  private readonly widget = inject(ChartWidgetComponent, { optional: true });

  readonly total = computed(() => this.data().total);
  readonly legendData = computed(() =>
    this.data().data.map((row, position) => ({
      name: row[0],
      sum: ChartDataHelper.getSum(row),
      color: ChartDataHelper.getColor(this.colors(), row[0], position),
    })),
  );
  /** As many as there will be rows, as far as that is known. */
  readonly skeletonsNumber = computed(() => {
    const loader = this.widget?.loader();
    const expected = loader instanceof ChartTranslateLoader ? Object.keys(loader.translateMap).length : 3;
    return this.legendData().length || expected;
  });
}
