/*
 * Turns the screening_id of an entry into the address of that screening's wizard, for a tenant who
 * is signed in.
 */
import { Injectable, inject } from '@angular/core';
import type { EntryParams } from '@app/core/auth/entry-params.service';
import type { EntryHook, EntryHookResult } from '@app/core/portals/entry-hook';
import type { User } from '@app/core/user/user';
import { UserHelper } from '@app/core/user/user.helper';
import { OnBoardingStatusService } from '@app/features/on-boarding/api/on-boarding-status.service';
import { TenantScreeningRoute } from '@app/features/screening/api/tenant-screening-route';

/** Opens the screening that a renter was asked for. */
@Injectable({ providedIn: 'root' })
export class ScreeningEntryHook implements EntryHook {
  private readonly onBoardingStatusService = inject(OnBoardingStatusService);

  async onEntry(user: User | null, { screening_id }: EntryParams): Promise<EntryHookResult> {
    if (!user || !screening_id || !UserHelper.isTenant(user)) return undefined;
    // Awaited, so the address is returned after finish is done; if finish rejects, onEntry rejects
    // too and gives no address.
    if (this.onBoardingStatusService.isOnboardingStarted(user)) await this.onBoardingStatusService.finish();
    // The id comes from outside and becomes one path segment: 'a/b' is passed on as 'a%2Fb'.
    return { url: TenantScreeningRoute.Wizard(encodeURIComponent(screening_id)) };
  }
}
