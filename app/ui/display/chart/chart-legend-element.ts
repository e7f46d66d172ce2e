import { Directive, computed, inject, input, linkedSignal } from '@angular/core';
import { ChartDataHelper } from './chart-data.helper';
import { ChartRowsElement } from './chart-element';
import { ChartTranslateLoader } from './chart-loader';
import { ChartWidgetComponent } from './chart-widget.component';

export interface LegendItem {
  readonly name: string;
  readonly sum: number;
  readonly color: string | undefined;
}

/** What tells the rows of a chart by name, sum and color. */
@Directive()
export abstract class ChartLegendElement extends ChartRowsElement {
  /** How many rows to expect at first. */
  readonly expectedRows = input(3, { alias: 'skeletonsNumber' });

  private readonly widget = inject(ChartWidgetComponent, { optional: true });

  readonly total = computed(() => this.data().total);
  readonly legendData = computed(() =>
    this.data().data.map((row, position): LegendItem => ({
      name: row[0],
      sum: ChartDataHelper.getSum(row),
      color: ChartDataHelper.getColor(this.colors(), row[0], position),
    })),
  );
  /** Names of rows that the filter of the widget leaves out. */
  readonly leftOut = computed((): readonly string[] => {
    const loader = this.widget?.loader();
    if (!this.widget?.names() || !(loader instanceof ChartTranslateLoader)) return [];
    const shown = new Set(this.data().data.map(([name]) => name));
    return [...new Set(Object.values(loader.translateMap))].filter((name) => !shown.has(name));
  });
  private readonly lastCount = linkedSignal<number, number>({
    source: () => this.legendData().length,
    computation: (count, before) => count || (before?.value ?? 0),
  });
  /** As many as there were rows, or as there will be, as far as that is known. */
  readonly skeletonsNumber = computed(() => {
    const loader = this.widget?.loader();
    const expected = loader instanceof ChartTranslateLoader ? Object.keys(loader.translateMap).length : this.expectedRows();
    return this.lastCount() || expected;
  });
}
