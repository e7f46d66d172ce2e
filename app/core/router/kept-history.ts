import type { UIRouter } from '@uirouter/core';

interface Navigation extends EventTarget {
  readonly currentEntry: NavigationHistoryEntry | null;
  entries(): NavigationHistoryEntry[];
}

/** The entries of the browser's history: older browsers don't tell them. */
export const browserNavigation = (): Navigation | undefined => (window as { navigation?: Navigation }).navigation;

/**
 * When a navigation is refused, the router writes the address of the page that stays over the entry that was reached: "Back" would
 * then lead nowhere, or one page too far. This returns to the entry of the page instead.
 */
export function keepHistory({ urlRouter, urlService }: UIRouter): void {
  // The router writes the address of a page once that is shown.
  const entry = followEntries(() => {
    if (urlService.url() === address) shown = entry();
  });
  let [shown, address] = [entry(), urlService.url()];
  let isReturning = false;

  const update = urlRouter.update.bind(urlRouter);
  urlRouter.update = (isRead) => {
    if (isRead) [shown, address] = [entry(), urlService.url()];
    const steps = urlService.url() === address ? 0 : shown - entry();
    if (!steps) update(isRead);
    else if (!isReturning) {
      // "Back" pressed twice makes two navigations, which are refused at once.
      isReturning = true;
      addEventListener('popstate', () => (isReturning = false), { once: true });
      history.go(steps);
    }
  };
}

/** Gives the index of the browser's present entry, and hears of each new one. */
function followEntries(pushed: () => void): () => number {
  const navigation = browserNavigation();
  if (!navigation?.currentEntry) return countEntries(pushed);
  navigation.addEventListener('currententrychange', (event) => {
    if ((event as Event & { navigationType: NavigationType | null }).navigationType === 'push') pushed();
  });
  return () => navigation.currentEntry!.index;
}

/** For browsers that don't tell their entries: each bears its index. */
function countEntries(pushed: () => void): () => number {
  const { pushState, replaceState } = History.prototype;
  const entry = (): number => history.state?.entry ?? 0;
  history.pushState = (state, title, url) => {
    pushState.call(history, { ...state, entry: entry() + 1 }, title, url);
    pushed();
  };
  history.replaceState = (state, title, url) => replaceState.call(history, { ...state, entry: entry() }, title, url);
  return entry;
}
