import { useEffect, useRef, useState } from 'preact/hooks';
import { Icon } from '../icon';
import { useSearch, useStore } from '../store';
import { type Place, findPlaces } from './geocoder';
import { useMap } from './map-control';

const PAUSE = 250;
/** With suggestions of its own, where the types expect those of the browser. */
const combobox: object = { role: 'combobox' };

/** Flies to a place by its name, and says where the map is. */
export function LocationSearch() {
  const search = useSearch();
  const map = useMap();
  const { address, hasFavorites } = useStore(search.context);
  const [text, setText] = useState('');
  const [places, setPlaces] = useState<Place[]>([]);
  const [active, setActive] = useState(0);
  const [isMissing, setMissing] = useState(false);
  const asked = useRef(0);

  useEffect(() => setText(address ? `${address.city}, ${address.country}` : ''), [address]);

  const seek = (typed: string) => {
    setText(typed);
    setMissing(false);
    const turn = ++asked.current;
    if (typed.trim().length < 2) return setPlaces([]);
    setTimeout(async () => {
      if (turn !== asked.current) return;
      const found = await findPlaces(search.config.map, typed.trim()).catch(() => []);
      // The newest question counts.
      if (turn !== asked.current) return;
      setPlaces(found.slice(0, 6));
      setActive(0);
      setMissing(!found.length);
    }, PAUSE);
  };
  const choose = (place: Place | undefined) => {
    if (!place) return;
    asked.current++;
    setText(place.place_name);
    setPlaces([]);
    map.flyTo(place);
  };
  const press = (event: KeyboardEvent) => {
    const steps: Partial<Record<string, number>> = { ArrowDown: 1, ArrowUp: -1 };
    const step = steps[event.key];
    if (step && places.length) {
      event.preventDefault();
      setActive((active + step + places.length) % places.length);
    } else if (event.key === 'Enter') choose(places[active]);
    else if (event.key === 'Escape') setPlaces([]);
  };
  const isOpen = places.length > 0;
  return (
    <div class={`lm-location-search${hasFavorites ? ' is-disabled' : ''}`}>
      <Icon name="ri-search-line" />
      <input
        {...combobox}
        aria-activedescendant={isOpen ? `lm-place-${active}` : undefined}
        aria-autocomplete="list"
        aria-controls="lm-places"
        aria-expanded={isOpen}
        aria-label="Search for a place"
        autocomplete="off"
        disabled={hasFavorites}
        placeholder="Search here..."
        type="search"
        value={text}
        onBlur={() => setTimeout(() => setPlaces([]), 150)}
        onFocus={({ currentTarget }) => currentTarget.select()}
        onInput={({ currentTarget }) => seek(currentTarget.value)}
        onKeyDown={press}
      />
      {isMissing && <p role="status">No such place is known.</p>}
      <ul hidden={!isOpen} id="lm-places" role="listbox">
        {places.map((place, index) => (
          <li
            aria-selected={index === active}
            id={`lm-place-${index}`}
            key={place.id}
            role="option"
            onMouseDown={(event) => {
              event.preventDefault();
              choose(place);
            }}
          >
            {place.place_name}
          </li>
        ))}
      </ul>
    </div>
  );
}
