/*
 * Starts the landlord's portal and, once that is done, passes each user that the user service
 * emits to product analytics.
 */
import { Injectable, type Provider, inject } from '@angular/core';
import { PORTAL_INITIALIZER } from '@app/core/portal-initializer';
import { ProductAnalyticsService } from '@app/core/tracking/product-analytics.service';
import { UserService } from '@app/core/user/user.service';
import { PortalStartService } from '../plain/portal-start.service';

@Injectable({ providedIn: 'root' })
export class LandlordPortalInitializer {
  private readonly portalStart = inject(PortalStartService);
  private readonly productAnalyticsService = inject(ProductAnalyticsService);
  private readonly userService = inject(UserService);

  async init(): Promise<void> {
    await this.portalStart.start('landlord');
    // Comes after the awaited start, so a start that fails leaves analytics without a user.
    this.userService.user$.subscribe((user) => this.productAnalyticsService.update(user));
  }
}

export const landlordPortalStart: Provider = {
  provide: PORTAL_INITIALIZER,
  // Injects while the factory runs, since the function it returns may be called outside an
  // injection context.
  useFactory: () => {
    const initializer = inject(LandlordPortalInitializer);
    return () => initializer.init();
  },
};
