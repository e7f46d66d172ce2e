/*
 * Sends the requests that read, invite, change and delete a landlord's team members or assign them
 * to a property. The paths come from one class of static members, where longer ones build on
 * shorter ones. Reading hands on an observable for the caller to subscribe to, while the other
 * methods subscribe at once and return a promise.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { Changes, ListChanges } from '@app/core/http/list-changes';
import { withoutBar } from '@app/core/http/request-context';
import { type Observable, firstValueFrom, map } from 'rxjs';
import type { TeamMember } from './team-member';

type Id = number | string;

export class TeamManagementEndpoints {
  static readonly ENDPOINT = '/landlord/team';
  static readonly ITEM = (id: Id) => `${TeamManagementEndpoints.ENDPOINT}/${id}`;
  /**
   * For id 7 this gives /landlord/team/7/confirmation/resend.
   */
  static readonly RESEND = (id: Id) => `${TeamManagementEndpoints.ITEM(id)}/confirmation/resend`;
  /**
   * Doesn't build on ENDPOINT: for property 12 it gives /team/members/property/12/assign.
   */
  static readonly ASSIGN = (propertyId: Id) => `/team/members/property/${propertyId}/assign`;
}

/** The landlord's own team. */
@Injectable({ providedIn: 'root' })
export class TeamManagementApi {
  private readonly apiService = inject(ApiService);

  list(): Observable<TeamMember[]> {
    // The answer wraps the members in an object; callers get the bare array.
    return this.apiService.get<{ list: TeamMember[] }>(TeamManagementEndpoints.ENDPOINT).pipe(map(({ list }) => list));
  }

  invite(data: Partial<TeamMember>): Promise<TeamMember> {
    return firstValueFrom(this.apiService.post<TeamMember>(TeamManagementEndpoints.ENDPOINT, data, { context: withoutBar() }));
  }

  resend(id: Id): Promise<unknown> {
    return firstValueFrom(this.apiService.post(TeamManagementEndpoints.RESEND(id)));
  }

  update(data: Changes<TeamMember>, id: Id): Promise<TeamMember> {
    return firstValueFrom(this.apiService.put<TeamMember>(TeamManagementEndpoints.ITEM(id), data, { context: withoutBar() }));
  }

  delete(id: Id): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(TeamManagementEndpoints.ITEM(id)));
  }

  assignToProperty(propertyId: Id, memberIds: readonly number[] | ListChanges<number>): Promise<unknown> {
    // Plain ids and a set of changes travel under the same key, user_ids.
    return firstValueFrom(
      this.apiService.put(TeamManagementEndpoints.ASSIGN(propertyId), { user_ids: memberIds }, { context: withoutBar() }),
    );
  }
}
