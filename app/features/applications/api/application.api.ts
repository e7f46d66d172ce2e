import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { firstValueFrom } from 'rxjs';

export class ApplicationApiConfig {
  static readonly APPLY = '/applications/apply';
  static readonly ACCEPT_INVITATION = (token: string) => `/tenant/applications/invitations/${encodeURIComponent(token)}/claim`;
}

export interface StartedApplication {
  application_id: number;
}

/** A renter's applications. */
@Injectable({ providedIn: 'root' })
export class ApplicationApi {
  private readonly apiService = inject(ApiService);

  apply(listingId: number | string): Promise<StartedApplication> {
    return firstValueFrom(this.apiService.post(ApplicationApiConfig.APPLY, { listing_id: listingId }));
  }

  /** Turns an invitation to apply into an application. */
  acceptInvitation(token: string): Promise<StartedApplication> {
    return firstValueFrom(this.apiService.patch(ApplicationApiConfig.ACCEPT_INVITATION(token)));
  }
}
