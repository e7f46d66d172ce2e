/** What can be imported from a spreadsheet. */
export enum ImportEntity {
  Property = 'property',
  Clients = 'clients',
  Owners = 'owners',
  Professionals = 'professionals',
  Tenants = 'tenants',
}
