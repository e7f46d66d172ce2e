/*
 * Decides whether the first steps are due, and if so keeps what the user came for and leads to
 * them. The status service holds both the delay and the purpose.
 */
import { Injectable, inject } from '@angular/core';
import type { EntryParams } from '@app/core/auth/entry-params.service';
import type { EntryHook, EntryHookResult } from '@app/core/portals/entry-hook';
import { HomeRoute } from '@app/core/links/home-route';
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
    // Read before the first await, so that later navigation cannot change the decision.
    const { path, url } = this.router;
    const isAuthRoute = AuthRouteHelper.isAuthRoute(path);
    // A session ends, or begins.
    if (!user || isAuthRoute) await this.onBoardingStatusService.beginAgain();
    if (!user) return undefined;
    const isElsewhere = !path.includes(OnBoardingRoute.Main);
    // A missing role or blank name counts even on the first steps' own page; the status is asked
    // only elsewhere, or that page would redirect to itself.
    const isDue = !user.role || !user.name?.trim() || (isElsewhere && (await this.onBoardingStatusService.isDue(user)));
    // "/rentals/5/view?tab=agreement" is kept with its query; "/login" alone gives nothing.
    const purpose = dashboardUrl ?? (isElsewhere && !isAuthRoute && path !== HomeRoute.Main ? url : undefined);
    if (isDue && purpose) await this.onBoardingStatusService.keepPurpose(purpose);
    return isDue ? { url: OnBoardingRoute.Redirect } : undefined;
  }
}
