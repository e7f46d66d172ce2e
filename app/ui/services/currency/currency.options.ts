/** The currencies that code names; the list of all is that of the browser. */
export enum Currency {
  USA = 'USD',
  Canada = 'CAD',
  UnitedKingdom = 'GBP',
}
