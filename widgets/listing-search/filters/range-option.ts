export interface Range {
  min: number | null;
  max: number | null;
}

/** Whether a step lies in the run. An empty end means "and more". */
export const isChosen = ({ min, max }: Range, step: number): boolean =>
  step === min || step === max || (min !== null && step > min && (max === null || step < max));

/** One unbroken run of steps; up to the last one it has no end. */
export function choose({ min, max }: Range, step: number, last: number): Range {
  const capped = (value: number | null) => (value === last ? null : value);
  if (step === min || step === max) return { min, max };
  if (min === null && max === null) return { min: step, max: capped(step) };
  if (min === null) return { min: Math.min(step, max!), max: capped(Math.max(step, max!)) };
  if (min === last || step < min) return { min: step, max: capped(max ?? min) };
  return { min, max: capped(step) };
}
