import { SubAdminPermissionError } from './sub-admin-permission-error';

/** What team members are told who lack a right, or choose somebody who does. */
export const SubAdminPermissionErrorMessages: Record<SubAdminPermissionError, string> = {
  [SubAdminPermissionError.NoAccessToResource]: $localize`You do not have sufficient permissions to do this action. Please contact the main account administrator for details.`,
  [SubAdminPermissionError.NoAccessToProperty]: $localize`The selected assignee doesn't have access to the selected property.`,
};
