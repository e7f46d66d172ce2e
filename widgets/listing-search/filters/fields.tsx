/*
 * Draws the inputs that the filters are made of: step buttons, checkboxes, pairs of number fields
 * and price presets. The value comes from the parent and each change goes back through a callback,
 * so no choice is kept here. Only NumberField has a state, the text being typed. In a range, null
 * means no bound on that side.
 */
import { useEffect, useState } from 'preact/hooks';
import { propertyTypes } from '../texts';
import type { ListingFilter } from '../types';
import { type Range, choose, isChosen } from './range-option';

interface RangeOptionProps {
  heading: string;
  /** The last one means "and more". */
  steps: readonly (readonly [step: number, label: string])[];
  value: Range;
  onChange: (value: Range) => void;
}

export function ListingRangeOption({ heading, steps, value, onChange }: RangeOptionProps) {
  // There must be at least one step, or this throws. For beds and baths it is 5.
  const last = steps.at(-1)![0];
  const isAny = value.min === null && value.max === null;
  return (
    <fieldset class="lm-range-option">
      <legend>{heading}</legend>
      <button aria-pressed={isAny} type="button" onClick={() => onChange({ min: null, max: null })}>
        Any
      </button>
      {steps.map(([step, label]) => (
        <button aria-pressed={isChosen(value, step)} key={step} type="button" onClick={() => onChange(choose(value, step, last))}>
          {label}
        </button>
      ))}
    </fieldset>
  );
}

/**
 * The number goes into the filter and the label onto the button. Studio is 0, so code that handles
 * these values must compare with null and not test for truth.
 */
export const bedSteps = [
  [0, 'Studio'],
  [1, '1'],
  [2, '2'],
  [3, '3'],
  [4, '4'],
  [5, '5+'],
] as const;
export const bathSteps = [
  [1, '1'],
  [2, '2'],
  [3, '3'],
  [4, '4'],
  [5, '5+'],
] as const;

export function BedsAndBaths({ chosen, change }: { chosen: ListingFilter; change: (changes: ListingFilter) => void }) {
  // A filter that was never set is undefined. It becomes null here, because the Any button
  // compares strictly with null.
  const { MinBedrooms = null, MaxBedrooms = null, MinBathrooms = null, MaxBathrooms = null } = chosen;
  return (
    <>
      <ListingRangeOption
        heading="Beds"
        steps={bedSteps}
        value={{ min: MinBedrooms, max: MaxBedrooms }}
        onChange={({ min, max }) => change({ MinBedrooms: min, MaxBedrooms: max })}
      />
      <ListingRangeOption
        heading="Baths"
        steps={bathSteps}
        value={{ min: MinBathrooms, max: MaxBathrooms }}
        onChange={({ min, max }) => change({ MinBathrooms: min, MaxBathrooms: max })}
      />
    </>
  );
}

export function RentalTypes({ value, onChange }: { value: readonly string[]; onChange: (value: string[]) => void }) {
  // Builds a new array and leaves the given one alone: a key that is there is taken out, another
  // goes to the end.
  const toggle = (key: string) => onChange(value.includes(key) ? value.filter((each) => each !== key) : [...value, key]);
  return (
    <fieldset class="lm-checkbox-multi">
      <legend>Rental type</legend>
      {propertyTypes.map(([key, label]) => (
        <label class="lm-checkbox" key={key}>
          <input checked={value.includes(key)} type="checkbox" onChange={() => toggle(key)} /> {label}
        </label>
      ))}
    </fieldset>
  );
}

interface NumberRangeProps {
  heading: string;
  labels: readonly [least: string, most: string];
  /**
   * Both ends are allowed values.
   */
  limits: readonly [least: number, most: number];
  step?: number;
  value: Range;
  onChange: (value: Range) => void;
}

/** Both bounds of an amount: wrong ones are put right as soon as the field is left. */
export function NumberRange({ heading, labels, limits: [least, most], step = 1, value, onChange }: NumberRangeProps) {
  const enter = (name: keyof Range) => (text: string) => {
    const typed = Number(text);
    const { min, max } = value;
    // An empty field gives 0 and unreadable text gives NaN, so both remove the bound. So does a
    // typed 0.
    if (!typed) return onChange({ ...value, [name]: null });
    // With limits of 1800 and 2100, a typed 20 becomes 1800 and 3000 becomes 2100.
    const clamped = Math.min(Math.max(typed, least), most);
    // A bound can't cross the other one: with a maximum of 1500, a minimum of 2000 becomes 1500.
    // Where the other is missing, the limit takes its place.
    const other = name === 'min' ? Math.min(clamped, max ?? most) : Math.max(clamped, min ?? least);
    onChange({ ...value, [name]: other });
  };
  return (
    <fieldset class="lm-form-range">
      <legend>{heading}</legend>
      <NumberField label={labels[0]} step={step} value={value.min} onEnter={enter('min')} />
      <NumberField label={labels[1]} step={step} value={value.max} onEnter={enter('max')} />
    </fieldset>
  );
}

function NumberField({
  label,
  step,
  value,
  onEnter,
}: {
  label: string;
  step: number;
  value: number | null;
  onEnter: (text: string) => void;
}) {
  // The text is separate from the value so that a half-typed number isn't corrected: on the way to
  // 1950, a 1 would turn into 1800 at once.
  const [text, setText] = useState(String(value ?? ''));
  // Follows changes from elsewhere, such as a preset, a reset or a corrected number.
  useEffect(() => setText(String(value ?? '')), [value]);
  return (
    <label>
      {label}
      <input
        class="lm-form"
        inputMode="numeric"
        step={step}
        type="number"
        value={text}
        onBlur={() => {
          onEnter(text);
          // Needed when the correction equals the old value: with 1800 in place, a typed 20
          // becomes 1800 again, value doesn't change and the effect stays silent. Without this
          // line the 20 would remain. If the value does change, the effect writes the new one
          // afterwards.
          setText(String(value ?? ''));
        }}
        onInput={({ currentTarget }) => setText(currentTarget.value)}
      />
    </label>
  );
}

const presets = [500, 600, 700, 800, 1000, 1500, 2000, 3000, 4000, 5000];

export function PriceRange({ value, symbol, onChange }: { value: Range; symbol: string; onChange: (value: Range) => void }) {
  // Builds one column of presets for either bound. Prices that would cross the other bound are
  // disabled: with a maximum of 1000, the minimum can't be 1500, but 1000 itself is allowed.
  const column = (name: keyof Range, isOff: (price: number) => boolean) => (
    <div aria-label={name === 'min' ? 'At least' : 'At most'} role="group">
      <button aria-pressed={value[name] === null} type="button" onClick={() => onChange({ ...value, [name]: null })}>
        Any price
      </button>
      {presets.map((price) => (
        <button
          aria-pressed={value[name] === price}
          disabled={isOff(price)}
          key={price}
          type="button"
          onClick={() => onChange({ ...value, [name]: price })}
        >
          {symbol} {price}
        </button>
      ))}
    </div>
  );
  // Fields and presets edit the same range, so pressing 800 also fills the number field.
  return (
    <>
      <NumberRange heading="Price" labels={['Min price', 'Max price']} limits={[1, 1e8]} step={100} value={value} onChange={onChange} />
      <div class="lm-price-range">
        {column('min', (price) => value.max !== null && price > value.max)}
        {column('max', (price) => value.min !== null && price < value.min)}
      </div>
    </>
  );
}
