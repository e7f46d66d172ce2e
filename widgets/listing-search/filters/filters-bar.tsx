/*
 * Lays out the location search, three dropdowns and the button for the side panel. The dropdowns
 * each own a set of filter keys and translate between those and the ranges or lists that the
 * inputs work with. Titles are made from the applied filters, so they don't move while somebody is
 * still choosing. The panel itself is drawn elsewhere: the button only flips isPanelOpen in the
 * shared context.
 */
import { Icon } from '../icon';
import { LocationSearch } from '../map/location-search';
import { PreferencesButton } from '../map/preferences-button';
import { useSearch, useStore } from '../store';
import { ListingFilterDropdown, isSet } from './dropdown';
import { BedsAndBaths, PriceRange, RentalTypes } from './fields';
import { moreKeys } from './more-filters';

/**
 * Without a count the text stands alone: "Rental type" for 0, "Rental type (2)" for 2.
 */
const counted = (text: string, count: number): string => (count ? `${text} (${count})` : text);

/** Above map and list, where there is room for it. */
export function ListingFiltersBar() {
  const search = useSearch();
  const filters = useStore(search.filters);
  const { hasFavorites, isPanelOpen } = useStore(search.context);
  const symbol = search.config.filters?.price?.symbol ?? '';
  // A missing end reads as Any: with the symbol $, a minimum of 500 and no maximum, the title is
  // "$500 - Any".
  const priceText = (price: number | null | undefined) => (price ? `${symbol}${price}` : 'Any');
  // Counts keys, not pairs: a year range with both ends adds two. The title for beds and baths
  // differs, as both ends of a range count once there.
  const more = moreKeys.filter((key) => isSet(filters[key])).length;
  return (
    <div class="lm-filters">
      <LocationSearch />
      <ListingFilterDropdown
        content={({ MinPrice = null, MaxPrice = null }, change) => (
          <PriceRange
            symbol={symbol}
            value={{ min: MinPrice, max: MaxPrice }}
            onChange={({ min, max }) => change({ MinPrice: min, MaxPrice: max })}
          />
        )}
        keys={['MinPrice', 'MaxPrice']}
        title={({ MinPrice, MaxPrice }) => (MinPrice || MaxPrice ? `${priceText(MinPrice)} - ${priceText(MaxPrice)}` : 'Price')}
      />
      <ListingFilterDropdown
        content={({ PropertyTypes }, change) => (
          <RentalTypes value={PropertyTypes ?? []} onChange={(types) => change({ PropertyTypes: types })} />
        )}
        keys={['PropertyTypes']}
        title={({ PropertyTypes }) => counted('Rental type', PropertyTypes?.length ?? 0)}
      />
      <ListingFilterDropdown
        content={(chosen, change) => <BedsAndBaths change={change} chosen={chosen} />}
        keys={['MinBedrooms', 'MaxBedrooms', 'MinBathrooms', 'MaxBathrooms']}
        title={(applied) =>
          counted(
            'Beds & Baths',
            Number(isSet(applied.MinBedrooms) || isSet(applied.MaxBedrooms)) +
              Number(isSet(applied.MinBathrooms) || isSet(applied.MaxBathrooms)),
          )
        }
      />
      <button
        aria-expanded={isPanelOpen}
        class={`select-box${more ? ' has-value' : ''}`}
        disabled={hasFavorites}
        id="filterMoreButton"
        type="button"
        onClick={() => search.context.update({ isPanelOpen: !isPanelOpen })}
      >
        {counted('More filters', more)} <Icon name="ri-arrow-down-s-line" />
      </button>
      <PreferencesButton />
    </div>
  );
}
