import { InjectionToken } from '@angular/core';

/** The organization on whose records staff work: that of the page, until another one is chosen in the back office. */
export const COMPANY_FILTER = new InjectionToken<() => string>('COMPANY_FILTER', {
  providedIn: 'root',
  factory: () => () => window.company.id,
});
