import type { NgZone } from '@angular/core';
import type { UIRouter } from '@uirouter/core';

/** After so many milliseconds nobody waits for a page to grow any more. */
const PATIENCE = 5000;

/** New pages begin at their top. "Back" returns to where a page was left, as soon as it is as long as it was. */
export function rememberScroll({ transitionService, urlService }: UIRouter, zone: NgZone): void {
  const positions = new Map<string, number>();
  let url = '';
  let isReturn = false;
  // The browser would move the old page, which is still there.
  history.scrollRestoration = 'manual';
  zone.runOutsideAngular(() => window.addEventListener('popstate', () => (isReturn = true)));

  transitionService.onStart({}, () => void positions.set(url, window.scrollY));
  transitionService.onSuccess({}, (transition) => {
    url = urlService.url();
    if (!transition.dynamic()) zone.runOutsideAngular(() => scrollWhenLongEnough((isReturn && positions.get(url)) || 0));
    isReturn = false;
  });
}

let stop = (): void => undefined;

function scrollWhenLongEnough(top: number): void {
  stop();
  if (window.scrollY !== top) window.scrollTo({ top, behavior: 'instant' });
  if (Math.abs(window.scrollY - top) < 1) return;

  const growth = new ResizeObserver(() => {
    window.scrollTo({ top, behavior: 'instant' });
    if (Math.abs(window.scrollY - top) < 1) stop();
  });
  const timer = setTimeout(() => stop(), PATIENCE);
  const own = ['wheel', 'touchstart', 'keydown', 'pointerdown'];
  stop = () => {
    growth.disconnect();
    clearTimeout(timer);
    for (const event of own) window.removeEventListener(event, stop);
    stop = () => undefined;
  };
  // Whoever scrolls by hand has the last word.
  for (const event of own) window.addEventListener(event, stop, { passive: true });
  growth.observe(document.body);
}
