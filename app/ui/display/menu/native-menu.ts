import type { TemplateRef } from '@angular/core';
import type { MobileBridge } from '@app/shell/mobile/mobile-bridge';

interface ActionSheet {
  /** Resolves to the key of the chosen entry, or to nothing. */
  open(entries: { key: string; value: string }[]): Promise<string | null | undefined>;
}

const getActionSheet = () => (window.mobile as (MobileBridge & { actionSheet?: ActionSheet }) | undefined)?.actionSheet;

export const hasNativeMenu = (): boolean => !!window.isApp && !!getActionSheet();

/** Offers the entries of a menu in the action sheet of the phone. Free content doesn't fit in there: then it answers false. */
export async function chooseNatively(content: TemplateRef<unknown>): Promise<boolean> {
  const view = content.createEmbeddedView(undefined);
  view.detectChanges();
  const entries = view.rootNodes.flatMap((node: ParentNode) => [
    ...node.querySelectorAll<HTMLElement>('[role=menuitem]:not(.disabled, [aria-disabled=true])'),
  ]);
  const key =
    entries.length &&
    (await getActionSheet()?.open(entries.map(({ textContent }, index) => ({ key: `${index}`, value: textContent.trim() }))));
  if (key) entries[Number(key)]?.click();
  view.destroy();
  return entries.length > 0;
}
