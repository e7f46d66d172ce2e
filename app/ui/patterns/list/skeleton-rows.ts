import { InjectionToken } from '@angular/core';

/** So many rows are on their way: the table shows bars in their place. */
export const SKELETON_ROWS = new InjectionToken<number>('SKELETON_ROWS');
