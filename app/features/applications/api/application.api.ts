/*
 * Sends the requests with which a renter starts an application, answers a request for information
 * or opens the conversation about it. An application starts either from a listing or from an
 * invitation, and both ways resolve to its id. Each method turns the service's Observable into a
 * promise, so the request goes out without a subscriber.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { MessengerThreadType } from '@app/features/messenger/api/messenger-channel';
import { firstValueFrom } from 'rxjs';
import type { ApplicationSectionType } from './information-request';

export class ApplicationApiConfig {
  static readonly APPLY = '/applications/apply';
  /**
   * The id is that of the information request, not of the application.
   */
  static readonly COMPLETE_REQUEST = (id: number | string) => `/applications/information_requests/${id}/complete`;
  static readonly THREAD = (id: number | string) => `/applications/${id}/thread`;
  /**
   * The token is encoded, so that a slash or question mark in it stays part of one path segment.
   */
  static readonly ACCEPT_INVITATION = (token: string) => `/tenant/applications/invitations/${encodeURIComponent(token)}/claim`;
}

/**
 * The common answer of apply and acceptInvitation.
 */
export interface StartedApplication {
  application_id: number;
}

export interface ApplicationThread {
  id: number;
  type: MessengerThreadType;
  client: { id: number } | null;
  /** Who is no contact yet. */
  lead: { id: number } | null;
}

/** A renter's applications. */
@Injectable({ providedIn: 'root' })
export class ApplicationApi {
  private readonly apiService = inject(ApiService);

  apply(listingId: number | string): Promise<StartedApplication> {
    return firstValueFrom(this.apiService.post(ApplicationApiConfig.APPLY, { listing_id: listingId }));
  }

  /** The renter has nothing to add to these sections. */
  async informationRequestsComplete(id: number, sections: readonly ApplicationSectionType[]): Promise<void> {
    await firstValueFrom(this.apiService.put(ApplicationApiConfig.COMPLETE_REQUEST(id), { sections }));
  }

  /** The conversation with the landlord about an application. */
  thread(id: number | string): Promise<ApplicationThread> {
    return firstValueFrom(this.apiService.put(ApplicationApiConfig.THREAD(id)));
  }

  /** Turns an invitation to apply into an application. */
  acceptInvitation(token: string): Promise<StartedApplication> {
    return firstValueFrom(this.apiService.patch(ApplicationApiConfig.ACCEPT_INVITATION(token)));
  }
}
