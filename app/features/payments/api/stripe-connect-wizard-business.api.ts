/*
 * Sends the general details of a company and reads, adds or changes the person who represents it.
 * The addresses are nested, the representative's below the business and that below the account.
 * Changing a representative needs the person's own id, which reading or adding one gives.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { firstValueFrom } from 'rxjs';
import type { StripeConnectEntity, StripeConnectPerson } from './stripe-connect-account';
import { StripeConnectAccountApiConfig } from './stripe-connect-account.api';

const business = (id: string) => `${StripeConnectAccountApiConfig.ITEM(id)}/business`;
const representative = (id: string) => `${business(id)}/representative`;

@Injectable({ providedIn: 'root' })
export class StripeConnectWizardBusinessApi {
  private readonly apiService = inject(ApiService);

  createGeneral(id: string, body: object): Promise<Partial<StripeConnectEntity>> {
    return firstValueFrom(this.apiService.post(business(id), body));
  }

  async getRepresentative(id: string): Promise<StripeConnectPerson | undefined> {
    // Where there is no representative, the host may answer with an empty array instead of a
    // person. An array is truthy, so it is turned into undefined for callers who simply test the
    // result.
    const answer = await firstValueFrom(this.apiService.get<StripeConnectPerson | []>(representative(id)));
    return Array.isArray(answer) ? undefined : answer;
  }

  addRepresentative(id: string, body: object): Promise<StripeConnectPerson> {
    return firstValueFrom(this.apiService.post(representative(id), body));
  }

  updateRepresentative(id: string, personId: string, body: object): Promise<StripeConnectPerson> {
    return firstValueFrom(this.apiService.put(`${representative(id)}/${personId}`, body));
  }
}
