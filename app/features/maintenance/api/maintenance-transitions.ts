import { type UserRole, UserRoleHelper } from '@app/core/user/user-role';
import { maintenancePermissionsOf } from './maintenance-permissions';
import { MaintenanceStatus as Status } from './maintenance-terms';

const { New, InProgress, InReview, Resolved, Canceled, Archived } = Status;

/** Archived is missing: who may choose it does so from anywhere. */
const transitions: Readonly<Record<Status, readonly Status[]>> = {
  [New]: [InProgress, InReview, Resolved, Canceled],
  [InProgress]: [New, InReview, Resolved, Canceled],
  [InReview]: [New, InProgress, Resolved, Canceled],
  [Resolved]: [New, InProgress, InReview],
  [Canceled]: [New, InProgress, InReview, Resolved],
  [Archived]: [New, InProgress, InReview, Resolved, Canceled],
};

/** Somebody who wants another status. */
export interface StatusChanger {
  readonly role: UserRole | undefined;
  /** Of the request. What a team member reports is the account's. */
  readonly isAuthor: boolean;
}

const decides = ({ role, isAuthor }: StatusChanger): boolean => isAuthor || UserRoleHelper.isLandlordStackRole(role);

export const mayChangeStatus = (who: StatusChanger, from: Status): boolean =>
  decides(who) || maintenancePermissionsOf(who.role).edit.includes(from);

/** The same for client and host. */
export const mayMoveTo = (who: StatusChanger, from: Status, to: Status): boolean =>
  from !== to && (to === Archived ? decides(who) : transitions[from].includes(to));
