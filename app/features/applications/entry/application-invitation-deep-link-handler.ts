/*
 * Accepts an invitation from a deep link: the base class looks up the parameter named here and
 * passes its value to start.
 */
import { Injectable } from '@angular/core';
import { ApplicationDeepLinkHandler } from './application-deep-link-handler';

@Injectable({ providedIn: 'root' })
export class ApplicationInvitationDeepLinkHandler extends ApplicationDeepLinkHandler {
  protected readonly param = 'application_invitation';

  protected start(token: string) {
    return this.applicationApi.acceptInvitation(token);
  }
}
