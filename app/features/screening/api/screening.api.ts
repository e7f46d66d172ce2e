import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { ReadApi } from '@app/core/http/resource-api';
import { firstValueFrom, map } from 'rxjs';
import type { ScreeningPayer, ScreeningRequest, ScreeningRequestRecord } from './screening-request';
import type { ScreeningRequestBody } from './screening-request-body';

type Id = number | string;

/** What a step of the wizard knows by then. */
export type PartOfOrder = Partial<ScreeningRequestBody>;

export interface PlacedScreening {
  id: number;
  application_id: number;
  payment_responsible: ScreeningPayer;
}

export class ScreeningApiConfig {
  static readonly TYPE = 'screening_request';
  static readonly ENDPOINT = '/screenings';
  static readonly ITEM = (id: Id) => `/screenings/${id}`;
  static readonly VALIDATE = '/screenings/validate';
  static readonly CANCEL = (id: Id) => `/screenings/${id}/cancel`;
  static readonly DECLINE = (id: Id) => `/screenings/${id}/decline`;
  static readonly PRINT = (id: Id) => `/screenings/${id}/print`;
}

/** Reports about applicants, for the landlord who orders them and for the renter who agrees. */
@Injectable({ providedIn: 'root' })
export class ScreeningApi extends ReadApi<ScreeningRequestRecord> {
  protected readonly config = ScreeningApiConfig;
  private readonly apiService = inject(ApiService);

  /** As far as the order is filled in. Refused with the errors by field. */
  async validate(order: PartOfOrder): Promise<void> {
    await firstValueFrom(this.apiService.post(ScreeningApiConfig.VALIDATE, order));
  }

  /** A landlord orders a report. */
  request(order: ScreeningRequestBody): Promise<PlacedScreening> {
    return firstValueFrom(this.apiService.post<PlacedScreening>(ScreeningApiConfig.ENDPOINT, order));
  }

  cancel(id: Id): Promise<ScreeningRequest> {
    return this.end(ScreeningApiConfig.CANCEL(id));
  }

  /** By the renter. */
  decline(id: Id): Promise<ScreeningRequest> {
    return this.end(ScreeningApiConfig.DECLINE(id));
  }

  private end(path: string): Promise<ScreeningRequest> {
    return firstValueFrom(this.jsonApiService.post<ScreeningRequest>(path, '', {}).pipe(map(({ data }) => data)));
  }
}
