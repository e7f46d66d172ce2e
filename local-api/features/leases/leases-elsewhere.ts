import { OnBoardingStatisticEntryName } from '@app/features/account-setup/api/on-boarding-statistic';
import { PropertyType } from '@app/features/properties/api/property-terms';
import type { Call } from '../../core/call';
import { routes } from '../../core/feature';
import { setupStep } from '../account-setup/setup-step.part';
import { fullAddress, properties, units } from '../properties/properties';
import { isCurrent } from './lease-status';
import { type LeaseRow, leases } from './leases';
import { sharedLeases } from './shared-with';

export const leaseStep = setupStep(OnBoardingStatisticEntryName.Leases, ({ me, store }) =>
  store.by(leases, 'accountId', me.accountId).some(({ activated_on }) => activated_on),
);

/** Where somebody lives, or is about to, as far as the landlord shares it. The last one who moves in counts. */
function rentalOf(call: Call): LeaseRow | undefined {
  return sharedLeases(call)
    .filter((lease) => isCurrent(lease, call))
    .sort((one, other) => other.rent_from.localeCompare(one.rent_from))[0];
}

export const rentalRoutes = routes((api) =>
  api.get('/tenant/rentals/current', (call) => {
    const lease = rentalOf(call);
    if (!lease) {
      call.answerHeaders['content-type'] = 'application/json';
      return 'null';
    }
    // It belongs to the landlord: the tenant learns no more than where it is.
    const property = call.store.find(properties, lease.property_id)!;
    const unit = property.type === PropertyType.Multi ? { name: call.store.find(units, lease.unit_id)!.name } : null;
    return { id: lease.id, property: { name: property.name, fullAddress: fullAddress(property) }, unit };
  }),
);
