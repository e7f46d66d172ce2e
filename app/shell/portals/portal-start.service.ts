/*
 * Brings a portal up in a fixed order: realtime first, then the start steps of all features side
 * by side, then the pinned menu, and for landlords the analytics. The returned promise settles
 * when this is done, and it rejects if a step fails.
 */
import { DOCUMENT, Injectable, Injector, inject } from '@angular/core';
import { FEATURES, type Load } from '@app/core/portals/feature';
import { type Portal, itemsFor } from '@app/core/portals/portal';
import type { StartStep } from '@app/core/portals/start-step';
import { PortalRealtimeService } from '@app/core/realtime/portal-realtime.service';
import { LocalStorageService } from '@app/core/storage/local-storage.service';
import { ProductAnalyticsService } from '@app/core/tracking/product-analytics.service';
import { UserService } from '@app/core/user/user.service';
import { MENU_PIN } from '../sidebar/sidebar.service';

/** What happens in every portal before its first page opens. */
@Injectable({ providedIn: 'root' })
export class PortalStartService {
  private readonly body = inject(DOCUMENT).body;
  private readonly features = inject(FEATURES);
  private readonly injector = inject(Injector);
  private readonly localStorageService = inject(LocalStorageService);
  private readonly portalRealtimeService = inject(PortalRealtimeService);
  private readonly productAnalyticsService = inject(ProductAnalyticsService);
  private readonly userService = inject(UserService);

  async start(portal: Portal): Promise<void> {
    this.portalRealtimeService.start(portal);
    const steps = this.features.flatMap(({ startSteps }) => itemsFor(portal, startSteps));
    // A failed step ends the start here, before the subscription below, so a repeated start
    // doesn't subscribe twice on its account.
    await Promise.all(steps.map((step) => this.take(step)));
    // The sidebar looks at the class when it is created.
    const isPinned = await this.localStorageService.get<boolean>(MENU_PIN).catch(() => false);
    // A failed read counts as not pinned and doesn't hold up the portal.
    if (isPinned) this.body.classList.add(MENU_PIN);
    if (portal === 'landlord') this.userService.user$.subscribe((user) => this.productAnalyticsService.update(user));
  }

  /**
   * The step loads a token and the injector creates its service. The user is read only after that
   * load, not when the steps are collected.
   */
  private async take(step: Load<StartStep>): Promise<void> {
    await this.injector.get(await step()).start(this.userService.user());
  }
}
