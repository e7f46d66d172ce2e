import { InjectionToken } from '@angular/core';

/** The id of the heading above some fields: it names one that stands there without a label. */
export const SECTION_HEADING = new InjectionToken<string>('SECTION_HEADING');
