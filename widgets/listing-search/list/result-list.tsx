/*
 * Loads one page of homes, or the liked ones, and draws them as cards under a header with the
 * total, the sorting and a heart. The filters and the context of the shared search make up a
 * question, and an effect asks it anew whenever it changes and keeps the answer in local state.
 * Sorting and paging load nothing themselves: they apply new filters to the search, and that
 * changes the question. The heart does the same by turning `hasFavorites` over in the context. A
 * press on a card goes on to the `onView` of the config.
 */
import { useEffect, useRef, useState } from 'preact/hooks';
import { ListingFavoriteButton } from '../favorite-button';
import { Icon } from '../icon';
import { useSearch, useStore } from '../store';
import { bedsText, pictureOf, priceText, scheduleText, sortOptions } from '../texts';
import type { ListingPage, ListingSummary } from '../types';

/**
 * Homes per request when the filters carry no `Limit` of their own.
 */
const PAGE = 20;

/** What was found, newest first unless the user sorts it. */
export function ResultList({ isMobile }: { isMobile: boolean }) {
  const search = useSearch();
  const filters = useStore(search.filters);
  const { favoriteIds, hasFavorites, isListOpen } = useStore(search.context);
  // Undefined until the first answer. Later requests leave the old page in place, so its cards
  // stay on screen while `state` is "loading", and the six empty cards appear only before there is
  // anything to show.
  const [found, setFound] = useState<ListingPage>();
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
  // Counted up by "Try again". The question is the same after a failure, so without this number
  // among the dependencies the effect would not run again.
  const [turn, setTurn] = useState(0);
  const host = useRef<HTMLElement>(null);
  // What is no longer liked stays until the favorites are opened anew.
  const question = JSON.stringify(hasFavorites ? [filters.Page] : filters);

  // Depends on the question as text, so a new filters object with equal content asks nothing.
  // Among the favorites the text holds just the page: a change of price then causes no request.
  useEffect(() => {
    // Each run has a flag of its own, which the cleanup takes back before the next run and on
    // unmount. A slow answer to an earlier question can therefore not replace a newer one.
    let isCurrent = true;
    setState('loading');
    const { favorite, listing } = search.config;
    search.log(hasFavorites ? 'LIST/FAVORITE: GET list of favorites' : 'LIST: GET list of rentals');
    // Both branches end in the same shape, so the drawing below needs no second case. Favorites
    // come in one go and are given out as page 1 of 1: three liked homes make `totalResults` 3 and
    // no page links.
    const asked = hasFavorites
      ? favorite!.get({ Limit: 3000 }).then(({ items }): ListingPage => {
          // Favorites whose `listing` is missing are dropped here, so the total counts what can be
          // drawn.
          const liked = items.flatMap((item) => item.listing ?? []);
          return { items: liked, page: 1, totalPages: 1, totalResults: liked.length };
        })
      : listing.getList({ ...filters, Limit: filters.Limit ?? PAGE });
    asked.then(
      (page) => {
        if (!isCurrent) return;
        setFound(page);
        setState('shown');
        // The section itself scrolls. Without this, a next page would open at the depth where the
        // last one was left.
        host.current?.scrollTo({ top: 0 });
      },
      () => isCurrent && setState('failed'),
    );
    return () => void (isCurrent = false);
  }, [question, hasFavorites, turn]);

  const total = found?.totalResults ?? 0;
  // Empty before the first answer and after a failure, since a total of 0 would otherwise read as
  // "No results". During a reload it still tells the former total.
  const totalText = state === 'failed' || !found ? '' : total ? `${total} Total` : 'No results';
  // This default is for the select alone. The request carries a `SortType` only if the filters
  // have one.
  const sort = filters.SortType ?? 'DateDescending';
  return (
    <section aria-busy={state === 'loading'} class={`lm-list${isListOpen ? ' is-open' : ''}`} ref={host}>
      <header class="lm-list-sorting">
        {isMobile ? (
          <button
            aria-expanded={isListOpen}
            class="lm-list-toggle"
            type="button"
            onClick={() => search.context.update({ isListOpen: !isListOpen })}
          >
            <strong>{totalText}</strong>
            {!isListOpen && (
              <span>
                List <Icon name="ri-arrow-up-s-line" />
              </span>
            )}
          </button>
        ) : (
          <>
            <h1>{hasFavorites ? 'Favorites' : 'Find a place'}</h1>
            <span>{totalText}</span>
          </>
        )}
        {!hasFavorites && (!isMobile || isListOpen) && (
          <label class="lm-select">
            Sort by
            <select value={sort} onChange={({ currentTarget }) => search.apply({ SortType: currentTarget.value, Page: null })}>
              {sortOptions.map(([key, label]) => (
                <option key={key} value={key}>
                  {label}
                </option>
              ))}
            </select>
            <Icon name="ri-arrow-down-s-line" />
          </label>
        )}
        {!isMobile && search.config.favorite && (
          <button
            aria-label="Favorites"
            aria-pressed={hasFavorites}
            class={`lm-icon-button${hasFavorites ? ' is-active' : ''}`}
            disabled={!favoriteIds.length && !hasFavorites}
            type="button"
            onClick={() => search.context.update({ hasFavorites: !hasFavorites })}
          >
            <Icon name={hasFavorites ? 'ri-heart-3-fill' : 'ri-heart-3-line'} />
          </button>
        )}
      </header>
      {state === 'failed' ? (
        <div class="lm-list-empty" role="status">
          <h2>The homes could not be loaded</h2>
          <button class="lm-button" type="button" onClick={() => setTurn(turn + 1)}>
            Try again
          </button>
        </div>
      ) : !found ? (
        <ul class="lm-cards">
          {Array.from({ length: 6 }, (_, index) => (
            <li class="lm-item-card is-loading" key={index} />
          ))}
        </ul>
      ) : found.items.length ? (
        <>
          <ul class="lm-cards">
            {found.items.map((listing) => (
              <Card key={listing.listingId} listing={listing} />
            ))}
          </ul>
          {found.totalPages > 1 && <Pagination page={found.page} total={found.totalPages} onChange={(Page) => search.apply({ Page })} />}
        </>
      ) : (
        <div class="lm-list-empty" role="status">
          <Icon name={hasFavorites ? 'ri-heart-3-line' : 'ri-home-smile-line'} />
          <h2>{hasFavorites ? 'No favorites' : 'No results'}</h2>
          <p>
            {hasFavorites
              ? 'You have not marked any listing as favorite. Not to worry, you’ll find your perfect home soon.'
              : 'Please modify your search criteria and try searching again.'}
          </p>
        </div>
      )}
    </section>
  );
}

/**
 * The heart stands beside the big button and not in it, as a button must not contain another. A
 * press on it thus doesn't open the listing.
 */
function Card({ listing }: { listing: ListingSummary }) {
  const { config } = useSearch();
  const picture = pictureOf(listing);
  return (
    <li class="lm-item-card">
      <button class="lm-card-link" type="button" onClick={() => config.listing.onView(listing)}>
        <span class="lm-picture">
          {picture ? <img alt="" loading="lazy" src={picture.smallUrl} /> : <Icon name="ri-home-4-line" />}
          {listing.ribbonText && (
            <span class="lm-ribbon" style={{ background: listing.ribbonColor ?? undefined }}>
              {listing.ribbonText}
            </span>
          )}
        </span>
        <span class="lm-card-text">
          <strong class="lm-title">{listing.title}</strong>
          <span class="lm-rent">
            <strong>{priceText(listing)}</strong> <small>{scheduleText(listing)}</small>
          </span>
          <small class="lm-address">
            {listing.address1}, {listing.city}
          </small>
          <span class="lm-rooms">
            <Icon name="ri-hotel-bed-line" /> {bedsText(listing.minBedrooms)} <Icon name="ri-drop-line" /> {listing.minBathrooms ?? '—'}
          </span>
        </span>
      </button>
      <ListingFavoriteButton listing={listing} />
    </li>
  );
}

/**
 * Works from the page numbers of the answer, not from the filters, so it matches the cards that
 * are on screen.
 */
function Pagination({ page, total, onChange }: { page: number; total: number; onChange: (page: number) => void }) {
  // A link is disabled when its target lies outside 1 to `total` or is the current page. On page 1
  // of 3, "First" (1) and "Previous" (0) are off, while "Next" (2) and "Last" (3) work.
  const link = (to: number, label: string, icon: string) => (
    <button
      aria-label={label}
      class="lm-icon-button"
      disabled={to < 1 || to > total || to === page}
      type="button"
      onClick={() => onChange(to)}
    >
      <Icon name={icon} />
    </button>
  );
  return (
    <nav aria-label="Pages" class="lm-pagination">
      {link(1, 'First page', 'ri-skip-left-line')}
      {link(page - 1, 'Previous page', 'ri-arrow-left-s-line')}
      <span>
        {page} of {total}
      </span>
      {link(page + 1, 'Next page', 'ri-arrow-right-s-line')}
      {link(total, 'Last page', 'ri-skip-right-line')}
    </nav>
  );
}
