/*
 * Sends the requests that show or hide a business profile and that save its zip codes.
 * firstValueFrom subscribes to each of them, so a call is enough to send the request and its
 * promise tells the outcome.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { firstValueFrom } from 'rxjs';

class BusinessProfileApiConfig {
  static readonly ACTIVATION = '/professional/profile/activation';
  static readonly ZIP_CODES = '/professional/profile/zip_codes';
}

/** Who sees the profile of a service pro, and from where jobs are offered. */
@Injectable({ providedIn: 'root' })
export class BusinessProfileApi {
  private readonly apiService = inject(ApiService);

  activate(): Promise<unknown> {
    return firstValueFrom(this.apiService.post(BusinessProfileApiConfig.ACTIVATION, {}));
  }

  /**
   * The same address as in activate: the verb alone makes the difference.
   */
  deactivate(): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(BusinessProfileApiConfig.ACTIVATION));
  }

  /**
   * Takes the complete new list, which saveZipCodes puts into the store afterwards.
   */
  updateActiveZipCodes(body: { zip_codes: string[] }): Promise<unknown> {
    return firstValueFrom(this.apiService.put(BusinessProfileApiConfig.ZIP_CODES, body));
  }
}
