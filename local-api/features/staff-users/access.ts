import { UserAccountPermission } from '@app/back-office/shell/api/staff-permissions';
import { mayKeepStaff } from '@app/back-office/staff/api/staff-account';
import type { UserRole } from '@app/core/user/user-role';
import { CompanyId } from '@frontend/global/company/company';
import type { Call } from '../../core/call';
import { forbidden } from '../../core/errors';
import { readHost } from '../../core/host';
import { isRecord } from '../../core/query';
import { type User, isStaff } from '../../core/user';
import { type Account, users } from '../accounts/users';
import { looksAfter } from './looks-after';

const right = (may: (role: UserRole | undefined) => boolean) => ({ staff: { view: may, manage: may } });

export const mayEdit = right(UserAccountPermission.hasSettingsPermission);
export const mayDelete = right(UserAccountPermission.hasDeletePermission);
export const mayWorkAs = right(UserAccountPermission.hasLoginAsUserPermission);
export const mayEndSessions = right(UserAccountPermission.hasSessionsPermission);

/** Whoever has chosen another organization than that of the page sends it along: in the address, or with what is changed. */
export const askedOrganization = ({ asked: { body, host, query } }: Call): string =>
  [query, query['filter'], body].map((part) => isRecord(part) && part['organization']).find((name) => typeof name === 'string') ||
  readHost(host).organization!;

/** For lists. */
export function isListed(call: Call): (user: User) => boolean {
  const organization = askedOrganization(call);
  return (user) => user.organization === organization && looksAfter(call, user);
}

/** The one that staff have chosen, or whose page they use. Nobody chooses beyond those that they look after. */
export function chosenOrganization(call: Call): string {
  const organization = askedOrganization(call);
  if (![CompanyId.Keystead as string, organization].includes(call.me.organization)) throw forbidden();
  return organization;
}

/** Whose page it is. */
export function userIn(call: Call, id?: number): Account {
  const user = call.row(users, id);
  if (!looksAfter(call, user)) {
    throw forbidden('This account belongs to another organization.', 'organization.permissions.organization_restriction');
  }
  return user;
}

/** Where colleagues are signed in concerns whoever may remove them. */
export const isVisitor = ({ me }: Call, user: User): boolean => !isStaff(user) || mayKeepStaff(me.role, user.role);

export function visitorIn(call: Call, id?: number): Account {
  const user = userIn(call, id);
  if (!isVisitor(call, user)) throw forbidden('This is the account of a colleague. Where they are signed in is closed to you.');
  return user;
}

/** For every change: whoever could give a colleague another e-mail address would have their rights a minute later. */
export function customerIn(call: Call, id?: number): Account {
  const user = userIn(call, id);
  if (isStaff(user)) throw forbidden('This is the account of a colleague. It cannot be changed here.');
  return user;
}
