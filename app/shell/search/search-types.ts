import { InjectionToken } from '@angular/core';
import type { GlobalSearchTypeConfig } from './global-search';

/** Of the role whose search it is. They arrive with the first question. */
export const SEARCH_TYPES = new InjectionToken<() => Promise<GlobalSearchTypeConfig>>('Search types');
