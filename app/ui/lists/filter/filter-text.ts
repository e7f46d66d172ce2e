import { InjectionToken } from '@angular/core';

/** Says what the chip of a list's filter shows for its value. */
export interface FilterText {
  getText(value: unknown): string;
}

export const FILTER_TEXT = new InjectionToken<FilterText>('FILTER_TEXT');
