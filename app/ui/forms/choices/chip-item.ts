import type { SelectKey } from '../select/select-settings';

export enum ChipControlType {
  /** Nothing happens on a click. */
  View = 'view',
  /** A click chooses the chip, or gives it up. */
  Select = 'select',
  Delete = 'delete',
}

export interface ChipItem {
  /** What the form's list holds. */
  key: SelectKey;
  value: string;
  /** The router state to which the chip leads. */
  state?: string;
  params?: object;
}

/** The control around a chip, which is told what is done to it. */
export abstract class ChipHost {
  abstract readonly disabled: boolean;
  abstract onAction(key: SelectKey): void;
}
