import { FeeBasis } from '@app/core/model/fee-basis';
import { type Amount, percentage } from '@app/core/model/money';

export interface LeaseManagementFee {
  activate: boolean;
  amount?: number | null;
  /** `Rent`: in percent of it. */
  amount_type?: FeeBasis | null;
}

/** What a property manager charges with the first rent, and with each later one. */
export interface ManagementFeeSettings {
  from_first_rent: LeaseManagementFee;
  from_going_rent: LeaseManagementFee;
}

export const getManagementFee = (fee: LeaseManagementFee | null | undefined, rent: Amount): number => {
  if (!fee?.activate || !fee.amount) return 0;
  return fee.amount_type === FeeBasis.Rent ? percentage(rent, fee.amount) : fee.amount;
};
