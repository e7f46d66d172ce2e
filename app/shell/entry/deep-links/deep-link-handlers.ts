import { Injectable, type Type } from '@angular/core';
import { ApplicationInvitationDeepLinkHandler } from './application-invitation-deep-link-handler';
import { ApplyListingDeepLinkHandler } from './apply-listing-deep-link-handler';
import type { DeepLinkHandler } from './deep-link-handler';

/** Every link that a phone app receives is offered to all of them. The module of a feature adds its own. */
@Injectable({ providedIn: 'root' })
export class DeepLinkHandlers {
  readonly handlers: Type<DeepLinkHandler>[] = [ApplyListingDeepLinkHandler, ApplicationInvitationDeepLinkHandler];
}
