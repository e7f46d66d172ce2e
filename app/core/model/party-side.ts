/**
 * Names the two sides, landlord and tenant, by their lowercase words.
 */
export enum PartySide {
  Landlord = 'landlord',
  Tenant = 'tenant',
}
