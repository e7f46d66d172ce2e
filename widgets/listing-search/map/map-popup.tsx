import { bedsText, pictureOf, priceText } from '../texts';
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
          [priceText(listing), 'Monthly'],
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
