import { DOCUMENT, Injectable, type Provider, inject } from '@angular/core';
import { UpgradeModule } from '@angular/upgrade/static';
import { PORTAL_INITIALIZER } from '@app/core/portal-initializer';
import type { Portal } from '@app/core/portals/portal-states';
import { PortalRealtimeService } from '@app/core/realtime/portal-realtime.service';
import { LocalStorageService } from '@app/core/storage/local-storage.service';
import { ProductAnalyticsService } from '@app/core/tracking/product-analytics.service';
import type { User } from '@app/core/user/user';
import { UserService } from '@app/core/user/user.service';
import type { auto } from 'angular';
import { MENU_PIN } from '../sidebar/sidebar.service';

type StartStep = (user: User) => Promise<unknown>;

const steps: StartStep[] = [];

/** For what has to be there before a page opens, such as saved filters. Called in a `*.lazy-states.ts`; a portal waits for all of them. */
export function addPortalStart(step: StartStep): void {
  steps.push(step);
}

/** The legacy generation keeps the frames of most roles, and gives the router the one that is needed. */
export interface RoleShells {
  load(portal: Exclude<Portal, 'staff'>): Promise<void>;
}

/** What happens in every portal before its first page opens. */
@Injectable({ providedIn: 'root' })
export class PortalStartService {
  private readonly body = inject(DOCUMENT).body;
  private readonly localStorageService = inject(LocalStorageService);
  private readonly portalRealtimeService = inject(PortalRealtimeService);
  private readonly productAnalyticsService = inject(ProductAnalyticsService);
  private readonly upgrade = inject(UpgradeModule);
  private readonly userService = inject(UserService);

  async start(portal: Portal): Promise<void> {
    this.portalRealtimeService.start(portal);
    const user = this.userService.user();
    await Promise.all([this.loadShell(portal), ...steps.map((step) => step(user))]);
    // The sidebar looks at the class when it is created.
    const isPinned = await this.localStorageService.get<boolean>(MENU_PIN).catch(() => false);
    if (isPinned) this.body.classList.add(MENU_PIN);
    if (portal === 'landlord') this.userService.user$.subscribe((user) => this.productAnalyticsService.update(user));
  }

  private async loadShell(portal: Portal): Promise<void> {
    const $injector: auto.IInjectorService = this.upgrade.$injector;
    if (portal === 'staff') (await import('./staff-shell')).registerStaffShell($injector);
    else await $injector.get<RoleShells>('RoleShells').load(portal);
  }
}

/** For the module of a portal that starts like all others. */
export function providePortalStart(portal: Portal): Provider {
  return {
    provide: PORTAL_INITIALIZER,
    useFactory: () => {
      const portalStart = inject(PortalStartService);
      return () => portalStart.start(portal);
    },
  };
}
