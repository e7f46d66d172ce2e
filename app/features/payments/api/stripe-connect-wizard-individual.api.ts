/*
 * Posts the general details of an individual to an address below the account's, the counterpart of
 * the call for a company. The answer may hold just a part of the entity.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { firstValueFrom } from 'rxjs';
import type { StripeConnectEntity } from './stripe-connect-account';
import { StripeConnectAccountApiConfig } from './stripe-connect-account.api';

@Injectable({ providedIn: 'root' })
export class StripeConnectWizardIndividualApi {
  private readonly apiService = inject(ApiService);

  createGeneral(id: string, body: object): Promise<Partial<StripeConnectEntity>> {
    return firstValueFrom(this.apiService.post(`${StripeConnectAccountApiConfig.ITEM(id)}/individual`, body));
  }
}
