import { DestroyRef, type Injector, NgZone } from '@angular/core';
import type { UIRouter } from '@uirouter/core';
import { BreadcrumbService } from './breadcrumb.service';
import { whenDrawn } from './drawn-page';

/** After so many milliseconds nobody waits for a page to grow any more. */
const PATIENCE = 5000;

/**
 * New pages begin at their top and take the focus, so that the next Tab leads into them; their title is read as soon as it is known.
 * "Back" returns to where a page was left, and to the link that led away.
 */
export function keepPlace({ transitionService, urlService }: UIRouter, injector: Injector): void {
  const breadcrumbs = injector.get(BreadcrumbService);
  const zone = injector.get(NgZone);
  const places = new Map<string, { top: number; link?: string | null }>();
  let url = '';
  let isReturn = false;
  let newest: unknown;
  injector.get(DestroyRef).onDestroy(() => (newest = undefined));
  // The browser would move the old page, which is still there.
  history.scrollRestoration = 'manual';
  zone.runOutsideAngular(() => window.addEventListener('popstate', () => (isReturn = true)));

  transitionService.onStart({}, () => void places.set(url, { top: window.scrollY, link: document.activeElement?.getAttribute('href') }));
  transitionService.onSuccess({}, (transition) => {
    url = urlService.url();
    const { top = 0, link } = (isReturn && places.get(url)) || {};
    isReturn = false;
    if (transition.dynamic()) return;
    zone.runOutsideAngular(() => scrollWhenLongEnough(top));
    // The browser itself begins the first page.
    if (!transition.from().name || !takeFocus()) return;
    newest = transition;
    zone.runOutsideAngular(async () => {
      await whenDrawn();
      if (newest !== transition) return;
      focusLink(link);
      const title = breadcrumbs.crumbs.at(-1)?.label;
      if (!title) return;
      // The first page needs none of it.
      const { LiveAnnouncer } = await import('@angular/cdk/a11y');
      if (newest === transition) void injector.get(LiveAnnouncer).announce(title);
    });
  });
}

/** Who chose a tab, which is still there, or has a dialog open, stays there. */
function takeFocus(): boolean {
  const page = document.querySelector('main');
  const { activeElement } = document;
  if (activeElement !== page && activeElement?.closest('main, [role=dialog]')) return false;
  page?.focus({ preventScroll: true });
  return true;
}

/** Unless the user has gone on meanwhile. The frame around all pages comes with the first of them, and has yet to get the focus. */
function focusLink(link?: string | null): void {
  const page = document.querySelector('main');
  if (!page || (document.activeElement !== page && document.activeElement !== document.body)) return;
  const left = [...page.querySelectorAll('a')].find((each) => link && each.getAttribute('href') === link);
  (left ?? page).focus({ preventScroll: true });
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
