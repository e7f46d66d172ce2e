/**
 * Builds the API paths of properties and units and keeps their resource type names. Paths below a
 * record are composed from `ITEM`, so a change there carries through: `SPECS(7)` gives
 * `/property/7/specs`.
 */
type Id = number | string;

export class PropertyEndpoints {
  static readonly TYPE = 'property';
  static readonly META = 'property_meta';
  /**
   * Plural, unlike the singular path in `CREATE` and `ITEM`.
   */
  static readonly ENDPOINT = '/properties';
  /** The older list. */
  static readonly DEPRECATED_ENDPOINT = '/property';
  static readonly CREATE = '/property';
  static readonly ITEM = (id: Id) => `/property/${id}`;
  static readonly SPECS = (id: Id) => `${PropertyEndpoints.ITEM(id)}/specs`;
  static readonly FINANCIALS = (id: Id) => `${PropertyEndpoints.ITEM(id)}/financials`;
  /** Its payments by month. */
  static readonly FINANCES = (id: Id) => `${PropertyEndpoints.ITEM(id)}/finances`;
  static readonly UTILITIES = (id: Id) => `${PropertyEndpoints.ITEM(id)}/utilities`;
  static readonly ARCHIVE = (id: Id) => `${PropertyEndpoints.ITEM(id)}/archive`;
}

export class UnitEndpoints {
  static readonly TYPE = 'units';
  static readonly ENDPOINT = '/units';
  static readonly ITEM = (id: Id) => `/units/${id}`;
  /**
   * The same function as `ITEM`, and it must stand after it, because static fields are initialised
   * in order.
   */
  static readonly UPDATE = UnitEndpoints.ITEM;
  static readonly UTILITIES = (id: Id) => `${UnitEndpoints.ITEM(id)}/utilities`;
  static readonly SPECS = (id: Id) => `${UnitEndpoints.ITEM(id)}/specs`;
}
