/*
 * Gives the value of the first option with exactly this key, or undefined.
 */
import type { LabelOption } from './trans-mapper';

export const findOptionLabel = <Key extends PropertyKey>(
  options: readonly LabelOption<Key>[],
  key: Key | null | undefined,
): string | undefined => options.find((option) => option.key === key)?.value;
