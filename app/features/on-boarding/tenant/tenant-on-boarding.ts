import { OnBoardingRoute } from '../api/on-boarding-route';
import type { OnBoardingProgress } from '../api/on-boarding.api';
import { OnBoardingState } from '../on-boarding-state';

export enum TenantOnBoardingScenario {
  /** Is offered a search for a new home. */
  Promo = 'promo',
  /** Was invited by a landlord. */
  Invite = 'invite',
}

/** The steps of the search, which are its categories too. */
export enum OnBoardingPromoWizardStep {
  Location = 'location',
  RentalType = 'rental_type',
  RentalCriteria = 'rental_criteria',
}

/** Of whoever doesn't look for a home. */
export const CONNECT_STEP = 'connect';

const page = (name: string) => OnBoardingRoute.buildURL(OnBoardingRoute.Main, 'tenant', name);

export class TenantOnBoardingRoute {
  static readonly NewPlace = page('new_place');
  static readonly PromoWizard = OnBoardingRoute.Progress('tenant');
  static readonly PromoConnect = page('connect');
}

/** Where a tenant goes on. */
export function nextTenantState({ inviter, scenario, step }: OnBoardingProgress): string | { state: string; params: object } {
  if (Object.values<string>(OnBoardingPromoWizardStep).includes(step))
    return { state: OnBoardingState.Wizard, params: { categoryId: step } };
  if (step === CONNECT_STEP) return OnBoardingState.PromoConnect;
  return inviter && scenario !== TenantOnBoardingScenario.Promo ? OnBoardingState.Welcome : OnBoardingState.PromoNewPlace;
}
