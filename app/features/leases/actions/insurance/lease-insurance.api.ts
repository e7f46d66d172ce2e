/*
 * Withdraws the insurance request of a lease on the server.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { firstValueFrom } from 'rxjs';

export class LeaseInsuranceApiConfig {
  static readonly ITEM = (id: number | string) => `/landlord/leases/${id}/insurance`;
}

@Injectable({ providedIn: 'root' })
export class LeaseInsuranceApi {
  private readonly apiService = inject(ApiService);

  /** Nobody has to be insured any more. */
  delete(id: number | string): Promise<unknown> {
    // Taking the first value subscribes, which is what sends the request. A failed request rejects
    // the promise.
    return firstValueFrom(this.apiService.delete(LeaseInsuranceApiConfig.ITEM(id)));
  }
}
