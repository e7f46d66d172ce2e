import { render } from 'preact';
import { useEffect, useMemo, useState } from 'preact/hooks';
import { ListingFiltersBar } from './filters/filters-bar';
import { MoreFilters } from './filters/more-filters';
import { ResultList } from './list/result-list';
import './listing-search.css';
import { ListingMap } from './map/listing-map';
import { LocationSearch } from './map/location-search';
import { MapControl, MapProvider } from './map/map-control';
import { PreferencesButton } from './map/preferences-button';
import { Search, SearchProvider, useStore } from './store';
import type { ListingModuleConfig } from './types';

export type * from './types';

/** The page asks with these for the filters, and for what the user likes: `detail` says whether to show them. */
export enum ListingDocumentEvent {
  Filters = 'onToggleFilterEvent',
  Favorites = 'onToggleListEvent',
}

const PHONE = '(max-width: 767.98px)';

function useIsMobile(): boolean {
  const phone = useMemo(() => matchMedia(PHONE), []);
  const [isMobile, setMobile] = useState(phone.matches);
  useEffect(() => {
    const follow = () => setMobile(phone.matches);
    phone.addEventListener('change', follow);
    return () => phone.removeEventListener('change', follow);
  }, [phone]);
  return isMobile;
}

function ListingModuleRoot({ search }: { search: Search }) {
  const isMobile = useIsMobile();
  const control = useMemo(() => new MapControl(), []);
  const { hasFavorites, isListOpen } = useStore(search.context);

  useEffect(() => {
    const reread = () => search.reread();
    const shown = (event: Event) => !!(event as CustomEvent<{ show: boolean }>).detail.show;
    const showFilters = (event: Event) => search.context.update({ isPanelOpen: shown(event) });
    const showFavorites = (event: Event) => search.context.update({ hasFavorites: shown(event) });
    window.addEventListener('popstate', reread);
    document.addEventListener(ListingDocumentEvent.Filters, showFilters);
    document.addEventListener(ListingDocumentEvent.Favorites, showFavorites);
    search.config.favorite?.get({ Limit: 3000 }).then(
      ({ items }) => search.context.update({ favoriteIds: items.flatMap(({ listing }) => listing?.listingId ?? []) }),
      () => undefined,
    );
    return () => {
      window.removeEventListener('popstate', reread);
      document.removeEventListener(ListingDocumentEvent.Filters, showFilters);
      document.removeEventListener(ListingDocumentEvent.Favorites, showFavorites);
    };
  }, [search]);

  useEffect(() => search.config.favorite?.onShow?.(hasFavorites), [search, hasFavorites]);

  return (
    <SearchProvider.Provider value={search}>
      <MapProvider.Provider value={control}>
        <div class="lm-layout">
          {isMobile ? <LocationSearch /> : <ListingFiltersBar />}
          <div class="lm-content">
            <ResultList isMobile={isMobile} />
            <ListingMap />
            {isMobile && !isListOpen && <PreferencesButton />}
            {isMobile && isListOpen && <div class="lm-overlay" onClick={() => search.context.update({ isListOpen: false })} />}
          </div>
          <MoreFilters isMobile={isMobile} />
        </div>
      </MapProvider.Provider>
    </SearchProvider.Provider>
  );
}

/** Draws the search into an element of the page. Gives back how to take it away. */
export function mountListingModule(elementId: string, config: ListingModuleConfig): () => void {
  const host = elementId && document.getElementById(elementId);
  if (!host) throw new Error("Element isn't passed. Check documentation for more info.");
  if (!config?.map?.accessToken) throw new Error('The access token of the map isn’t passed. Check documentation for more info.');
  if (config.themeColor) document.documentElement.style.setProperty('--color-primary', config.themeColor);
  render(<ListingModuleRoot search={new Search(config)} />, host);
  return () => render(null, host);
}
