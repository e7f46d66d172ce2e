import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { firstValueFrom } from 'rxjs';
import type { ScreeningAddress } from './screening-request-body';

/** As far as it is known. */
export type KnownAddress = { [Part in keyof ScreeningAddress]?: string | null };

/** What the bureaus want to know of whoever orders a report, and of the home that it is about. */
export interface ScreeningParties {
  landlord: { first_name?: string | null; last_name?: string | null; phone?: string | null; address: KnownAddress };
  property: { id: number | string; address: KnownAddress };
}

@Injectable({ providedIn: 'root' })
export class ScreeningValidationApi {
  private readonly apiService = inject(ApiService);

  /** Refused with what is wrong, by field. */
  validate(parties: ScreeningParties): Promise<unknown> {
    return firstValueFrom(this.apiService.post('/screenings/validate_landlord', parties));
  }
}
