import { Injectable, inject } from '@angular/core';
import { OnBoardingApi } from '../api/on-boarding.api';

@Injectable({ providedIn: 'root' })
export class LandlordInviteService {
  private readonly onBoardingApi = inject(OnBoardingApi);
  private readonly invited = new Set<string>();

  /** Once, however often the user comes back to it, or what follows has to be tried again. */
  async invite(email: string): Promise<void> {
    if (this.invited.has(email)) return;
    await this.onBoardingApi.landlordConnect({ email });
    this.invited.add(email);
  }
}
