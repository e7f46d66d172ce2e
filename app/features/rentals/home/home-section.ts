/** `tab` of the home page. */
export enum TenantHomeSection {
  Applications = 'applications',
  Outstanding = 'outstanding',
  Rentals = 'rentals',
  Utilities = 'utilities',
  Inspections = 'inspections',
}
