/*
 * Reads the events and the staff who can be set on them, and writes changes back. Reading gives
 * observables, writing gives promises that resolve with the event as the service answers it.
 * Changes to the addresses take the longer way through changeEmails, which reads the event first
 * and then hands over to updateEvent.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { type Observable, firstValueFrom } from 'rxjs';
import type { StaffUser, SystemEvent } from './system-event';

type Id = number | string;

export class EventApiConfig {
  static readonly endpoint = '/admin/events';
  static readonly ITEM = (id: Id) => `${EventApiConfig.endpoint}/${id}`;
  static readonly ADMINS = '/admin/events/admins';
}

@Injectable({ providedIn: 'root' })
export class EventApi {
  private readonly apiService = inject(ApiService);

  getList(): Observable<SystemEvent[]> {
    return this.apiService.get(EventApiConfig.endpoint);
  }

  getItem(id: Id): Observable<SystemEvent> {
    return this.apiService.get(EventApiConfig.ITEM(id));
  }

  getAdmins(): Observable<StaffUser[]> {
    return this.apiService.get(EventApiConfig.ADMINS);
  }

  updateEvent(id: Id, changes: Partial<Pick<SystemEvent, 'emails' | 'is_enabled' | 'user_id'>>): Promise<SystemEvent> {
    return firstValueFrom(this.apiService.put<SystemEvent>(EventApiConfig.ITEM(id), changes));
  }

  /** The list goes back whole: read just before, it holds what a colleague has added meanwhile. */
  async changeEmails(id: Id, change: (emails: readonly string[]) => readonly string[]): Promise<SystemEvent> {
    const { emails } = await firstValueFrom(this.getItem(id));
    // The result of change replaces the whole list, so it must hold the addresses that stay. The
    // set drops exact repeats: a, b, a becomes a, b.
    return this.updateEvent(id, { emails: [...new Set(change(emails))] });
  }
}
