/*
 * Shows the remaining filters in a modal dialog, and on phones those of the bar as well. Whether
 * it is open is kept in the shared context, so the bar's button and the panel agree. The panel
 * edits a copy of the applied filters, which reaches the store with "Show results" and is dropped
 * when the panel is closed.
 */
import { createPortal } from 'preact/compat';
import { useEffect, useRef, useState } from 'preact/hooks';
import { Icon } from '../icon';
import { useSearch, useStore } from '../store';
import type { ListingFilter } from '../types';
import { pick } from './dropdown';
import { BedsAndBaths, NumberRange, RentalTypes } from './fields';

/**
 * A ticked box is stored as true and an unticked one as null. False would not do, since isSet
 * counts it as chosen and the number on the bar's button would be too high.
 */
const pets = [
  ['AreCatsAllowed', 'Cats'],
  ['AreSmallDogsAllowed', 'Small dogs'],
  ['AreLargeDogsAllowed', 'Large dogs'],
] as const;

/** What the bar has no room for. */
export const moreKeys = [
  ...pets.map(([key]) => key),
  ...(['MinYearBuilt', 'MaxYearBuilt', 'MinSquareFeet', 'MaxSquareFeet'] as const),
] satisfies (keyof ListingFilter)[];

/**
 * The phone panel reads its starting values by these keys and clears them on Reset. A filter with
 * a field there but no key here would open empty and survive a reset.
 */
const allKeys = [
  ...moreKeys,
  ...(['PropertyTypes', 'MinPrice', 'MaxPrice', 'MinBedrooms', 'MaxBedrooms', 'MinBathrooms', 'MaxBathrooms'] as const),
] satisfies (keyof ListingFilter)[];

/** At the side of the page. Phones have all filters there. */
export function MoreFilters({ isMobile }: { isMobile: boolean }) {
  const search = useSearch();
  const { isPanelOpen } = useStore(search.context);
  // The panel exists only while it is open, so each opening starts afresh from the applied
  // filters.
  return isPanelOpen ? createPortal(<Panel isMobile={isMobile} />, document.body) : null;
}

function Panel({ isMobile }: { isMobile: boolean }) {
  const search = useSearch();
  // On wide screens Reset must leave alone what was chosen in the bar, such as the price, so only
  // the panel's own keys take part.
  const keys = isMobile ? allKeys : moreKeys;
  const dialog = useRef<HTMLDialogElement>(null);
  // Read once when the panel is mounted. Later changes to the store don't overwrite what is being
  // edited.
  const [chosen, setChosen] = useState<ListingFilter>(() => pick(search.filters.value, keys));
  const change = (changes: ListingFilter) => setChosen({ ...chosen, ...changes });
  // Also called by the dialog's close event. Escape closes a dialog without asking this code, and
  // isPanelOpen would otherwise stay true.
  const close = () => search.context.update({ isPanelOpen: false });
  const apply = (changes: ListingFilter) => {
    // Keys that are null go along and clear their filters. The page is cleared as well, since it
    // belonged to the earlier results.
    search.apply({ ...changes, Page: null });
    close();
  };
  // Opening by method is what makes the dialog modal, with a backdrop and closing by Escape. The
  // open attribute alone gives neither.
  useEffect(() => dialog.current?.showModal(), []);
  // Joins two filter keys into the range that NumberRange expects.
  const range = (min: keyof ListingFilter, max: keyof ListingFilter) => ({
    value: { min: (chosen[min] ?? null) as number | null, max: (chosen[max] ?? null) as number | null },
    // Both ends are written in one change. Two calls in a row would start from the same chosen,
    // and the second would undo the first.
    onChange: (value: { min: number | null; max: number | null }) => change({ [min]: value.min, [max]: value.max }),
  });
  // The inner div holds the content, so a click whose target is the dialog itself has hit the
  // backdrop or the bare edge, and closes the panel.
  return (
    <dialog
      aria-label="Filters"
      class="lm-panel"
      ref={dialog}
      onClick={({ target }) => target === dialog.current && close()}
      onClose={close}
    >
      <div>
        <header>
          <h2>Filters</h2>
          <button aria-label="Close" class="lm-icon-button" type="button" onClick={close}>
            <Icon name="ri-close-line" />
          </button>
        </header>
        <section>
          {isMobile && (
            <>
              <NumberRange
                heading="Price"
                labels={['Min price', 'Max price']}
                limits={[1, 1e8]}
                step={100}
                {...range('MinPrice', 'MaxPrice')}
              />
              <RentalTypes value={chosen.PropertyTypes ?? []} onChange={(PropertyTypes) => change({ PropertyTypes })} />
              <BedsAndBaths change={change} chosen={chosen} />
            </>
          )}
          <fieldset class="lm-checkbox-multi">
            <legend>Pets</legend>
            {pets.map(([key, label]) => (
              <label class="lm-checkbox" key={key}>
                <input checked={!!chosen[key]} type="checkbox" onChange={() => change({ [key]: chosen[key] ? null : true })} /> {label}
              </label>
            ))}
          </fieldset>
          <NumberRange
            heading="Year built"
            labels={['Year from', 'Year to']}
            limits={[1800, 2100]}
            {...range('MinYearBuilt', 'MaxYearBuilt')}
          />
          <NumberRange
            heading="Square feet"
            labels={['Min size', 'Max size']}
            limits={[1, 1e6]}
            {...range('MinSquareFeet', 'MaxSquareFeet')}
          />
        </section>
        <footer>
          <button class="lm-button" type="button" onClick={() => apply(pick({}, keys))}>
            Reset
          </button>
          <button class="lm-button is-primary" type="button" onClick={() => apply(chosen)}>
            Show results
          </button>
        </footer>
      </div>
    </dialog>
  );
}
