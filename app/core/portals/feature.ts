import { InjectionToken, type Type } from '@angular/core';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import type { EntryParams } from '../auth/entry-params.service';
import type { RealtimeListener } from '../realtime/realtime-listener';
import type { UserRole } from '../user/user-role';
import type { DeepLinkHandler } from './deep-link-handler';
import type { EntryHook } from './entry-hook';
import type { NavigationEntry, SettingsItem } from './navigation';
import type { ByPortal, Portal } from './portal';
import type { PushEntry } from './push-entry';
import type { StartStep } from './start-step';

/** The class arrives when it is needed. */
export type Load<Item = unknown> = () => Promise<Type<Item>>;

type ByParam<Item> = Partial<Record<keyof EntryParams, Load<Item>>>;

/**
 * All that a feature takes part in: what its `*.lazy-states.ts` exports as `feature`. These files arrive together before the first page
 * of a portal, so they hold addresses and texts, and everything else behind an `import()`. Visitors get those of `*.open-states.ts` alone.
 */
export interface Feature {
  /**
   * Its addresses. Those under "open" can be visited without a session too. A single page has `loadComponent`; several, or one with
   * the parameters of a list, stand in a file of their own behind `lazyStates`.
   */
  states?: ByPortal<NgHybridStateDeclaration> & { open?: NgHybridStateDeclaration[] };
  /** What leads to them. An entry whose page isn't there, or not for the user, is left out. */
  navigation?: ByPortal<NavigationEntry>;
  /** What leads to its settings, on the page of them all. */
  settings?: ByPortal<SettingsItem>;
  /** The page at "/" of a role. */
  home?: Partial<Record<Portal, Load>>;
  /** Components for the places that the frame around the pages keeps free. */
  shellPieces?: Partial<Record<ShellPlace, ByPortal<Load>>>;
  /** What has to be there before a page opens: the portal waits for it. */
  startSteps?: ByPortal<Load<StartStep>>;
  listeners?: ByPortal<Load<RealtimeListener>>;
  /** For visitors who have come with a parameter. */
  entryHooks?: ByParam<EntryHook>;
  /** For links with a parameter that a phone app has received. */
  deepLinks?: ByParam<DeepLinkHandler>;
  /** For notifications that somebody taps in a phone app, by their action. */
  pushes?: Record<string, PushEntry>;
  /** The dialog that greets a new account. */
  welcome?: Partial<Record<UserRole, Load>>;
}

export type ShellPlace = 'global-search' | 'home' | 'sidebar-foot';

/** The features of the whole page. Until somebody signs in, those for visitors alone. */
export const FEATURES = new InjectionToken<readonly Feature[]>('Features', { providedIn: 'platform', factory: () => [] });

/** Finds the others. */
export const FIND_FEATURES = new InjectionToken<() => Promise<readonly Feature[]>>('Find features', {
  providedIn: 'platform',
  factory: () => async () => [],
});

/** What belongs to the parameters with which the visitor has come. */
export function loadsFor<Item>(params: EntryParams, loads: ByParam<Item> = {}): Load<Item>[] {
  return Object.entries(loads).flatMap(([param, load]) => (params[param as keyof EntryParams] ? load : []));
}
