import { Directive, input } from '@angular/core';
import { ChartRowsElement } from './chart-element';
import type { ChartConfig } from './chart-options';

/** An element that the drawing library draws. */
@Directive()
export abstract class ChartPictureElement extends ChartRowsElement {
  readonly config = input<ChartConfig>({});
}
