import { effect, untracked } from '@angular/core';
import type { SelectKey, SelectPopup } from '../../forms/select/select-settings';
import type { PickerBase } from './picker-base';

/** A picker to whose list a button can be added. */
export type CreatablePicker = Pick<PickerBase, 'settings' | 'choose' | 'control'> & { refresh(): Promise<void> };

interface CreationOffer {
  text: () => string;
  isOffered: () => boolean;
  /** Nothing when it was given up. */
  create: () => Promise<SelectKey | undefined>;
}

/**
 * A button under the list of a picker, which makes what is missing there and chooses it. For the constructor of a directive on the
 * picker's element.
 */
export function offerCreation(picker: CreatablePicker, { text, isOffered, create }: CreationOffer): void {
  let popup: SelectPopup | undefined;
  const handler = async () => {
    popup?.close();
    const key = await create();
    if (key === undefined) return;
    await picker.refresh();
    picker.choose(key);
  };
  effect(() => {
    const buttons = isOffered() ? [{ text: text(), handler: () => void handler() }] : [];
    const responsive = { xsmall: { buttons }, medium: { buttons, display: 'bubble' } } as const;
    untracked(() => picker.settings.update((settings) => ({ ...settings, responsive, onOpen: (_event, opened) => (popup = opened) })));
  });
}
