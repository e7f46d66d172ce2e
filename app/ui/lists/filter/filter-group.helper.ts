import type { SelectOption } from '../../forms/options/select-option';

/** What the chips of a list's filter say. */
export class FilterGroupHelper {
  /** The label of the chosen option, or of the first one. */
  static getOptionText(value: unknown, options: readonly SelectOption[]): string {
    const [key] = [value].flat();
    return options.find((option) => option.key === key)?.value ?? '';
  }

  /** How many values are chosen under these keys. */
  static getCount(values: Readonly<Record<string, unknown>>, keys: readonly string[]): number {
    return keys.flatMap((key) => values[key]).filter((value) => value !== null && value !== undefined).length;
  }
}
