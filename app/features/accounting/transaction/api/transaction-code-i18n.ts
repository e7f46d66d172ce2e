import { SubAdminPermissionError } from '@app/core/permissions/sub-admin-permission-error';
import { PERMISSION_TOOLTIP } from '@app/ui/permissions/permission-tooltip.directive';
import type { TransactionCode } from './transaction-code';
import { transactionReasonI18n } from './transaction-labels';

/** Why an action is off: for `actionRuleI18n`, by the code of its rule. */
export const transactionCodeI18n: Record<TransactionCode | SubAdminPermissionError, string> = {
  ...transactionReasonI18n,
  [SubAdminPermissionError.NoAccessToProperty]: PERMISSION_TOOLTIP,
  [SubAdminPermissionError.NoAccessToResource]: PERMISSION_TOOLTIP,
};
