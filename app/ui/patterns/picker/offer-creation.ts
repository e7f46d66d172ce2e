import { effect, untracked } from '@angular/core';
import type { SelectKey, SelectPopup } from '../../forms/select/select-settings';
import type { ControlSelect } from '../../forms/select/select-tokens';

interface CreationOffer {
  text: () => string;
  isOffered: () => boolean;
  /** Nothing when it was given up. */
  create: () => Promise<SelectKey | undefined>;
}

/**
 * A button under the list of a picker, which creates what is missing there and chooses it. For the constructor of a directive on the
 * picker's element:
 *
 *     offerCreation(inject(CONTROL_SELECT, { self: true }), {
 *       text: () => $localize`Create note`,
 *       isOffered: permissionSignal({ section: PermissionSection.Notes, action: PermissionAction.Create }),
 *       create: async () => (await noteActionService.openCreate())?.id,
 *     });
 */
export function offerCreation(picker: ControlSelect, { text, isOffered, create }: CreationOffer): void {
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
