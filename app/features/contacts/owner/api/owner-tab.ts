/**
 * Four lower-case string values for the tabs of an owner.
 */
export enum OwnerTab {
  Profile = 'profile',
  Transactions = 'transactions',
  Properties = 'properties',
  Agreements = 'agreements',
}
