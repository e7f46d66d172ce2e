import type { TemplateRef } from '@angular/core';
import { ENTRY } from './menu-content.component';

export const hasNativeMenu = (): boolean => !!window.isApp && !!window.mobile?.actionSheet;

/** Offers the entries of a menu in the action sheet of the phone. Free content doesn't fit in there: then it answers false. */
export async function chooseNatively(content: TemplateRef<unknown>): Promise<boolean> {
  const view = content.createEmbeddedView(undefined);
  view.detectChanges();
  const entries = view.rootNodes.flatMap((node: ParentNode) => [
    ...node.querySelectorAll<HTMLElement>(`${ENTRY}:not(.disabled, [aria-disabled=true])`),
  ]);
  const key =
    entries.length &&
    (await window.mobile?.actionSheet?.open(entries.map(({ textContent }, index) => ({ key: `${index}`, value: textContent.trim() }))));
  if (key) entries[Number(key)]?.click();
  view.destroy();
  return entries.length > 0;
}
