/*
 * Answers yes or no about the fee settings of a lease, without keeping any state. Settings may be
 * null, missing or partial; the answer is then false.
 */
import { FeeBasis } from '@app/core/model/fee-basis';
import { FeeDailyType, FeeOnetimeType, type LateFeeSettings } from '../../api/late-fee';
import type { ManagementFeeSettings } from '../../api/management-fee';

type LateFees = Partial<LateFeeSettings> | null | undefined;
type ManagementFees = Partial<ManagementFeeSettings> | null | undefined;

/** Which fees a lease has, and of which kind. */
export class LeaseExtraFeeHelper {
  /**
   * Tells whether there is such a fee at all. The checks for its kind read `type_onetime_type`
   * alone, so a kind may still be set while the fee is off.
   */
  static readonly isOneTimeLateFee = (fees: LateFees) => !!fees?.type_onetime;
  static readonly isDailyLateFee = (fees: LateFees) => !!fees?.type_daily;
  static readonly isFixedOneTimeLateFee = (fees: LateFees) => fees?.type_onetime_type === FeeOnetimeType.Fixed;
  static readonly isOutstandingOneTimeLateFee = (fees: LateFees) => fees?.type_onetime_type === FeeOnetimeType.Outstanding;
  static readonly isRecurringOneTimeLateFee = (fees: LateFees) => fees?.type_onetime_type === FeeOnetimeType.Recurring;
  static readonly isFixedDailyLateFee = (fees: LateFees) => fees?.type_daily_type === FeeDailyType.Fixed;
  static readonly isOutstandingDailyLateFee = (fees: LateFees) => fees?.type_daily_type === FeeDailyType.Outstanding;
  /**
   * The first rent and the later ones have separate settings, so both, one or neither can be
   * active.
   */
  static readonly isFromFirstRentManagementFee = (fees: ManagementFees) => !!fees?.from_first_rent?.activate;
  static readonly isFromGoingRentManagementFee = (fees: ManagementFees) => !!fees?.from_going_rent?.activate;
  /**
   * Takes the kind of a single fee rather than the settings, so it serves both of them.
   */
  static readonly isRentManagementFee = (kind: FeeBasis | null | undefined) => kind === FeeBasis.Rent;
  static readonly isFlatManagementFee = (kind: FeeBasis | null | undefined) => kind === FeeBasis.Flat;
}
