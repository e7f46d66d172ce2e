import { Injectable, inject } from '@angular/core';
import type { EntryParams } from '@app/core/auth/entry-params.service';
import type { EntryHook, EntryHookResult } from '@app/core/portals/entry-hook';
import { HybridRouter } from '@app/core/router/hybrid-router';
import type { User } from '@app/core/user/user';
import { AuthRouteHelper } from '@app/features/auth/api/auth-route.helper';
import { OnBoardingRoute } from '@app/features/on-boarding/api/on-boarding-route';
import { OnBoardingStatusService } from '@app/features/on-boarding/api/on-boarding-status.service';

/** Leads new accounts through the first steps of their role. */
@Injectable({ providedIn: 'root' })
export class OnBoardingEntryHook implements EntryHook {
  private readonly onBoardingStatusService = inject(OnBoardingStatusService);
  private readonly router = inject(HybridRouter);

  async onEntry(user: User | null, { dashboardUrl }: EntryParams): Promise<EntryHookResult> {
    // A session ends, or begins.
    if (!user || AuthRouteHelper.isAuthRoute(this.router.path)) await this.onBoardingStatusService.beginAgain();
    if (!user) return undefined;
    const isElsewhere = !this.router.path.includes(OnBoardingRoute.Main);
    const isDue = !user.role || !user.name?.trim() || (isElsewhere && (await this.onBoardingStatusService.isDue(user)));
    if (isDue && dashboardUrl) await this.onBoardingStatusService.keepPurpose(dashboardUrl);
    return isDue ? { url: OnBoardingRoute.Redirect } : undefined;
  }
}
