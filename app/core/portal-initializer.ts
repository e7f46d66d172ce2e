import { InjectionToken } from '@angular/core';

/** What a role's portal does before its first screen opens. */
export const PORTAL_INITIALIZER = new InjectionToken<() => Promise<void>>('PORTAL_INITIALIZER', {
  providedIn: 'root',
  factory: () => () => Promise.resolve(),
});
