import { FeeBasis } from '@app/core/model/fee-basis';
import { DwellingType } from '@app/features/insurance/api/insurance-terms';
import { LeaseInvoicingType, LeaseType } from '@app/features/leases/api/lease';
import type { LeaseStepInfo } from '@app/features/leases/api/lease-write';
import type { ManagementFeeSettings } from '@app/features/leases/api/management-fee';
import { type Fee, FeeType, type ManagementFee } from '@app/features/properties/api/ownership';
import { UnitType } from '@app/features/properties/api/unit-terms';
import type { Rows } from '../../core/store';
import { ownerships } from '../properties/ownership';
import { units } from '../properties/properties';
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
  previous_id: null,
  application_id: null,
  former_terms: null,
  renewal_fee: null,
  increase_rent: null,
  later_late_fees: null,
} satisfies Partial<LeaseRow>;

const dwellings: Partial<Record<number, DwellingType>> = {
  [UnitType.SingleUnit]: DwellingType.SingleFamily,
  [UnitType.Villa]: DwellingType.SingleFamily,
  [UnitType.TownHouse]: DwellingType.TownHouse,
};

/** What is known of the home. Forms ask for the rest of the insurance when the tenants have to be insured. */
export function termsOfHome(unitId: number, store: Rows): Pick<LeaseRow, 'insurance_details' | 'options_utilities_payers'> {
  const unit = store.find(units, unitId)!;
  return {
    insurance_details: {
      dwellingType: dwellings[unit.type!] ?? DwellingType.Apartment,
      isMobileHome: unit.insurance_is_mobile_home,
      lossPayee: null,
      constructionTypeMasonry: unit.insurance_is_construction_type_masonry,
    },
    options_utilities_payers: unit.options_utilities_payers,
  };
}

const ofLease = ({ activate, amount, amount_type }: ManagementFee) => ({
  activate,
  amount,
  amount_type: amount_type === FeeType.Percent ? FeeBasis.Rent : FeeBasis.Flat,
});

/** What its owners pay for each renewal. */
export function renewalFeeOf(propertyId: number, store: Rows): Fee | null {
  const settings = store.by(ownerships, 'property_id', propertyId)[0]?.ownerSettings;
  return settings?.is_renewal_fee_enabled ? settings.renewal_fee_settings : null;
}

/** A new lease takes them over. From then on its own hold. */
export function managementFeesOf(propertyId: number, store: Rows): ManagementFeeSettings | null {
  const fees = store.by(ownerships, 'property_id', propertyId)[0]?.ownerSettings?.management_fee_settings;
  return fees ? { from_first_rent: ofLease(fees.from_first_rent), from_going_rent: ofLease(fees.from_going_rent) } : null;
}
