/*
 * Loads the contacts who can be chosen as owners of a property and saves the changes to its
 * ownership. Loading uses the JSON API client and stays an observable, while saving uses the plain
 * client and gives a promise.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { JsonApiService } from '@app/core/http/json-api.service';
import type { UserClientItem } from '@app/features/contacts/contact/api/user-client';
import { type Observable, firstValueFrom, map } from 'rxjs';
import type { OwnershipChanges, PropertyOwnership } from './ownership';

type Id = number | string;

export class PropertyOwnerApiConfig {
  /**
   * The same for all properties: `getList` names the property in a filter, whereas `ITEM` has it
   * in the path.
   */
  static readonly ENDPOINT = '/property/owners';
  static readonly ITEM = (propertyId: Id) => `/property/${propertyId}/owners`;
}

/** To whom a property belongs. */
@Injectable({ providedIn: 'root' })
export class PropertyOwnerApi {
  private readonly apiService = inject(ApiService);
  private readonly jsonApiService = inject(JsonApiService);

  /** The contacts among whom its owners are chosen. */
  getList(propertyId: Id, context?: HttpContext): Observable<UserClientItem[]> {
    const params = {
      fields: { userClient: ['name', 'email', 'relation_id'] },
      include: ['avatar'],
      filter: { property_id: propertyId },
      custom: { take: 9999 },
    };
    return this.jsonApiService.get<UserClientItem[]>(PropertyOwnerApiConfig.ENDPOINT, { params, context }).pipe(map(({ data }) => data));
  }

  update(propertyId: Id, changes: OwnershipChanges): Promise<PropertyOwnership> {
    // `firstValueFrom` subscribes at once, so the changes are sent even if nobody awaits the
    // promise, and a failed request rejects it.
    return firstValueFrom(this.apiService.put<PropertyOwnership>(PropertyOwnerApiConfig.ITEM(propertyId), changes));
  }
}
