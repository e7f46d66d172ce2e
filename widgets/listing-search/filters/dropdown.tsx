/*
 * Gives a filter its button and a small form below it. Two states are kept apart: what is applied
 * lives in the shared store and feeds the title, while what is chosen lives here until the form is
 * submitted. Submitting or resetting hands the changes to the store and closes the form.
 */
import type { ComponentChildren } from 'preact';
import { useEffect, useRef, useState } from 'preact/hooks';
import { Icon } from '../icon';
import { useSearch, useStore } from '../store';
import type { ListingFilter } from '../types';

interface DropdownProps<Keys extends keyof ListingFilter> {
  /** Its own part of the filters. */
  keys: readonly Keys[];
  title: (applied: Pick<ListingFilter, Keys>) => string;
  /** Edits what is chosen: it counts with "Show results". */
  content: (chosen: Pick<ListingFilter, Keys>, change: (changes: Pick<ListingFilter, Keys>) => void) => ComponentChildren;
}

/**
 * Names every key, with null for what isn't set, so that applying the result also clears old
 * values: pick({}, ['MinPrice']) gives { MinPrice: null }.
 */
export const pick = <Keys extends keyof ListingFilter>(filters: ListingFilter, keys: readonly Keys[]): Pick<ListingFilter, Keys> =>
  Object.fromEntries(keys.map((key) => [key, filters[key] ?? null])) as unknown as Pick<ListingFilter, Keys>;

/**
 * Zero counts as set, since 0 bedrooms is a choice, while an empty list doesn't.
 */
export const isSet = (value: unknown): boolean => (Array.isArray(value) ? value.length > 0 : value !== null && value !== undefined);

/** A filter of the bar. Whoever leaves it has chosen nothing. */
export function ListingFilterDropdown<Keys extends keyof ListingFilter>({ keys, title, content }: DropdownProps<Keys>) {
  const search = useSearch();
  const filters = useStore(search.filters);
  const { hasFavorites } = useStore(search.context);
  const host = useRef<HTMLDivElement>(null);
  const [isOpen, setOpen] = useState(false);
  const applied = pick(filters, keys);
  const [chosen, setChosen] = useState(applied);

  const open = (next: boolean) => {
    // Begins again from what is applied, so edits that were left behind don't come back at the
    // next opening.
    setChosen(applied);
    setOpen(next);
  };
  useEffect(() => {
    if (!isOpen) return;
    // The button lies within the host too. Otherwise pressing it would close the form here, and
    // the click that follows would open it again.
    const leave = ({ target }: Event) => !host.current?.contains(target as Node) && setOpen(false);
    document.addEventListener('mousedown', leave);
    return () => document.removeEventListener('mousedown', leave);
  }, [isOpen]);

  const close = () => {
    setOpen(false);
    // The focused element vanishes with the form, so focus returns to the first button of the
    // host, the one that opens it.
    host.current?.querySelector('button')?.focus();
  };
  const apply = (changes: ListingFilter) => {
    search.apply(changes);
    close();
  };
  const submit = useRef(() => {});
  // Renewed on each render, so a delayed call finds the latest choice. Page is cleared because the
  // old number belonged to the old results.
  submit.current = () => apply({ ...chosen, Page: null });
  const hasValue = keys.some((key) => isSet(applied[key]));
  return (
    <div class="lm-select-custom" ref={host} onKeyDown={({ key }) => key === 'Escape' && isOpen && close()}>
      <button
        aria-expanded={isOpen}
        class={`select-box${hasValue ? ' has-value' : ''}`}
        disabled={hasFavorites}
        type="button"
        onClick={() => open(!isOpen)}
      >
        {title(applied)} <Icon name="ri-arrow-down-s-line" />
      </button>
      {isOpen && (
        <form
          class="lm-modal"
          noValidate
          onSubmit={(event) => {
            event.preventDefault();
            // A number counts once its field is left, and is among the chosen ones after that.
            (document.activeElement as HTMLElement).blur();
            // Leaving the field changes the state, and only the next render puts the new values
            // into submit. Calling it right here would still apply the old ones.
            setTimeout(() => submit.current());
          }}
        >
          {content(chosen, (changes) => setChosen({ ...chosen, ...changes }))}
          <footer>
            <button class="lm-button" type="button" onClick={() => apply(pick({}, keys))}>
              Reset
            </button>
            <button class="lm-button is-primary" type="submit">
              Show results
            </button>
          </footer>
        </form>
      )}
    </div>
  );
}
