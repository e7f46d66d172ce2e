/*
 * Takes the parameters of a link that has opened the app, asks for the addresses they lead to and
 * goes to the last of them. The callback is registered once, and only where the bridge offers such
 * links.
 */
import { Injectable, inject } from '@angular/core';
import type { EntryParams } from '@app/core/auth/entry-params.service';
import { UrlService } from '@app/core/router/url.service';
import { AnalyticsEvent } from '@app/core/tracking/analytics-event';
import { UserHelper } from '@app/core/user/user.helper';
import { UserService } from '@app/core/user/user.service';
import { DeepLinkService } from '../entry/deep-link.service';

/** Follows links that the phone has opened with the app. */
@Injectable({ providedIn: 'root' })
export class DynamicLinkService {
  private readonly deepLinkService = inject(DeepLinkService);
  private readonly urlService = inject(UrlService);
  private readonly userService = inject(UserService);

  init(): void {
    const { dynamicLinks, firebaseAnalytics } = window.mobile ?? {};
    if (!dynamicLinks?.isAvailable) return;
    // A failed lookup is reported to analytics and leaves the current page as it is.
    dynamicLinks.init((params) => this.onOpen(params).catch((error) => firebaseAnalytics?.error(AnalyticsEvent.DynamicLinks, error)));
  }

  async onOpen(params: EntryParams): Promise<void> {
    const user = this.userService.user();
    // Somebody who is not signed in is passed as null. An empty list has no last address, and
    // nothing opens.
    const address = (await this.deepLinkService.addresses(UserHelper.isSignedIn(user) ? user : null, params)).at(-1);
    if (address) this.urlService.url(address);
  }
}
