/*
 * Asks the host for a session of one account and gives back its client secret. The post has an
 * empty body, since the address already names the account, and the caller has to tell of a
 * failure.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { withoutNotice } from '@app/core/http/request-context';
import { firstValueFrom } from 'rxjs';
import { StripeConnectAccountApiConfig } from './stripe-connect-account.api';

@Injectable({ providedIn: 'root' })
export class StripeConnectEmbeddedApi {
  private readonly apiService = inject(ApiService);

  /** With the secret, the provider's own script may show one account. */
  getSessions(entityId: string): Promise<{ client_secret: string }> {
    const address = `${StripeConnectAccountApiConfig.ITEM(entityId)}/sessions`;
    return firstValueFrom(this.apiService.post(address, {}, { context: withoutNotice() }));
  }
}
