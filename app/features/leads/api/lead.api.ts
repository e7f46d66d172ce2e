import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { firstValueFrom } from 'rxjs';

export class LeadApiConfig {
  static readonly CREATE = (profileId: string) => `/user_renter_profiles/${encodeURIComponent(profileId)}/lead`;
}

@Injectable({ providedIn: 'root' })
export class LeadApi {
  private readonly apiService = inject(ApiService);

  /** From the public profile of a renter. */
  createLeadFromTenantPublic(profileId: string): Promise<{ lead_id: number }> {
    return firstValueFrom(this.apiService.put(LeadApiConfig.CREATE(profileId)));
  }
}
