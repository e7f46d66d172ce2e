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

export enum OnBoardingStatisticStatus {
  Active = 'active',
  Closed = 'closed',
}

export interface OnBoardingStatisticStep {
  type: OnBoardingStatisticEntryName;
  is_passed: boolean;
}

export interface OnBoardingStatistic {
  status: OnBoardingStatisticStatus;
  steps: OnBoardingStatisticStep[];
}
