import { safePath } from '@app/core/http/safe-address';
import { TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import { PropertyUnitRoute } from '@app/features/properties/api/property-route';
import type { RawParams } from '@uirouter/core';

/** Where the form of a lease leads back: to where the user came from, else to the tenant or the home of its address. */
export const getLeaseExitLink = ({ id, property_id, unit_id, redirectUrl }: RawParams): string =>
  safePath(redirectUrl) ?? (id ? TenantRoute.View(id) : PropertyUnitRoute.View(property_id, unit_id));
