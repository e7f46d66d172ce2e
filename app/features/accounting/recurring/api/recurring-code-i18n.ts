import { SubAdminPermissionError } from '@app/core/permissions/sub-admin-permission-error';
import { PERMISSION_TOOLTIP } from '@app/ui/permissions/permission-tooltip.directive';
import { recurringReasonI18n } from './recurring-labels';

/** Why an action is off, by the code of its rule. */
export const recurringCodeI18n = {
  ...recurringReasonI18n,
  [SubAdminPermissionError.NoAccessToProperty]: PERMISSION_TOOLTIP,
  [SubAdminPermissionError.NoAccessToResource]: PERMISSION_TOOLTIP,
};
