/*
 * Defines what a widget may call on the elements inside it, and the state of those that draw rows.
 * Values come in two ways, by the element's own inputs or by the setters, and both end in the same
 * writable signals, from which the rest reads. The later of the two wins.
 */
import { Directive, type Provider, forwardRef, input, linkedSignal } from '@angular/core';
import { ChartColor } from './chart-color';
import type { ChartColors, ChartData, ChartFormatter, ChartRow } from './chart-data';
import { ChartDataHelper } from './chart-data.helper';
import { ColorPalette } from './color-palette';

/** Whatever a chart widget feeds. */
export abstract class ChartElement {
  /**
   * Taken by position when they are given as a list, so their order decides which row gets which.
   */
  static readonly defaultColors: ChartColors = [
    ...[ChartColor.Primary, ChartColor.Info, ChartColor.Progress, ChartColor.AdminTeal, ChartColor.Danger],
    ...[ColorPalette.Purple600, ColorPalette.Gray500, ChartColor.Pink],
  ];
  static readonly defaultFormatter: ChartFormatter = (value) => new Intl.NumberFormat('en-US').format(value);

  abstract setIsLoading(isLoading: boolean): this;
  abstract setData(data: ChartData): this;
  /**
   * Optional, as is the formatter below: the widget skips elements that have no use for it.
   */
  setColors?(colors: ChartColors): this;
  registerFormatter?(formatter: ChartFormatter): this;
}

/** By which the widget finds an element. */
export const provideChartElement = (element: () => unknown): Provider => ({ provide: ChartElement, useExisting: forwardRef(element) });

/** An element that draws rows: its own, or those of the widget around it. */
@Directive()
export abstract class ChartRowsElement extends ChartElement {
  readonly givenData = input<ChartData | readonly ChartRow[] | null>(undefined, { alias: 'data' });
  readonly givenColors = input<ChartColors>(undefined, { alias: 'colors' });
  readonly givenIsLoading = input(false, { alias: 'isLoading' });
  readonly givenFormatter = input<ChartFormatter>(undefined, { alias: 'formatter' });

  /**
   * What a setter writes stays until the input itself changes, then the input counts again. An
   * element without the input thus keeps what the widget gave it.
   */
  readonly data = linkedSignal<ChartData>(() => toChartData(this.givenData()));
  readonly colors = linkedSignal(() => this.givenColors() ?? ChartElement.defaultColors);
  readonly isLoading = linkedSignal(() => this.givenIsLoading());
  readonly formatter = linkedSignal(() => this.givenFormatter() ?? ChartElement.defaultFormatter);

  setIsLoading(isLoading: boolean): this {
    this.isLoading.set(isLoading);
    return this;
  }

  setData(data: ChartData): this {
    this.data.set(data);
    return this;
  }

  override setColors(colors: ChartColors): this {
    this.colors.set(colors);
    return this;
  }

  override registerFormatter(formatter: ChartFormatter): this {
    this.formatter.set(formatter);
    return this;
  }
}

function toChartData(given: ChartData | readonly ChartRow[] | null | undefined): ChartData {
  // Nothing given counts as no rows, so readers of the signal never meet null.
  const data = given ?? [];
  // A bare list of rows has no "total", which tells the two forms apart. A total that was given is
  // kept, even if it differs from the sum of the rows.
  return 'total' in data ? data : { data, total: ChartDataHelper.getTotal(data) };
}
