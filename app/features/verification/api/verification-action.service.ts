/*
 * Starts an identity check with Stripe for one step: the API creates a session, and its
 * client_secret opens the provider's window together with the publishable key.
 */
import { Injectable, inject } from '@angular/core';
import { AppConfigService } from '@app/core/config/app-config.service';
import type { StripeIdentity } from '@app/features/payments/api/stripe-client';
import { StripeSdkService } from '@app/features/payments/api/stripe-sdk.service';
import type { SessionStep } from './verification-step';
import { VerificationApi } from './verification.api';

@Injectable({ providedIn: 'root' })
export class VerificationActionService {
  /**
   * Read once, when the service is created. A config without Stripe doesn't throw here.
   */
  private readonly publishableKey = inject(AppConfigService).services?.stripe?.publishable ?? '';
  private readonly stripeSdkService = inject(StripeSdkService);
  private readonly verificationApi = inject(VerificationApi);

  /** Ends once the window of the payment provider has closed. What comes of it is told by `verificationSession$`. */
  async openStripeIdentityModal(type: SessionStep): Promise<StripeIdentity> {
    // Each call creates a session of its own. If that fails, the window doesn't open.
    const { client_secret } = await this.verificationApi.createSession({ type });
    return this.stripeSdkService.verifyIdentity(this.publishableKey, client_secret);
  }
}
