/*
 * Shows a heart that switches at once, before the add or remove call has answered. If the call
 * fails, the list from before the press is put back. Without a favorite setting there is no
 * button.
 */
import { Icon } from './icon';
import { useSearch, useStore } from './store';
import type { ListingSummary } from './types';

/** On a card: a press doesn’t open what lies below. */
export function ListingFavoriteButton({ listing }: { listing: ListingSummary }) {
  const search = useSearch();
  const { favoriteIds } = useStore(search.context);
  const { favorite } = search.config;
  // Stands after the hooks, which must run in the same order on each render.
  if (!favorite) return null;
  const isOn = favoriteIds.includes(listing.listingId);
  const toggle = async (event: Event) => {
    event.preventDefault();
    event.stopPropagation();
    // Taking the id out first means that adding can't list it twice.
    const others = favoriteIds.filter((id) => id !== listing.listingId);
    search.context.update({ favoriteIds: isOn ? others : [...others, listing.listingId] });
    try {
      await (isOn ? favorite.remove(listing.listingId) : favorite.add(listing.listingId));
    } catch {
      search.context.update({ favoriteIds });
    }
  };
  return (
    <button
      aria-label={isOn ? 'Delete from favorites' : 'Add to favorites'}
      aria-pressed={isOn}
      class={`lm-favorite${isOn ? ' is-active' : ''}`}
      type="button"
      onClick={toggle}
    >
      <Icon name={isOn ? 'ri-heart-3-fill' : 'ri-heart-3-line'} />
    </button>
  );
}
