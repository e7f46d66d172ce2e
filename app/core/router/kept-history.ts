import type { UIRouter } from '@uirouter/core';

interface Navigation extends EventTarget {
  readonly currentEntry: NavigationHistoryEntry | null;
  entries(): NavigationHistoryEntry[];
}

/** The entries of the browser's history: older browsers don't tell them. */
export const browserNavigation = (): Navigation | undefined => (window as { navigation?: Navigation }).navigation;

/**
 * When a navigation is refused, the router writes the address of the page that stays over the entry that was reached: "Back" would
 * then lead nowhere, or one page too far. Where the browser tells its entries, it returns to that of the page instead.
 */
export function keepHistory({ urlRouter, urlService }: UIRouter): void {
  const navigation = browserNavigation();
  if (!navigation?.currentEntry) return;
  const entry = () => navigation.currentEntry!.index;
  let [shown, address] = [entry(), urlService.url()];

  // The router writes the address of a page once that is shown.
  navigation.addEventListener('currententrychange', (event) => {
    const isPushed = (event as Event & { navigationType: NavigationType | null }).navigationType === 'push';
    if (isPushed && urlService.url() === address) shown = entry();
  });
  const update = urlRouter.update.bind(urlRouter);
  urlRouter.update = (isRead) => {
    if (isRead) [shown, address] = [entry(), urlService.url()];
    const steps = urlService.url() === address ? 0 : shown - entry();
    if (steps) history.go(steps);
    else update(isRead);
  };
}
