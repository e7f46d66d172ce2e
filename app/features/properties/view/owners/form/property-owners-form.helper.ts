import type { OwnershipChanges } from '../../../api/ownership';
import type { Property } from '../../../api/property';
import type { OwnerContact } from '../../property.state';
import type { PropertyOwnersForm } from './property-owners.form';

type FormValue = ReturnType<PropertyOwnersForm['formGroup']['getRawValue']>;

export class PropertyOwnersFormHelper {
  /** What is off stays as the property has it. */
  static transformFormValue(value: FormValue, property: Property, contacts: readonly OwnerContact[]): OwnershipChanges {
    const { flatDistribution: flat, netDistribution: net, renewalFee, serviceFee } = value;
    const ownerSettings = {
      id: property.ownerSettings?.id,
      is_renewal_fee_enabled: renewalFee.isActive,
      renewal_fee_settings: { amount_type: renewalFee.amount_type, amount: renewalFee.amount },
      is_service_fee_enabled: serviceFee.isActive,
      service_fee_settings: { amount_type: serviceFee.amount_type, amount: serviceFee.amount },
      management_fee_settings: { from_first_rent: value.managementFirstRent, from_going_rent: value.managementGoingRent },
    };
    return {
      id: Number(property.id),
      owners: value.owners.map((owner) => ({ ...owner, user: contacts.find(({ id }) => Number(id) === Number(owner.owner_id)) })),
      is_assign_owners: value.owners.length > 0,
      owner_notes: value.owner_notes,
      is_flat_distribution: flat.isActive,
      flatDistributionRecurring: flat.isActive
        ? { amount: flat.amount, day: flat.day, start_date: flat.start_date }
        : property.flatDistributionRecurring,
      is_net_distribution: net.isActive,
      netDistributionRecurring: net.isActive ? { day: net.day } : property.netDistributionRecurring,
      reserve_amount: net.isActive ? net.amount : property.reserve_amount,
      ownerSettings,
      owner_settings: ownerSettings,
    };
  }
}
