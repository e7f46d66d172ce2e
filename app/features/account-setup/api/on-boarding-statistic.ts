/** The first things to do with the service, in their order. */
export enum OnBoardingStatisticEntryName {
  Property = 'property',
  TenantContacts = 'tenant_contacts',
  Leases = 'leases',
  Verificaiton = 'verification',
  OnlinePayments = 'online_payments',
  Listings = 'listings',
  OwnerContacts = 'owner_contacts',
}

/**
 * The store shows the checklist under Active alone; closing it sends Closed.
 */
export enum OnBoardingStatisticStatus {
  Active = 'active',
  Closed = 'closed',
}

export interface OnBoardingStatisticStep {
  type: OnBoardingStatisticEntryName;
  is_passed: boolean;
}

/**
 * A whole number from 0 to 100: 2 passed of 7 is 28.57, so 29. An empty list is divided by 1 and
 * gives 0 instead of NaN.
 */
export const passedPercentage = (steps: readonly OnBoardingStatisticStep[]): number =>
  Math.round((steps.filter((step) => step.is_passed).length * 100) / (steps.length || 1));

/**
 * True for an empty list as well, so callers check the length where that matters.
 */
export const areAllPassed = (steps: readonly OnBoardingStatisticStep[]): boolean => steps.every((step) => step.is_passed);

export interface OnBoardingStatistic {
  status: OnBoardingStatisticStatus;
  steps: OnBoardingStatisticStep[];
}
