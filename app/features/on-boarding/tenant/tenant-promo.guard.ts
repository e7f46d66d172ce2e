/*
 * Closes a page to tenants in the promo scenario and gives the base guard the new-place question
 * as the other destination. A tenant with any other scenario, or none, passes.
 */
import { Injectable } from '@angular/core';
import type { OnBoardingProgress } from '../api/on-boarding.api';
import { OnBoardingState } from '../on-boarding-state';
import { OnBoardingProgressGuard } from '../on-boarding.guards';
import { TenantOnBoardingScenario } from './tenant-on-boarding';

/** Whoever is offered a search has no invitation to see. */
@Injectable({ providedIn: 'root' })
export class TenantPromoGuard extends OnBoardingProgressGuard {
  protected readonly otherwise = OnBoardingState.PromoNewPlace;

  protected isOpen({ scenario }: OnBoardingProgress): boolean {
    return scenario !== TenantOnBoardingScenario.Promo;
  }
}
