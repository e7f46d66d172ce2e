import type { SelectOption } from '../options/select-option';

export type SelectKey = SelectOption['key'];
/** A list in multiple selects. */
export type SelectValue = SelectKey | SelectKey[] | null;

/** The open list, for the buttons in it. */
export interface SelectPopup {
  close(): void;
  /** Chooses as the user would. The list stays open. */
  setTempVal(value: SelectValue): void;
}

export interface SelectLayout {
  /** They stand under the list. */
  buttons?: { text: string; handler: () => void }[];
  /** At the field, also on phones. */
  display?: 'bubble';
}

export interface SelectSettings {
  /** Of every row, in pixels. */
  itemHeight?: number;
  /** `medium` holds from the width of a tablet up, over `xsmall`. */
  responsive?: { xsmall?: SelectLayout; medium?: SelectLayout };
  onOpen?: (event: Event, popup: SelectPopup) => void;
}
