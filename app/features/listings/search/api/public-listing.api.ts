/*
 * Posts a renter's question or report about a listing, each to a path that carries the listing's
 * uuid. The body goes out as the caller built it, and the optional context is passed along with
 * the request.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { firstValueFrom } from 'rxjs';

type Body = Readonly<Record<string, unknown>>;

export class PublicListingApiConfig {
  static readonly QUESTIONS = (uuid: string) => `/v1/listings/${uuid}/questions`;
  static readonly REPORTS = (uuid: string) => `/v1/listings/${uuid}/reports`;
}

/** What renters send about a landlord’s listing. */
@Injectable({ providedIn: 'root' })
export class PublicListingApi {
  private readonly apiService = inject(ApiService);

  sendQuestion(uuid: string, body: Body, context?: HttpContext): Promise<unknown> {
    // Subscribes at once, so callers needn't; an error of the request rejects the promise.
    return firstValueFrom(this.apiService.post(PublicListingApiConfig.QUESTIONS(uuid), body, { context }));
  }

  sendReport(uuid: string, body: Body, context?: HttpContext): Promise<unknown> {
    return firstValueFrom(this.apiService.post(PublicListingApiConfig.REPORTS(uuid), body, { context }));
  }
}
