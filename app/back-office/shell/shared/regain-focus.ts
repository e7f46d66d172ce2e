import { ElementRef, Injector, type Signal, afterNextRender, effect, inject } from '@angular/core';

/**
 * For a page whose buttons go with what they have decided: whoever works by keyboard goes on from the page, not from the top of the
 * window. Called with its record, which is read again then.
 */
export function regainFocus(record: Signal<unknown>): void {
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const injector = inject(Injector);
  host.tabIndex = -1;
  const take = () => {
    if (document.activeElement === document.body) host.focus({ preventScroll: true });
  };
  effect(() => {
    if (record()) afterNextRender(take, { injector });
  });
}
