/*
 * Before work lands, tells each account with a changed property, unit or lease that its properties
 * have changed.
 */
import { PropertyEvent } from '@app/features/properties/api/property-event';
import { beforeLanding } from '../../core/feature';
import { tellAccounts } from '../../core/tell-accounts';
import { leases } from '../leases/leases';
import { properties, units } from './properties';

/** Open lists show who lives where. */
export const toldProperties = beforeLanding((work) => {
  // Several changes may belong to one account; the Set names it once.
  const changed = [...work.changed(properties), ...work.changed(units), ...work.changed(leases)];
  tellAccounts(work, new Set(changed.map(({ accountId }) => accountId)), 'properties', PropertyEvent.Changed);
});
