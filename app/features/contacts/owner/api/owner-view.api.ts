/*
 * Fetches and changes what belongs to an owner apart from the record: report permissions,
 * properties and agreements. Single reads and changes return promises and are sent at once, while
 * the two paged lists return observables that are left for the caller to subscribe to. Agreements
 * have addresses of their own, whereas the permissions lie below the address of the owner.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { Pagination } from '@app/core/http/json-api.service';
import type { ResourceList } from '@app/core/http/resource-api';
import { type PropertyRecord, PropertyWithMeta } from '@app/features/properties/api/property';
import { PropertyApi } from '@app/features/properties/api/property.api';
import { type Observable, firstValueFrom } from 'rxjs';
import { avatarFields } from '../../contact/api/contact-list-query';
import type { OwnerAgreement } from './owner-agreement';
import type { OwnerReportsPermission } from './owner-reports-permission';
import { OwnerApiConfig } from './owner.api';

type Id = number | string;

export class OwnerViewApiConfig {
  static readonly AGREEMENTS = '/landlord/owners/agreements';
  /**
   * The addresses build on each other: for id 5, `AGREEMENT_END` gives
   * `/landlord/owners/agreements/5/end`.
   */
  static readonly AGREEMENT = (id: Id) => `${OwnerViewApiConfig.AGREEMENTS}/${id}`;
  static readonly AGREEMENT_END = (id: Id) => `${OwnerViewApiConfig.AGREEMENT(id)}/end`;
  /**
   * Starts from the owner, not from an agreement: id 5 gives
   * `/landlord/owners/5/reports_permission`.
   */
  static readonly REPORT_PERMISSIONS = (id: Id) => `${OwnerApiConfig.ITEM(id)}/reports_permission`;
}

/**
 * The page size of both lists. It is spread in last, so a caller chooses the page but not its
 * length.
 */
const take = 20;

/** What the page of an owner shows beside the record. */
@Injectable({ providedIn: 'root' })
export class OwnerViewApi {
  private readonly apiService = inject(ApiService);
  private readonly propertyApi = inject(PropertyApi);

  getReportsPermission(id: Id): Promise<OwnerReportsPermission> {
    // `firstValueFrom` subscribes right away and rejects if the request fails.
    return firstValueFrom(this.apiService.get<OwnerReportsPermission>(OwnerViewApiConfig.REPORT_PERMISSIONS(id)));
  }

  /**
   * Takes the id of the owner, and may be given a part of the permissions.
   */
  updateReportsPermission(id: Id, body: Partial<OwnerReportsPermission>): Promise<unknown> {
    return firstValueFrom(this.apiService.put(OwnerViewApiConfig.REPORT_PERMISSIONS(id), body));
  }

  getProperties(owner: number, custom: { page?: number } = {}): Observable<ResourceList<PropertyRecord>> {
    // `with_meta` asks for the values of `PropertyWithMeta`, and `property_meta` names the same
    // ones as fields. Both read the enum, so a new member reaches the two together.
    return this.propertyApi.getItems({
      filter: { owner, display: 'all', with_meta: Object.values(PropertyWithMeta) },
      fields: {
        property: ['archived_at', 'name', 'type', 'address1', 'currency'],
        units: ['bathrooms', 'bedrooms'],
        property_meta: ['units_count', ...Object.values(PropertyWithMeta)],
        avatar: avatarFields,
      },
      include: ['avatar', 'unitSingle', 'meta'],
      custom: { ...custom, take },
    });
  }

  /**
   * Here the owner is a plain parameter beside the page, not a part of the address.
   */
  getAgreements(params: { owner_id: number; page?: number }): Observable<{ list: OwnerAgreement[]; pagination: Pagination }> {
    return this.apiService.get(OwnerViewApiConfig.AGREEMENTS, { params: { ...params, take } });
  }

  /**
   * Takes the id of the agreement, not of the owner, as `deleteAgreement` does.
   */
  endAgreement(id: Id): Promise<unknown> {
    return firstValueFrom(this.apiService.post(OwnerViewApiConfig.AGREEMENT_END(id)));
  }

  deleteAgreement(id: Id): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(OwnerViewApiConfig.AGREEMENT(id)));
  }
}
