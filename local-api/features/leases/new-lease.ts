import { FeeBasis } from '@app/core/model/fee-basis';
import { LeaseInvoicingType, LeaseType } from '@app/features/leases/api/lease';
import type { LeaseStepInfo } from '@app/features/leases/api/lease-write';
import type { ManagementFeeSettings } from '@app/features/leases/api/management-fee';
import { FeeType, type ManagementFee } from '@app/features/properties/api/ownership';
import type { Rows } from '../../core/store';
import { ownerships } from '../properties/ownership';
import type { LeaseRow } from './leases';

export const noSteps: LeaseStepInfo = { residents: false, transactions: false, notification: false, insurance: false };
export const allSteps: LeaseStepInfo = { residents: true, transactions: true, notification: true, insurance: true };

export const emptyLease = {
  lease_type: LeaseType.Fixed,
  roommate_invoicing_type: LeaseInvoicingType.Combined,
  convert_type_after_end: 0,
  move_out_date: null,
  additional_occupants: [],
  options_utilities_payers: {},
  late_fee_settings: null,
  late_fee_grace_period: null,
  management_fee_settings: null,
  insurance_details: null,
  step_info: allSteps,
  activated_on: null,
  checked_on: null,
} satisfies Partial<LeaseRow>;

const ofLease = ({ activate, amount, amount_type }: ManagementFee) => ({
  ...{ activate, amount, amount_type: amount_type === FeeType.Percent ? FeeBasis.Rent : FeeBasis.Flat },
});

/** A new lease takes them over. From then on its own hold. */
export function managementFeesOf(propertyId: number, store: Rows): ManagementFeeSettings | null {
  const fees = store.by(ownerships, 'property_id', propertyId)[0]?.ownerSettings?.management_fee_settings;
  return fees ? { from_first_rent: ofLease(fees.from_first_rent), from_going_rent: ofLease(fees.from_going_rent) } : null;
}
