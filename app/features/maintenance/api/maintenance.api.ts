/*
 * Sends maintenance requests and their materials to the server. The common operations come from
 * ResourceApi, steered by `config` and `written`; validating, resolving, materials and filter
 * categories go straight through ApiService. Methods that return a promise take the first answer
 * with firstValueFrom, so a failed call rejects and has to be handled by the caller.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { ResourceApi, type Written } from '@app/core/http/resource-api';
import { NamedFormats } from '@app/ui/services/dates/date-formats.options';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { type Observable, firstValueFrom } from 'rxjs';
import type { MaintenanceForm, MaintenanceRecord, MaintenanceRequest } from './maintenance';

type Id = number | string;

export class MaintenanceApiConfig {
  static readonly TYPE = 'maintenance_request';
  static readonly ENDPOINT = '/maintenance_requests';
  static readonly VALIDATE = '/maintenance_requests/validate';
  static readonly CATEGORIES_FILTER = '/workorders/categories/forFilter';
  static readonly CREATE = '/maintenances';
  /**
   * An arrow function in a static field, not a static method: the spread in MaintenanceApi copies
   * fields like this one, but would leave methods out.
   */
  static readonly UPDATE = (id: Id) => `/maintenances/${id}`;
  static readonly ITEM = (id: Id) => `/maintenance_requests/${id}`;
  static readonly ITEM_V2 = (id: Id) => `/v2/maintenance_requests/${id}`;
  static readonly PRINT = (id: Id) => `/maintenance_requests/${id}/print`;
  static readonly RESOLVE = (id: Id) => `/maintenance_requests/${id}/resolve`;
}

export class MaintenanceMaterialApiConfig {
  static readonly ADD = (id: Id) => `/maintenance_requests/${id}/materials`;
  static readonly DELETE = (id: Id, materialId: Id) => `/maintenance_requests/${id}/materials/${materialId}`;
}

/** What a report has changed. */
export type ResolvedRequest = Pick<
  MaintenanceRequest,
  'status' | 'status_changed_at' | 'from' | 'to' | 'labor_time_hours' | 'labor_time_minutes' | 'has_returned_key'
>;

export interface MaintenanceFilterCategory {
  id: number;
  name: string;
  parent_id: number | null;
}

@Injectable({ providedIn: 'root' })
export class MaintenanceApi extends ResourceApi<MaintenanceRecord> {
  /**
   * ITEM has to follow the spread to replace the one copied from the class. Request 5 is then
   * addressed as /v2/maintenance_requests/5, while DELETE keeps /maintenance_requests/5.
   */
  protected readonly config = { ...MaintenanceApiConfig, ITEM: MaintenanceApiConfig.ITEM_V2, DELETE: MaintenanceApiConfig.ITEM };
  protected override readonly written = { files: 'file', video: 'file' } as const;
  protected readonly apiService = inject(ApiService);

  override create(body: Written<MaintenanceRecord>, context?: HttpContext): Promise<MaintenanceRequest> {
    const { initiated_at } = body;
    // A missing date makes `day` undefined, and spreading that adds nothing, so the body goes out
    // as it came.
    const day = initiated_at && { initiated_at: toDateTime(initiated_at).format(NamedFormats.DBDateString) };
    // `day` is spread last so that its formatted date wins over the one in `body`, which itself
    // stays unchanged.
    return super.create({ ...body, ...day }, context);
  }

  /** Part of a form, as far as it is known. Refused, it names the fields. */
  validate(body: Partial<MaintenanceForm>, context?: HttpContext): Promise<unknown> {
    return firstValueFrom(this.apiService.post(MaintenanceApiConfig.VALIDATE, body, { context }));
  }

  resolve(id: Id, body: object, context?: HttpContext): Promise<ResolvedRequest> {
    // The answer holds only the fields that a report touches, so merge it into a request instead
    // of replacing the request with it.
    return firstValueFrom(this.apiService.put<ResolvedRequest>(MaintenanceApiConfig.RESOLVE(id), body, { context }));
  }

  /** To those that are there by now. */
  addMaterials(id: Id, materials: MaintenanceForm['materials'], context?: HttpContext): Promise<Pick<MaintenanceRequest, 'materials'>> {
    // The call is typed with the whole request, but the signature promises callers the materials
    // alone.
    const answer = this.apiService.post<MaintenanceRequest>(MaintenanceMaterialApiConfig.ADD(id), { materials }, { context });
    return firstValueFrom(answer);
  }

  deleteMaterial(id: Id, materialId: Id, context?: HttpContext): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(MaintenanceMaterialApiConfig.DELETE(id, materialId), { context }));
  }

  /** Those of the first `levels`, for filters. */
  getCategories(params: { levels: number }, context?: HttpContext): Observable<{ list: MaintenanceFilterCategory[] }> {
    // Left as an Observable, unlike the calls above, so the caller subscribes and can cancel it by
    // unsubscribing.
    return this.apiService.get(MaintenanceApiConfig.CATEGORIES_FILTER, { params, context });
  }
}
