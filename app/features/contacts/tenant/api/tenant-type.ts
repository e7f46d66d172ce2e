/** Whether somebody lives in one of the landlord's homes. */
export enum TenantType {
  MovedIn = 'moved_in',
  NoLease = 'no_lease',
}

export enum TenantTab {
  Applications = 'applications',
  Insurance = 'insurance',
  Leases = 'leases',
  Profile = 'profile',
  Requests = 'requests',
  Reports = 'reports',
  Transactions = 'transactions',
}
