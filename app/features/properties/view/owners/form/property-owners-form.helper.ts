/*
 * Turns the state of the owners form into the body of the update request. The changes decide which
 * parts are sent, and the raw value supplies their content, so a touched distribution or fee goes
 * out whole while an untouched one stays undefined. Owners and notes are passed on as bare
 * changes.
 */
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import type { OwnershipChanges } from '../../../api/ownership';
import type { PropertyOwnersForm } from './property-owners.form';

type Form = PropertyOwnersForm['formGroup'];

export class PropertyOwnersFormHelper {
  /** What has changed in the form, under the names of the host. Some days follow others: they are in `value` alone. */
  static toBody({ owners, owner_notes, ...changed }: Entered<Form>, value: ReturnType<Form['getRawValue']>): OwnershipChanges {
    // Undefined when nothing in the group has changed, otherwise the full raw value, disabled
    // controls included. If just the amount was edited, the day and the start still go along.
    const flat = changed.flatDistribution && value.flatDistribution;
    const net = changed.netDistribution && value.netDistribution;
    const renewal = changed.renewalFee && value.renewalFee;
    const service = changed.serviceFee && value.serviceFee;
    // Unlike a distribution, a fee that is switched off still sends its kind and amount next to
    // the false flag.
    const fees = {
      is_renewal_fee_enabled: renewal?.isActive,
      renewal_fee_settings: renewal && { amount_type: renewal.amount_type, amount: renewal.amount },
      is_service_fee_enabled: service?.isActive,
      service_fee_settings: service && { amount_type: service.amount_type, amount: service.amount },
      management_fee_settings: {
        from_first_rent: changed.managementFirstRent && value.managementFirstRent,
        from_going_rent: changed.managementGoingRent && value.managementGoingRent,
      },
    };
    const hasFees = renewal || service || changed.managementFirstRent || changed.managementGoingRent;
    return {
      owners,
      owner_notes,
      is_flat_distribution: flat?.isActive,
      flat_distribution_recurring: flat?.isActive ? { amount: flat.amount, day: flat.day, start_date: flat.start_date } : undefined,
      is_net_distribution: net?.isActive,
      net_distribution_recurring: net?.isActive ? { day: net.day } : undefined,
      reserve_amount: net?.isActive ? net.amount : undefined,
      owner_settings: hasFees ? fees : undefined,
    };
  }
}
