/*
 * Sends the requests that concern one lead: reading, creating, changing and deleting it, opening
 * its thread and inviting it to apply. Paths are built on the endpoint of the list. Reading gives
 * an Observable, while the other methods subscribe at once through `firstValueFrom` and give a
 * promise that rejects when the request fails.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { Changes } from '@app/core/http/list-changes';
import { inBackground } from '@app/core/http/request-context';
import { type Observable, firstValueFrom } from 'rxjs';
import type { Lead } from './lead';
import type { LeadStatus, LeadType } from './lead-terms';
import { LeadApiConfig } from './lead.api';

type Id = number | string;

export class LeadItemApiConfig {
  static readonly ITEM = (id: Id) => `${LeadApiConfig.ENDPOINT}/${id}`;
  /**
   * For the id 7 this is `/leads/7/thread`.
   */
  static readonly THREAD = (id: Id) => `${LeadItemApiConfig.ITEM(id)}/thread`;
  static readonly INVITE = (id: Id) => `${LeadItemApiConfig.ITEM(id)}/invite`;
}

/**
 * The ids of listings are strings here, but `LeadInvitation` takes a number.
 */
export type LeadFields = Pick<Lead, 'category' | 'email' | 'name' | 'phone' | 'type'> & { listing_ids: string[] };

export interface LeadInvitation {
  email: string;
  listing_id: number;
}

@Injectable({ providedIn: 'root' })
export class LeadItemApi {
  private readonly apiService = inject(ApiService);

  /** From then on it counts as read. */
  getItem(id: Id): Observable<Lead> {
    return this.apiService.get(LeadItemApiConfig.ITEM(id));
  }

  createItem(lead: Partial<LeadFields>): Promise<Lead> {
    return firstValueFrom(this.apiService.post<Lead>(LeadApiConfig.ENDPOINT, lead));
  }

  /**
   * Unlike `changeType` and `invite`, this runs in the background only if the caller passes such a
   * context.
   */
  updateItem(id: Id, changes: Changes<LeadFields>, context?: HttpContext): Promise<Lead> {
    return firstValueFrom(this.apiService.patch<Lead>(LeadItemApiConfig.ITEM(id), changes, { context }));
  }

  changeStatus(id: Id, status: LeadStatus): Promise<Lead> {
    return firstValueFrom(this.apiService.patch<Lead>(LeadItemApiConfig.ITEM(id), { status }));
  }

  /**
   * The default is evaluated anew for each call, so calls don't share a context.
   */
  changeType(id: Id, type: LeadType, context = inBackground()): Promise<Lead> {
    return firstValueFrom(this.apiService.patch<Lead>(LeadItemApiConfig.ITEM(id), { type }, { context }));
  }

  async delete(id: Id): Promise<void> {
    await firstValueFrom(this.apiService.delete(LeadItemApiConfig.ITEM(id)));
  }

  createThread(id: Id): Promise<{ id: number }> {
    return firstValueFrom(this.apiService.post<{ id: number }>(LeadItemApiConfig.THREAD(id)));
  }

  async invite(id: Id, invitation: LeadInvitation, context = inBackground()): Promise<true> {
    await firstValueFrom(this.apiService.post(LeadItemApiConfig.INVITE(id), invitation, { context }));
    // Reached only after the request has succeeded. The body of the answer is dropped.
    return true;
  }
}
