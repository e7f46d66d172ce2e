/*
 * Reads the invitations of a renter and answers them. Reading is inherited and works from
 * `config`, while accepting and declining each send a PUT to a path below the invitation.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { ReadApi } from '@app/core/http/resource-api';
import { firstValueFrom } from 'rxjs';
import type { StartedApplication } from './application.api';
import type { ApplicationInvitationRecord } from './application-invitation';

export class ApplicationInvitationApiConfig {
  static readonly ENDPOINT = '/tenant/applications/invitations';
  static readonly ITEM = (id: number | string) => `${ApplicationInvitationApiConfig.ENDPOINT}/${id}`;
  /**
   * Builds on `ITEM`: for 7 it gives `/tenant/applications/invitations/7/accept`.
   */
  static readonly ACCEPT = (id: number | string) => `${ApplicationInvitationApiConfig.ITEM(id)}/accept`;
  static readonly DECLINE = (id: number | string) => `${ApplicationInvitationApiConfig.ITEM(id)}/decline`;
}

/** Those that wait for the renter. */
@Injectable({ providedIn: 'root' })
export class ApplicationInvitationApi extends ReadApi<ApplicationInvitationRecord> {
  protected readonly config = ApplicationInvitationApiConfig;
  private readonly apiService = inject(ApiService);

  /**
   * Resolves with the application that this has started, so the caller can go on with it.
   * Declining resolves with nothing.
   */
  accept(id: number | string): Promise<StartedApplication> {
    return firstValueFrom(this.apiService.put(ApplicationInvitationApiConfig.ACCEPT(id)));
  }

  async decline(id: number | string): Promise<void> {
    await firstValueFrom(this.apiService.put(ApplicationInvitationApiConfig.DECLINE(id)));
  }
}
