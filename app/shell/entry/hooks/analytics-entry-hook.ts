/*
 * Reports each entry to the tag manager, and the user to error reporting and product analytics
 * where the conditions allow. It answers undefined, so it never affects where the entry leads.
 */
import { Injectable, inject } from '@angular/core';
import { AppConfigService } from '@app/core/config/app-config.service';
import type { EntryHook, EntryHookResult } from '@app/core/portals/entry-hook';
import { ProductAnalyticsService } from '@app/core/tracking/product-analytics.service';
import { TagManagerService } from '@app/core/tracking/tag-manager.service';
import type { User } from '@app/core/user/user';
import { UserHelper } from '@app/core/user/user.helper';
import { UserService } from '@app/core/user/user.service';

/** Tells who is there to those who count visits and collect errors. */
@Injectable({ providedIn: 'root' })
export class AnalyticsEntryHook implements EntryHook {
  private readonly appConfigService = inject(AppConfigService);
  private readonly productAnalyticsService = inject(ProductAnalyticsService);
  private readonly tagManagerService = inject(TagManagerService);
  private readonly userService = inject(UserService);

  onEntry(user: User | null): EntryHookResult {
    this.tagManagerService.pushTag({ 'gtm.start': Date.now(), event: 'gtm.js' });
    // Not awaited, so that the entry does not wait for the reporting client to load.
    if (this.appConfigService.services?.sentry?.dsn) void reportAs(user);
    // Staff are not counted, nor what they do signed in as a user.
    if (user && !UserHelper.isAdmin(user) && !this.userService.meta().is_admin_session) {
      this.tagManagerService.initUser(user);
      // Product analytics covers the landlord roles only; a tenant reaches just the tag manager.
      if (UserHelper.isLandlordStack(user)) this.productAnalyticsService.init(user);
    }
    return undefined;
  }
}

async function reportAs(user: User | null): Promise<void> {
  // Loaded on demand, so pages without a configured dsn never fetch it.
  const { setTag, setUser } = await import('../error-scope');
  setTag('role', user?.role);
  // Null after a sign-out clears the former user. The master's id is added only where there is a
  // master.
  setUser(
    user && { id: String(user.id), email: user.email, username: user.name, ...(user.master && { master_id: String(user.master.id) }) },
  );
}
