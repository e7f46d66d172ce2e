import { inject } from '@angular/core';
import type { EntryParams } from '@app/core/auth/entry-params.service';
import type { EntryHook, EntryHookResult } from '@app/core/portals/entry-hook';
import type { User } from '@app/core/user/user';
import { UserHelper } from '@app/core/user/user.helper';
import { ApplicationRoute } from '@app/features/applications/api/application-route';
import { ApplicationApi, type StartedApplication } from '@app/features/applications/api/application.api';
import { OnBoardingStatusService } from '@app/features/on-boarding/api/on-boarding-status.service';

/** Base of the hooks that start an application of a renter. */
export abstract class ApplicationEntryHook implements EntryHook {
  protected readonly applicationApi = inject(ApplicationApi);
  private readonly onBoardingStatusService = inject(OnBoardingStatusService);

  async onEntry(user: User | null, params: EntryParams): Promise<EntryHookResult> {
    const application = user && UserHelper.isTenant(user) && (await this.start(params));
    if (!application) return undefined;
    // The API host has ended it: whoever applies is past the first steps.
    if (this.onBoardingStatusService.isOnboardingStarted(user)) this.onBoardingStatusService.leave();
    return { url: ApplicationRoute.Edit(application.application_id) };
  }

  /** Nothing when the parameters don't ask for one. */
  protected abstract start(params: EntryParams): Promise<StartedApplication> | undefined;
}
