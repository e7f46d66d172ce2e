import { InjectionToken, type Signal, type WritableSignal } from '@angular/core';

export enum TableSize {
  SMALL_VIEW_SIZE = 'sm',
  DEFAULT_SIZE = 'md',
}

export interface SizedTable {
  readonly sizeValue: WritableSignal<TableSize>;
}

/** The table around a piece. */
export const TABLE = new InjectionToken<SizedTable>('TABLE');

/** So many rows are on their way: the table shows bars in their place. */
export const SKELETON_ROWS = new InjectionToken<number>('SKELETON_ROWS');

/** What switches the size of all tables inside it. */
export const TABLE_HOST = new InjectionToken<{ readonly tables: WritableSignal<readonly SizedTable[]> }>('TABLE_HOST');

/** Tells a piece whether its table is the compact one. */
export const TABLE_TOGGLE_VIEW = new InjectionToken<{ readonly isSmallView: Signal<boolean> }>('TABLE_TOGGLE_VIEW');
