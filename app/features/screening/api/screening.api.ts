import { Injectable } from '@angular/core';
import { ReadApi } from '@app/core/http/resource-api';
import { firstValueFrom, map } from 'rxjs';
import type { ScreeningRequest, ScreeningRequestRecord } from './screening-request';

type Id = number | string;

export class ScreeningApiConfig {
  static readonly TYPE = 'screening_request';
  static readonly ENDPOINT = '/screenings';
  static readonly ITEM = (id: Id) => `/screenings/${id}`;
  static readonly CANCEL = (id: Id) => `/screenings/${id}/cancel`;
  static readonly DECLINE = (id: Id) => `/screenings/${id}/decline`;
  static readonly PRINT = (id: Id) => `/screenings/${id}/print`;
}

/** Reports about applicants, for the landlord who orders them and for the renter who agrees. */
@Injectable({ providedIn: 'root' })
export class ScreeningApi extends ReadApi<ScreeningRequestRecord> {
  protected readonly config = ScreeningApiConfig;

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
