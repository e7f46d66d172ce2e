import type { Feature } from '@app/core/portals/feature';
import { NavigationMainGroup } from '@app/core/portals/navigation';
import { type Portal, itemsFor } from '@app/core/portals/portal';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';

interface StatesFile {
  states?: readonly NgHybridStateDeclaration[];
}

const groups: readonly unknown[] = Object.values(NavigationMainGroup);

/** Brings the code of the lists that lead the groups of the menu, and of their records: one after the other, while the browser has nothing to do. */
export async function loadAhead(features: readonly Feature[], portal: Portal | undefined, signal: AbortSignal): Promise<void> {
  const { connection } = navigator as { connection?: { saveData?: boolean } };
  // The phone apps have all files with them.
  if (connection?.saveData || window.isApp) return;
  const main = features
    .flatMap(({ navigation }) => itemsFor(portal, navigation))
    .flatMap(({ group, place, route }) => (place === 1 && groups.includes(group) ? route : []));
  const placeholders = features.flatMap(({ states }) => itemsFor(portal, states)).filter(({ url }) => main.includes(url!));
  for (const { lazyLoad } of placeholders) {
    const { states = [] } = ((await (lazyLoad as (() => Promise<StatesFile>) | undefined)?.()) ?? {}) as StatesFile;
    for (const { loadComponent } of states.filter(({ name }) => /\.(list|view)$/.test(name!))) {
      await new Promise<unknown>((resolve) => ('requestIdleCallback' in window ? requestIdleCallback(resolve) : setTimeout(resolve, 200)));
      // Some browsers never ask again for a file that has failed.
      if (signal.aborted || !navigator.onLine) return;
      await loadComponent?.();
    }
  }
}
