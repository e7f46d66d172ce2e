/*
 * Decides in which statuses a role may delete, edit or write about a request.
 * maintenancePermissionsOf looks the role up in one table and falls back to empty lists, so
 * callers can search the result without a null check.
 */
import { UserRole } from '@app/core/user/user-role';
import { MaintenanceStatus as Status } from './maintenance-terms';

export type MaintenanceAction = 'delete' | 'edit' | 'message';

/** In which statuses somebody may do what. */
export type MaintenancePermissions = Readonly<Record<MaintenanceAction, readonly Status[]>>;

const open = [Status.New, Status.InProgress, Status.InReview];
/** Nobody works on it any more. */
export const closedStatuses: readonly Status[] = [Status.Resolved, Status.Canceled, Status.Archived];
/**
 * Everything but Archived.
 */
const talkative = [...open, Status.Resolved, Status.Canceled];

/**
 * The account's landlord and its admins share this one object.
 */
const landlord: MaintenancePermissions = { delete: closedStatuses, edit: talkative, message: talkative };

/**
 * A role left out here may do nothing.
 */
const byRole: Partial<Record<UserRole, MaintenancePermissions>> = {
  [UserRole.Landlord]: landlord,
  [UserRole.LandlordAdmin]: landlord,
  [UserRole.Professional]: { delete: closedStatuses, edit: [...open, Status.Resolved], message: talkative },
  [UserRole.Tenant]: { delete: closedStatuses, edit: open, message: talkative },
};

const none: MaintenancePermissions = { delete: [], edit: [], message: [] };

/** The same for client and host. */
export const maintenancePermissionsOf = (role: UserRole | undefined): MaintenancePermissions => (role && byRole[role]) ?? none;
