/*
 * Sends the requests of the first steps to the host. Those that change something subscribe at once
 * through firstValueFrom and give a promise, which rejects if the request fails. The two that read
 * hand back the observable and leave subscribing to the caller, as OnBoardingDataService does to
 * share one answer.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { AuthApiConfig } from '@app/core/auth/auth-api-config';
import { ApiService } from '@app/core/http/api.service';
import type { User } from '@app/core/user/user';
import type { UserLandlordMode } from '@app/core/user/user-role';
import { type Observable, firstValueFrom, map } from 'rxjs';
import type { OwnedProperty } from './owned-property';

export interface OnBoardingProgress {
  /** The way that the host has chosen for the account, within its role. */
  scenario: string;
  /** The last one that was saved. */
  step: string;
  /**
   * Can be null, so readers have to manage without one.
   */
  inviter: User | null;
  properties_count?: number;
}

@Injectable({ providedIn: 'root' })
export class OnBoardingApi {
  private readonly authApiConfig = inject(AuthApiConfig);
  private readonly apiService = inject(ApiService);

  setNames(profile: { firstName: string; lastName: string }): Promise<unknown> {
    return firstValueFrom(this.apiService.post('/welcome', { profile }));
  }

  /**
   * The path comes from the configuration of the sign-in, unlike the others here, which are
   * written out.
   */
  setRole(role: { role: string; mode: UserLandlordMode | null }): Promise<unknown> {
    return firstValueFrom(this.apiService.put(this.authApiConfig.ROLE, role));
  }

  getProgress(): Observable<OnBoardingProgress> {
    return this.apiService.get<OnBoardingProgress>('/on_boarding');
  }

  /**
   * Without a scenario, just the step is sent.
   */
  setProgress(progress: { scenario?: string; step: string }, context?: HttpContext): Promise<unknown> {
    return firstValueFrom(this.apiService.put('/on_boarding', progress, { context }));
  }

  /** Those of an owner. */
  getProperties(context?: HttpContext): Observable<OwnedProperty[]> {
    // The host wraps the array: { list: [a, b] } becomes [a, b].
    return this.apiService.get<{ list: OwnedProperty[] }>('/on_boarding/properties', { context }).pipe(map(({ list }) => list));
  }

  finish(): Promise<unknown> {
    return firstValueFrom(this.apiService.put('/on_boarding/finish'));
  }

  /** Asks the landlord with that address to work together. */
  landlordConnect(payload: { email: string }): Promise<unknown> {
    return firstValueFrom(this.apiService.post('/contacts/invite', payload));
  }
}
