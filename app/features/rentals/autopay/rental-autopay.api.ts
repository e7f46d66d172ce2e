import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { firstValueFrom } from 'rxjs';
import type { Autopay, AutopayTerms } from '../api/autopay';

type Id = number | string;

export class RentalAutopayApiConfig {
  static readonly ENDPOINT = '/tenant/autopays';
  static readonly ITEM = (id: Id) => `/tenant/autopays/${id}`;
  static readonly DISABLE = (id: Id) => `/tenant/autopays/${id}/disable`;
}

@Injectable({ providedIn: 'root' })
export class RentalAutopayApi {
  private readonly apiService = inject(ApiService);

  enable(autopay: AutopayTerms & { recurring_id: number }): Promise<Autopay> {
    return firstValueFrom(this.apiService.post<Autopay>(RentalAutopayApiConfig.ENDPOINT, autopay));
  }

  /** Also turns one on again. `is_enabled` is what the page has shown. */
  update(autopay: Autopay): Promise<Autopay> {
    return firstValueFrom(this.apiService.put<Autopay>(RentalAutopayApiConfig.ITEM(autopay.id), autopay));
  }

  disable({ id }: Pick<Autopay, 'id'>): Promise<Autopay> {
    return firstValueFrom(this.apiService.post<Autopay>(RentalAutopayApiConfig.DISABLE(id), {}));
  }
}
