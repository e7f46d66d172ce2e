import type { StaticProvider, TemplateRef, Type } from '@angular/core';

export interface TooltipComponent {
  component: Type<unknown>;
  /** The component reads it from `TooltipData`. */
  data?: unknown;
  providers?: StaticProvider[];
}

export type TooltipContent = string | number | TemplateRef<unknown> | TooltipComponent | Type<unknown> | null | undefined;

/** What a component inside a tooltip was given by the caller. */
export class TooltipData<Data = unknown> {
  constructor(readonly data: Data) {}
}
