import { Injectable } from '@angular/core';
import { ResourceApi } from '@app/core/http/resource-api';
import type { RenterProfileRecord } from './renter-profile';

export class RenterProfileApiConfig {
  static readonly TYPE = 'renter_profile';
  static readonly ENDPOINT = '/renter_profiles';
  static readonly ITEM = (id: number | string) => `${RenterProfileApiConfig.ENDPOINT}/${id}`;
}

/** Whom an application tells of. Applications bring their profile into being, and take it along. */
@Injectable({ providedIn: 'root' })
export class RenterProfileApi extends ResourceApi<RenterProfileRecord> {
  protected readonly config = RenterProfileApiConfig;
  protected override readonly written = { avatar: 'avatar' } as const;
}
