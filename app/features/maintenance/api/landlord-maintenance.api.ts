/*
 * Adds the landlord's own calls to the shared maintenance API: a service fee for a request, a
 * review, and the associations of a category. The two that post return promises through
 * `firstValueFrom`, the one that reads returns an observable. Each takes an optional `HttpContext`
 * and passes it on with the call.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable } from '@angular/core';
import type { SystemCategoryType } from '@app/features/maintenance/category/api/system-category-type';
import { type Observable, firstValueFrom, map } from 'rxjs';
import { MaintenanceApi } from './maintenance.api';

type Id = number | string;

export class LandlordMaintenanceApiConfig {
  static readonly CATEGORY_ASSOCIATIONS = '/landlord/workorders/category_associations';
  static readonly REVIEWS = '/maintenance_requests/reviews';
  static readonly SERVICE_FEE = (id: Id) => `/landlord/workorders/${id}/service_fee`;
}

interface AssociationParams {
  category_id: number;
  type: SystemCategoryType;
  /** For equipment alone. */
  property_id?: Id | null;
}

export interface MaintenanceReview {
  maintenance_request_id: Id;
  /** From 1 to `ReviewConfig.MAX_RATE`. */
  rate: number;
  text: string;
}

@Injectable({ providedIn: 'root' })
export class LandlordMaintenanceApi extends MaintenanceApi {
  /** Makes the invoice. */
  addServiceFee(id: Id, context?: HttpContext): Promise<unknown> {
    // The body is undefined, as the id in the path is all that the call has to say.
    return firstValueFrom(this.apiService.post(LandlordMaintenanceApiConfig.SERVICE_FEE(id), undefined, { context }));
  }

  /** What goes with a category of requests, by its own categories. */
  getCategoryAssociations(params: AssociationParams, context?: HttpContext): Observable<{ id: number }[]> {
    const answer = this.apiService.get<{ list: { id: number }[] }>(LandlordMaintenanceApiConfig.CATEGORY_ASSOCIATIONS, { params, context });
    // Takes the array out of its `list` wrapper, so callers don't depend on the shape of the
    // answer.
    return answer.pipe(map(({ list }) => list));
  }

  addReview(body: MaintenanceReview, context?: HttpContext): Promise<unknown> {
    // The promise rejects when the call fails, so callers can await it before they report success.
    return firstValueFrom(this.apiService.post(LandlordMaintenanceApiConfig.REVIEWS, body, { context }));
  }
}
