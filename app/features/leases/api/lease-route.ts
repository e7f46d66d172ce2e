/*
 * Builds the addresses of the lease pages below a property and its unit. The other routes extend
 * `Main`, directly or through `Classic`, so a change there moves them all.
 */
import { BaseRoute } from '@app/core/links/base-route';

type Id = number | string;

/** From a home. Those from a tenant are in `TenantRoute`. */
export class LeaseRoute extends BaseRoute {
  static readonly Main = (propertyId: Id, unitId: Id) => BaseRoute.buildURL('/property', propertyId, 'units', unitId, 'leases');
  static readonly Scenario = (propertyId: Id, unitId: Id) => BaseRoute.buildURL(LeaseRoute.Main(propertyId, unitId), 'scenario');
  static readonly Wizard = (propertyId: Id, unitId: Id) => BaseRoute.buildURL(LeaseRoute.Main(propertyId, unitId), 'wizard');
  static readonly Classic = (propertyId: Id, unitId: Id) => BaseRoute.buildURL(LeaseRoute.Main(propertyId, unitId), 'classic');
  /**
   * Hangs below `Classic`, so "classic" stands before the lease's id, whereas `RentEdit` puts the
   * id right after "leases".
   */
  static readonly Renew = (propertyId: Id, unitId: Id, id: Id) => BaseRoute.buildURL(LeaseRoute.Classic(propertyId, unitId), id, 'renew');
  static readonly RentEdit = (propertyId: Id, unitId: Id, id: Id) =>
    BaseRoute.buildURL(LeaseRoute.Main(propertyId, unitId), id, 'rent_edit');
}
