import { InjectionToken } from '@angular/core';

/** Every entry of a menu provides itself, whatever it looks like. */
export const MENU_ITEM = new InjectionToken<object>('MENU_ITEM');
