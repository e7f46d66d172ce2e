import { useState } from 'preact/hooks';
import { Icon } from '../icon';
import { useSearch, useStore } from '../store';
import { useMap } from './map-control';
import { ListingMapSettings, validate } from './map-settings';

const { preferencesAllowedZoom } = ListingMapSettings;

/** Keeps the search as what the renter looks for. From far away it would say nothing. */
export function PreferencesButton() {
  const search = useSearch();
  const map = useMap();
  const { address, hasFavorites, zoom } = useStore(search.context);
  const [state, setState] = useState<'idle' | 'busy' | 'done' | 'failed'>('idle');
  const { preferences } = search.config;
  if (!preferences || hasFavorites) return null;
  if (zoom <= preferencesAllowedZoom) {
    return (
      <button class="lm-preferences-update-button" type="button" onClick={() => map.zoomTo(preferencesAllowedZoom + 1)}>
        <Icon name="ri-zoom-in-line" /> Zoom in to save preference
      </button>
    );
  }
  const update = async () => {
    setState('busy');
    try {
      await preferences.onUpdate({ ...search.filters.value, Address: address, Bounds: validate(map.bounds()) });
      setState('done');
    } catch {
      setState('failed');
    }
    setTimeout(() => setState('idle'), 4000);
  };
  const texts = { idle: 'Update preferences', busy: 'Update preferences', done: 'Preferences updated', failed: 'Could not be saved' };
  return (
    <div aria-live="polite" class="lm-preferences">
      <button aria-busy={state === 'busy'} class="lm-preferences-update-button" disabled={state === 'busy'} type="button" onClick={update}>
        <Icon name={state === 'done' ? 'ri-check-line' : 'ri-save-line'} /> {texts[state]}
      </button>
    </div>
  );
}
