import { AllParamOption } from './all-param.options';
import type { SelectOption } from './select-option';

/** As the server sends records: ids of plain records are numbers, those of documents texts. */
export interface NamedRecord {
  id: number | string;
  name: string;
}

export class SelectOptionsHelper {
  /** Sorts in place by label, the pinned keys at one end. */
  static sort<Option extends SelectOption>(
    options: Option[],
    pinned: SelectOption['key'] | SelectOption['key'][] = [],
    position: 'top' | 'bottom' = 'bottom',
  ): Option[] {
    const pins = [pinned].flat();
    const rank = ({ key }: Option) => (pins.includes(key) ? (position === 'bottom' ? 1 : -1) : 0);
    return options.sort(
      (one, other) => rank(one) - rank(other) || one.value.localeCompare(other.value, undefined, { sensitivity: 'base' }),
    );
  }

  static withAllOption<Option extends SelectOption>(
    options: readonly Option[],
    label = $localize`All`,
  ): (Option | SelectOption<AllParamOption>)[] {
    return [{ key: AllParamOption.All, value: label }, ...options];
  }

  static transform(records: readonly NamedRecord[]): SelectOption<number>[] {
    return records.map(({ id, name }) => ({ key: Number(id), value: name }));
  }
}
