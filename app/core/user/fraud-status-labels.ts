/*
 * A localized label for each fraud status; the `Record` type makes a status without one a compile
 * error.
 */
import { FraudStatus } from './fraud-status';

export const fraudStatusLabels: Record<FraudStatus, string> = {
  [FraudStatus.NotSure]: $localize`Not sure yet`,
  [FraudStatus.Safe]: $localize`Safe`,
  [FraudStatus.Fraud]: $localize`Fraud`,
  [FraudStatus.NoStatus]: $localize`No status`,
};
