/*
 * Maps the fraud status of a user to the text and colour of its mark. Columns use fraudStatusOf to
 * pick the key and fraudEStatus to look up the option.
 */
import { FraudStatus } from '@app/core/user/fraud-status';
import { fraudStatusLabels } from '@app/core/user/fraud-status-labels';
import type { EStatusOption } from '@app/ui/display/status/e-status-options';

/**
 * Typed as a Record, so a new FraudStatus does not compile until it has a colour.
 */
const colors: Record<FraudStatus, EStatusOption['color']> = {
  [FraudStatus.NotSure]: 'progress',
  [FraudStatus.Safe]: 'primary',
  [FraudStatus.Fraud]: 'danger',
  [FraudStatus.NoStatus]: 'inactive',
};

const option = (status: FraudStatus): EStatusOption => ({ text: fraudStatusLabels[status], color: colors[status] });

/** For the `status` of a column: nobody is without a mark. */
export const fraudStatusOf = ({ fraud_status }: { fraud_status?: FraudStatus | null }): FraudStatus => fraud_status || FraudStatus.NoStatus;

/**
 * Each option is built once here and shared by those who read it.
 */
export const fraudEStatus: Record<FraudStatus, EStatusOption> = {
  [FraudStatus.NotSure]: option(FraudStatus.NotSure),
  [FraudStatus.Safe]: option(FraudStatus.Safe),
  [FraudStatus.Fraud]: option(FraudStatus.Fraud),
  [FraudStatus.NoStatus]: option(FraudStatus.NoStatus),
};
