/*
 * Adds, changes and deletes the calls and meetings logged for leads. Both kinds go through the
 * private `add` and `update`, which differ only in path and type, while deletions send their
 * request directly. Additions and changes run in the background unless the caller passes another
 * context.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { Changes } from '@app/core/http/list-changes';
import { inBackground } from '@app/core/http/request-context';
import { firstValueFrom } from 'rxjs';
import type { LeadCall, LeadMeeting } from './lead';
import { LeadApiConfig } from './lead.api';

export class LeadTimelineApiConfig {
  /**
   * Calls have a path of their own, not one below their lead: the call 5 is at `/leads/calls/5`.
   */
  static readonly CALLS = `${LeadApiConfig.ENDPOINT}/calls`;
  static readonly MEETINGS = `${LeadApiConfig.ENDPOINT}/meetings`;
}

/** What landlords log of their talks. */
@Injectable({ providedIn: 'root' })
export class LeadTimelineApi {
  private readonly apiService = inject(ApiService);

  /**
   * The path doesn't name the lead, so `lead_id` has to be in `call`. As the type is partial, the
   * compiler doesn't ask for it.
   */
  addCall(call: Partial<LeadCall>, context = inBackground()): Promise<LeadCall> {
    return this.add(LeadTimelineApiConfig.CALLS, call, context);
  }

  updateCall(id: number, changes: Changes<LeadCall>, context = inBackground()): Promise<LeadCall> {
    return this.update(`${LeadTimelineApiConfig.CALLS}/${id}`, changes, context);
  }

  /**
   * Takes no context, so unlike the additions and changes it isn't marked as running in the
   * background.
   */
  deleteCall(id: number): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(`${LeadTimelineApiConfig.CALLS}/${id}`));
  }

  addMeeting(meeting: Partial<LeadMeeting>, context = inBackground()): Promise<LeadMeeting> {
    return this.add(LeadTimelineApiConfig.MEETINGS, meeting, context);
  }

  updateMeeting(id: number, changes: Changes<LeadMeeting>, context = inBackground()): Promise<LeadMeeting> {
    return this.update(`${LeadTimelineApiConfig.MEETINGS}/${id}`, changes, context);
  }

  deleteMeeting(id: number): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(`${LeadTimelineApiConfig.MEETINGS}/${id}`));
  }

  private add<Logged>(path: string, logged: Partial<Logged>, context: HttpContext): Promise<Logged> {
    return firstValueFrom(this.apiService.post<Logged>(path, logged, { context }));
  }

  private update<Logged>(path: string, changes: Changes<Logged>, context: HttpContext): Promise<Logged> {
    return firstValueFrom(this.apiService.patch<Logged>(path, changes, { context }));
  }
}
