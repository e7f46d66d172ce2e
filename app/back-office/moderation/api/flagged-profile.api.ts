/*
 * Reads renter and business profiles from separate endpoints, but sends decisions on both kinds to
 * one shared path, where the type says which kind is meant.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { ReadApi } from '@app/core/http/resource-api';
import { firstValueFrom } from 'rxjs';
import type { BusinessProfileRecord, FlaggedProfile, RenterProfileRecord } from './flagged-profile';

type Id = number | string;
/**
 * An id alone is not enough for a decision, since both kinds go to the same address.
 */
type NamedProfile = Pick<FlaggedProfile, 'id' | 'type'>;

/**
 * Gives a read API its two paths: for '/professionals/profiles', item 3 is at
 * /professionals/profiles/3.
 */
const pathsAt = (ENDPOINT: string) => ({ ENDPOINT, ITEM: (id: Id) => `${ENDPOINT}/${id}` });

@Injectable({ providedIn: 'root' })
export class UserRenterProfileApi extends ReadApi<RenterProfileRecord> {
  protected readonly config = pathsAt('/user_renter_profiles');
}

@Injectable({ providedIn: 'root' })
export class BusinessProfileListApi extends ReadApi<BusinessProfileRecord> {
  protected readonly config = pathsAt('/professionals/profiles');
}

@Injectable({ providedIn: 'root' })
export class FlaggedProfileApi {
  private readonly path = '/admin/flagged/profiles';
  private readonly apiService = inject(ApiService);

  async unflag({ id, type }: NamedProfile): Promise<void> {
    // The plus turns an id given as text into a number, so '12' is sent as 12.
    await firstValueFrom(this.apiService.put(`${this.path}/unflag`, { reportable_id: +id, reportable_type: type }));
  }

  async deactivate({ id, type }: NamedProfile, reason: string): Promise<void> {
    // The field names differ from those of unflag, and this call is a POST where that one is a
    // PUT, so the two bodies can't be swapped.
    const body = { deactivatable_id: +id, deactivatable_type: type, reason };
    await firstValueFrom(this.apiService.post(`${this.path}/deactivate`, body));
  }
}
