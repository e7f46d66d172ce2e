/*
 * Reads the figures of one user and saves their social links, each as a promise for the first
 * answer of a request. A failed request rejects that promise, so callers have to deal with it.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { UserRole } from '@app/core/user/user-role';
import { firstValueFrom } from 'rxjs';
import type { SocialLinks, UserStats } from './user-stats';

/** How a user has come, as a file. */
export const acquisitionExport = (id: number): string => `/admin/users/${id}/acquisition`;

@Injectable({ providedIn: 'root' })
export class UserStatsApi {
  private readonly apiService = inject(ApiService);

  /** Members of a team are read as landlords. */
  getStats({ id, role }: { id: string; role: string }): Promise<UserStats> {
    // The same mapping as in `UserProfileRoute`; any other role goes into the path unchanged.
    const segment = role === UserRole.LandlordAdmin ? UserRole.Landlord : role;
    return firstValueFrom(this.apiService.get<UserStats>(`/admin/users/stats/${segment}/${id}`));
  }

  editSocial(id: number, links: SocialLinks): Promise<void> {
    return firstValueFrom(this.apiService.put<void>(`/admin/users/${id}/social_media`, links));
  }
}
