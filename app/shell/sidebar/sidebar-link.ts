import { type Signal, InjectionToken, computed, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { RouterStateService } from '@app/core/router/router-state.service';

/** What a group asks of the links in it. */
export interface SidebarLink {
  readonly isActive: Signal<boolean>;
}

export const SIDEBAR_LINK = new InjectionToken<SidebarLink>('SIDEBAR_LINK');

/** Whether the host links to the current page, or to the list that the current page belongs to. */
export function activeLinkSignal(otherRoute?: Signal<string | readonly string[] | undefined>): Signal<boolean> {
  const router = inject(HybridRouter);
  const { lastSuccessfulNavigation } = inject(RouterStateService);
  const link = inject(RouterLinkDirective, { self: true, optional: true });
  return computed(() => {
    lastSuccessfulNavigation();
    return [link?.link(), otherRoute?.()].flat().some((route) => isWithin(router.path, route));
  });
}

export function isWithin(path: string, link: string | null | undefined): boolean {
  return path === link || (!!link && link !== '/' && path.startsWith(`${link}/`));
}
