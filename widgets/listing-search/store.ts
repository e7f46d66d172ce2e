import { createContext } from 'preact';
import { useContext, useEffect, useState } from 'preact/hooks';
import { ListingQueryParams } from './query-params';
import type { ListingAddress, ListingFilter, ListingModuleConfig } from './types';

/** A value that several views show. */
export class Store<Value extends object> {
  private readonly listeners = new Set<() => void>();

  constructor(public value: Value) {}

  update(changes: Partial<Value>): void {
    this.value = { ...this.value, ...changes };
    for (const listener of this.listeners) listener();
  }

  /** Gives back how to stop. */
  follow(listener: () => void): () => void {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  }
}

export function useStore<Value extends object>(store: Store<Value>): Value {
  const [value, setValue] = useState(store.value);
  useEffect(() => {
    const show = () => setValue(store.value);
    show();
    return store.follow(show);
  }, [store]);
  return value;
}

interface SearchContext {
  /** Map and list show what the user likes, and nothing else. */
  hasFavorites: boolean;
  favoriteIds: readonly number[];
  zoom: number;
  /** Of the middle of the map. */
  address: ListingAddress | null;
  /** More homes are there than the map can show. */
  isCut: boolean;
  isPanelOpen: boolean;
  /** On phones the list lies over the map. */
  isListOpen: boolean;
}

/** All that the views of one search share. */
export class Search {
  readonly filters: Store<ListingFilter>;
  readonly context: Store<SearchContext>;

  constructor(readonly config: ListingModuleConfig) {
    this.filters = new Store(this.read());
    this.context = new Store<SearchContext>({
      hasFavorites: !!config.favorite?.isShown,
      favoriteIds: [],
      zoom: 0,
      address: null,
      isCut: false,
      isPanelOpen: false,
      isListOpen: false,
    });
  }

  /** What was chosen, in the address and for all views. The address says all of it: what isn't there is gone after a reload. */
  apply(changes: ListingFilter, isStep = true): void {
    this.filters.update(changes);
    ListingQueryParams.updateQueryParams(this.filters.value, isStep);
  }

  /** The user has gone back. */
  reread(): void {
    const gone = Object.fromEntries(Object.keys(this.filters.value).map((key) => [key, null]));
    this.filters.update({ ...gone, ...this.read() });
  }

  log(what: string): void {
    // eslint-disable-next-line no-console -- whoever embeds the search has asked for it
    if (this.config.logger) console.log(`%c${what}`, 'color: #338033');
  }

  private read(): ListingFilter {
    const chosen = ListingQueryParams.getQueryParams();
    return Object.keys(chosen).length ? chosen : { ...this.config.filters?.default };
  }
}

export const SearchProvider = createContext<Search>(null!);
export const useSearch = (): Search => useContext(SearchProvider);
