/** A fixed amount, or a share of the rent. */
export enum FeeBasis {
  Flat = 'flat',
  Rent = 'rent',
}
