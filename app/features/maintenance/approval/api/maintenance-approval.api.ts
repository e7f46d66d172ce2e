/*
 * Sends both sides of an approval to one endpoint through `JsonApiService`. The landlord's class
 * posts a new approval and deletes it by id, while the owner's class puts a decision to that same
 * path and reads the statistics. Creating and reviewing resolve with the unwrapped `data`,
 * canceling resolves with nothing, and the statistics stay an Observable.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { JsonApiService } from '@app/core/http/json-api.service';
import { withoutNotice } from '@app/core/http/request-context';
import type { StoredFile } from '@app/core/model/stored-file';
import { type Observable, firstValueFrom } from 'rxjs';
import type { MaintenanceRequest } from '../../api/maintenance';
import type { MaintenanceApprovalStatus } from '../../api/maintenance-terms';

type Id = number | string;

/**
 * Derived from the request's own `approval` field, so the two cannot drift apart. Null is taken
 * out here, so code that may have no approval has to add `| null` itself.
 */
export type MaintenanceApproval = NonNullable<MaintenanceRequest['approval']>;

export class MaintenanceApprovalApiConfig {
  static readonly TYPE = 'maintenance_request_approval';
  static readonly ENDPOINT = '/maintenance_requests/owner_approvals';
  /**
   * The path of a single approval, shared by the landlord's delete and the owner's put: id 1201
   * gives `/maintenance_requests/owner_approvals/1201`.
   */
  static readonly BID_REVIEW = (id: Id) => `${MaintenanceApprovalApiConfig.ENDPOINT}/${id}`;
  static readonly STATISTICS = '/statistics/owner_approvals';
}

export interface MaintenanceApprovalBody {
  maintenance_request_id: number;
  owner_id: number;
  /**
   * Null is allowed by type because the form controls start out as null; it is the form's
   * validator that demands an amount.
   */
  bids: { amount: number | null; file: StoredFile | null }[];
}

export interface MaintenanceApprovalReview {
  status: MaintenanceApprovalStatus;
  /**
   * Left out on a decline, which picks no quote.
   */
  approved_bid_id?: number | null;
  comment?: string;
}

/** The landlord's side. */
@Injectable({ providedIn: 'root' })
export class MaintenanceApprovalApi {
  private readonly jsonApiService = inject(JsonApiService);

  /**
   * The default context is made anew for each call that passes none. A failed post rejects the
   * promise.
   */
  async create(body: MaintenanceApprovalBody, context: HttpContext = withoutNotice()): Promise<MaintenanceApproval> {
    const { ENDPOINT, TYPE } = MaintenanceApprovalApiConfig;
    return (await firstValueFrom(this.jsonApiService.post<MaintenanceApproval>(ENDPOINT, TYPE, body, { context }))).data;
  }

  async cancel(id: Id): Promise<void> {
    // `firstValueFrom` rejects when the stream completes without a value, so the delete has to
    // emit once to count as done.
    await firstValueFrom(this.jsonApiService.delete(MaintenanceApprovalApiConfig.BID_REVIEW(id)));
  }
}

/** That of the owner who was asked. */
@Injectable({ providedIn: 'root' })
export class OwnerMaintenanceApprovalApi {
  private readonly jsonApiService = inject(JsonApiService);

  async review(id: Id, body: MaintenanceApprovalReview, context: HttpContext = withoutNotice()): Promise<MaintenanceApproval> {
    const { BID_REVIEW, TYPE } = MaintenanceApprovalApiConfig;
    return (await firstValueFrom(this.jsonApiService.put<MaintenanceApproval>(BID_REVIEW(id), TYPE, body, { context }))).data;
  }

  /** How many approvals wait for the owner stands in its `meta`. */
  getStatistic(context?: HttpContext): Observable<{ meta: object }> {
    return this.jsonApiService.get(MaintenanceApprovalApiConfig.STATISTICS, { context });
  }
}
