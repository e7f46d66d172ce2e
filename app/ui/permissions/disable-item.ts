import { InjectionToken } from '@angular/core';
import type { Observable } from 'rxjs';

/** What disables the menu entry or the button that stands inside it. */
export interface DisableItem {
  /** Holds the present state. */
  readonly disabled$: Observable<boolean>;
}

export const DISABLE_ITEM = new InjectionToken<DisableItem>('DISABLE_ITEM');
