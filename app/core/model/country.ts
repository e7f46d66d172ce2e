/** The codes in the `country` fields of users and properties. */
export enum Country {
  USA = 'US',
  Canada = 'CA',
  UnitedKingdom = 'GB',
  VirginIslandsUSA = 'VI',
}
