/*
 * Sets up the two filters of the balance list, with options drawn from the label maps.
 */
import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { BalanceFraudStatus, BalanceType } from '../api/payment-balance';
import { balanceFraudStatusLabels, balanceTypeLabels } from '../api/payment-balance-labels';

/**
 * Type has Active as its default, so its neutral value All has to be chosen on purpose. Status has
 * no default and only suggests All.
 */
export const balanceListFilter = new ListFilter(
  {
    type: { label: $localize`Type`, options: transMapper(balanceTypeLabels), default: BalanceType.Active, neutral: BalanceType.All },
    status: {
      label: $localize`Status`,
      options: transMapper(balanceFraudStatusLabels),
      suggested: BalanceFraudStatus.All,
      neutral: BalanceFraudStatus.All,
    },
  },
  { searchKey: '' },
);
