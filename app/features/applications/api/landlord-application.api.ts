/*
 * Sends a landlord's decisions about applications to the host. Each method builds its path from
 * the config, hands the request to `ApiService` and passes the result through `done`, which turns
 * it into a promise without a value. Nothing is kept here between calls, so callers who need the
 * changed application have to get it elsewhere.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { type Observable, firstValueFrom } from 'rxjs';
import type { ApplicationActionType, ApplicationSectionType, RequestedAttachments } from './information-request';

type Id = number | string;

export class LandlordApplicationApiConfig {
  static readonly PRINT = (id: Id) => `/landlord/applications/${id}/print`;
  static readonly ACCEPT = (id: Id) => `/landlord/applications/${id}/accept`;
  /**
   * One path serves two calls: a POST with the amount asks for the fee, a DELETE withdraws that
   * request.
   */
  static readonly FEE = (id: Id) => `/landlord/applications/${id}/request_fee`;
  static readonly INFORMATION = (id: Id) => `/landlord/applications/${id}/request_information`;
  static readonly APPROVE = (id: Id) => `/landlord/applications/${id}/approve`;
  static readonly MOVE_IN = (id: Id) => `/landlord/applications/${id}/move_in`;
  static readonly DECLINE = (id: Id) => `/landlord/applications/${id}/decline`;
  static readonly ARCHIVE = (id: Id) => `/landlord/applications/${id}/archive`;
  /**
   * Has no application id, as an invitation starts from a listing, whose id goes in the body.
   */
  static readonly INVITATIONS = '/landlord/applications/invitations';
}

export interface InformationRequestBody {
  sections: { type: ApplicationSectionType; details: string }[];
  attachments: Partial<RequestedAttachments>;
}

/** What landlords decide about applications. */
@Injectable({ providedIn: 'root' })
export class LandlordApplicationApi {
  private readonly apiService = inject(ApiService);

  inReview(id: Id): Promise<void> {
    return this.done(this.apiService.post(LandlordApplicationApiConfig.ACCEPT(id)));
  }

  feeRequest(id: Id, fee_amount: number): Promise<void> {
    return this.done(this.apiService.post(LandlordApplicationApiConfig.FEE(id), { fee_amount }));
  }

  feeCancel(id: Id): Promise<void> {
    return this.done(this.apiService.delete(LandlordApplicationApiConfig.FEE(id)));
  }

  requestInfo(id: Id, body: InformationRequestBody): Promise<void> {
    return this.done(this.apiService.post(LandlordApplicationApiConfig.INFORMATION(id), body));
  }

  /**
   * With `only_this` the decision concerns this application alone, with `with_applicants` the
   * others of it too; `moveIn` takes the same choice.
   */
  approve(id: Id, action_type: ApplicationActionType): Promise<void> {
    return this.done(this.apiService.post(LandlordApplicationApiConfig.APPROVE(id), { action_type }));
  }

  moveIn(id: Id, action_type: ApplicationActionType): Promise<void> {
    return this.done(this.apiService.post(LandlordApplicationApiConfig.MOVE_IN(id), { action_type }));
  }

  decline(id: Id, decision: string): Promise<void> {
    return this.done(this.apiService.post(LandlordApplicationApiConfig.DECLINE(id), { decision }));
  }

  archive(id: Id): Promise<void> {
    return this.done(this.apiService.post(LandlordApplicationApiConfig.ARCHIVE(id)));
  }

  /**
   * Undoes `archive` by a DELETE on the same path, so a change to that path affects both.
   */
  unarchive(id: Id): Promise<void> {
    return this.done(this.apiService.delete(LandlordApplicationApiConfig.ARCHIVE(id)));
  }

  inviteApply(listing_id: number, emails: readonly string[]): Promise<void> {
    return this.done(this.apiService.post(LandlordApplicationApiConfig.INVITATIONS, { listing_id, emails }));
  }

  /**
   * Subscribes by `firstValueFrom` and drops the answer. The promise rejects when the request
   * fails, and also when it completes without emitting anything, so callers must handle a
   * rejection.
   */
  private async done(request: Observable<unknown>): Promise<void> {
    await firstValueFrom(request);
  }
}
