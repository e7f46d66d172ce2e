import { inject } from '@angular/core';
import { type EntryParams, EntryParamsService } from '@app/core/auth/entry-params.service';
import type { DeepLinkHandler } from '@app/core/portals/deep-link-handler';
import type { User } from '@app/core/user/user';
import { UserHelper } from '@app/core/user/user.helper';
import { ApplicationRoute } from '@app/features/applications/api/application-route';
import { ApplicationApi, type StartedApplication } from '@app/features/applications/api/application.api';

/** Base of the handlers that start an application of a renter. */
export abstract class ApplicationDeepLinkHandler implements DeepLinkHandler {
  protected readonly applicationApi = inject(ApplicationApi);
  private readonly entryParamsService = inject(EntryParamsService);

  protected abstract readonly param: 'apply_listing_id' | 'application_invitation';

  async onOpen(user: User | null, params: EntryParams): Promise<string | undefined> {
    const value = params[this.param];
    if (!value) return undefined;
    if (!user) {
      // The entry hook of the same parameter goes on after the sign-in.
      await this.entryParamsService.updateEntryParams({ [this.param]: value });
      return undefined;
    }
    if (!UserHelper.isTenant(user)) return undefined;
    // The user has been told what went wrong.
    const application = await this.start(value).catch(() => undefined);
    return application && ApplicationRoute.Edit(application.application_id);
  }

  protected abstract start(value: string): Promise<StartedApplication>;
}
