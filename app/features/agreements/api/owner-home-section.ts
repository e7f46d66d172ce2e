/** What stands behind the tabs of an owner's home, as the address names it. */
export enum OwnerHomeSection {
  Outstanding = 'outstanding',
  Properties = 'properties',
  Agreements = 'agreements',
}
