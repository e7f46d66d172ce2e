/*
 * Carries out a renter's answer to an invitation. Accepting goes straight to the host and on to
 * the application, while declining asks for confirmation first.
 */
import { Injectable, inject } from '@angular/core';
import { UrlService } from '@app/core/router/url.service';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { ApplicationInvitationApi } from '../api/application-invitation.api';
import { ApplicationRoute } from '../api/application-route';

/** What a renter does with an invitation to apply. */
@Injectable({ providedIn: 'root' })
export class ApplicationInvitationActionService {
  private readonly applicationInvitationApi = inject(ApplicationInvitationApi);
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly urlService = inject(UrlService);

  /** Goes on where the application is filled in. */
  async accept(id: string): Promise<void> {
    // If this is rejected, the address stays as it is and the error reaches the caller, which has
    // to handle it.
    const { application_id } = await this.applicationInvitationApi.accept(id);
    this.urlService.url(ApplicationRoute.Edit(application_id));
  }

  async delete(id: string): Promise<true | undefined> {
    const done = await this.confirmAction.run({
      title: $localize`You're about to delete this invitation`,
      description: $localize`Are you sure you want to delete this invitation to apply?`,
      btnConfirmTitle: $localize`Delete`,
      success: '',
      // Handed over as a function, so that confirmAction decides when the request is sent.
      send: () => this.applicationInvitationApi.decline(id),
    });
    // Every falsy outcome becomes undefined, so callers need only test for true.
    return done ? true : undefined;
  }
}
