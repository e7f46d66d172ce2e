import { ElementRef, Injector, afterNextRender, inject } from '@angular/core';

/**
 * For a component whose rows change, with `tabindex="-1"`: called before they do. The deleted row had the focus, or "Try again": whoever
 * works by keyboard goes on from here, not from the top of the page.
 */
export function focusKeeper(): () => void {
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const injector = inject(Injector);
  const keep = () => {
    if (document.activeElement === document.body) host.focus({ preventScroll: true });
  };
  return () => {
    if (host.contains(document.activeElement)) afterNextRender(keep, { injector });
  };
}
