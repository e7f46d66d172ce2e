/** Addresses of the API host that several legacy services ask. */
export class CoreApiUrls {
  /**
   * Paths without a host: `HttpService` puts `externalApiUrl` in front, so each starts with a
   * slash. Entries that depend on a value are functions and have to be called.
   */
  static readonly urls = {
    PACKAGE_OPTIONS: '/auth/user/options',
    FILE_SIZES: '/files/sizes',
    DEVICES: '/devices',
    DEVICES_PUSH: '/devices/push',
    FILE_UPLOAD: '/files',
    FILE_SORT: '/files/sorting',
    // The token goes into the path as it is, so it must already fit into one segment.
    FILE_REMOVE: (token: string) => `/files/token/${token}`,
    FILE_CROP: (token: string) => `/files/crop/${token}`,
    GEO_AUTOCOMPLETE: '/geocode/autocomplete',
    GEO_PLACE: '/geocode/place',
    LANDLORD_UNITS: '/landlord/units',
    LANDLORD_PROPERTY: '/landlord/property',
    LANDLORD_CATEGORY_ASSOCIATIONS: '/landlord/workorders/category_associations',
    LANDLORD_EQUIPMENT_FILTER: '/landlord/equipment/filter',
    LANDLORD_UNIT_FILTER: '/landlord/property/units/filter',
    LANDLORD_PROFESSIONALS_FILTER: '/landlord/professionals/filter',
    LANDLORD_OWNERS_FILTER: '/landlord/owners/filter',
    LANDLORD_LISTINGS_FILTER: '/landlord/listings/filter',
    // Without an argument this gives `/landlord/property/filter`; the two below have no default
    // role.
    PROPERTY_FILTER: (role = 'landlord') => `/${role}/property/filter`,
    LEASES_FILTER: (role: string) => `/${role}/leases/filter`,
    ACCOUNTS_FILTER: (role: string) => `/${role}/transactions/accounts`,
    COUNTERS: '/counters',
    CONFIRMATION: '/common/confirmation',
    CONFIRMATION_APPROVE: '/common/confirmation/approve',
  };
}
