import { bedsText, pictureOf, priceText, scheduleText } from '../texts';
import type { ListingSummary } from '../types';

/** Over a price on the map. Without a listing it loads. */
export function MapPopup({ listing, onView }: { listing?: ListingSummary; onView?: () => void }) {
  if (!listing) return <div aria-busy="true" class="lm-map-popup is-loading" />;
  const picture = pictureOf(listing);
  return (
    <button class="lm-map-popup" type="button" onClick={onView}>
      <span class="lm-picture">
        {picture && <img alt={picture.title} src={picture.smallUrl} />}
        {listing.ribbonText && (
          <span class="lm-ribbon" style={{ background: listing.ribbonColor ?? undefined }}>
            {listing.ribbonText}
          </span>
        )}
      </span>
      <span class="lm-figures">
        {[
          [priceText(listing), scheduleText(listing)],
          [bedsText(listing.minBedrooms), 'Beds'],
          [String(listing.minBathrooms ?? '—'), 'Baths'],
        ].map(([value, label]) => (
          <span key={label}>
            <strong>{value}</strong>
            <small>{label}</small>
          </span>
        ))}
      </span>
    </button>
  );
}

/** Of one house, where their prices would lie on top of each other. */
export function MapHomes({ homes, onView }: { homes: readonly ListingSummary[]; onView: (home: ListingSummary) => void }) {
  return (
    <div class="lm-map-popup lm-map-homes">
      <strong>{homes.length} homes here</strong>
      <ul>
        {homes.map((home) => (
          <li key={home.listingId}>
            <button type="button" onClick={() => onView(home)}>
              <span>{home.title}</span>
              <strong>{priceText(home)}</strong>
              <small>
                {bedsText(home.minBedrooms)} {home.minBedrooms === 0 ? '' : home.minBedrooms === 1 ? 'bed' : 'beds'}
              </small>
              <small>{scheduleText(home)}</small>
            </button>
          </li>
        ))}
      </ul>
    </div>
  );
}
