/** What can be imported from a spreadsheet. */
export enum ImportEntity {
  Property = 'property',
  Clients = 'clients',
  Owners = 'owners',
  Professionals = 'professionals',
  Tenants = 'tenants',
}

/** Why no new import may begin now. */
export enum ImportForbidReason {
  ImportInProgress = 'import_in_progress',
  GeocodeLimited = 'geocode_limited',
}
