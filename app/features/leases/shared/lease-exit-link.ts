import { TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import { PropertyUnitRoute } from '@app/features/properties/api/property-route';
import type { RawParams } from '@uirouter/core';

/** Where the form of a lease leads whoever has opened it from outside: to the tenant or the home of its address. */
export const getLeaseExitLink = ({ id, property_id, unit_id }: RawParams): string =>
  id ? TenantRoute.View(id) : PropertyUnitRoute.View(property_id, unit_id);
