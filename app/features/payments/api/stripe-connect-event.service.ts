/*
 * Reports two steps of the payment setup to the tag manager, the click on the banner and the
 * finish, as events sent along with the user.
 */
import { Injectable, inject } from '@angular/core';
import { TagManagerService } from '@app/core/tracking/tag-manager.service';

@Injectable({ providedIn: 'root' })
export class StripeConnectEventService {
  private readonly tagManagerService = inject(TagManagerService);

  setUpFromBanner(): void {
    this.tagManagerService.pushEventWithUser({ event: 'stripe_connect_setup_banner_click' });
  }

  setupFinish(): void {
    this.tagManagerService.pushEventWithUser({ event: 'stripe_connect_setup_finish' });
  }
}
