/*
 * Joins a request for matches with the loading of the type configs, and gives out a page once both
 * have arrived. If either fails, the whole observable fails.
 */
import { Injector, inject } from '@angular/core';
import { pendingUntilEvent } from '@angular/core/rxjs-interop';
import { type Observable, forkJoin, map } from 'rxjs';
import type { GlobalSearchPagination } from './global-search';
import { GlobalSearchApi, type GlobalSearchQuery } from './global-search.api';
import { type FoundItems, GlobalSearchHelper } from './global-search.helper';
import { SEARCH_TYPES } from './search-types';

interface FoundPage {
  data: FoundItems;
  pagination: GlobalSearchPagination;
}

/** Asks for a page of matches, and adds it to those that are shown. */
export function injectSearch(): (query: GlobalSearchQuery, shown?: FoundItems) => Observable<FoundPage> {
  const globalSearchApi = inject(GlobalSearchApi);
  const loadTypes = inject(SEARCH_TYPES);
  const injector = inject(Injector);
  // injectSearch itself needs an injection context, but the function it returns can be called at
  // any time, as everything it needs is already captured, the injector for pendingUntilEvent
  // included.
  return (query, shown) =>
    forkJoin([globalSearchApi.getList(query), loadTypes()]).pipe(
      map(([{ list, pagination }, types]) => ({ data: GlobalSearchHelper.prepareData(list, types, shown), pagination })),
      pendingUntilEvent(injector),
    );
}
