/** Where a tenant's policy comes from. */
export enum InsuranceProvider {
  /** Any other company. The tenant has entered it. */
  Other = 0,
  /** Bought here. */
  Assurant = 1,
  Request = 2,
  CopyAssurant = 3,
}

/** As the insurer asks for it. */
export enum DwellingType {
  Apartment = 'A',
  SingleFamily = 'S',
  TownHouse = 'T',
}
