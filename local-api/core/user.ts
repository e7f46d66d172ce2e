import { type UserLandlordMode, type UserRole, UserRoleHelper } from '@app/core/user/user-role';
import { CompanyId } from '@frontend/global/company/company';
import type { Call } from './call';
import { readHost } from './host';
import type { Row, Rows, Table } from './store';
import { organizationTable } from './tables';
import { HOME_ZONE, MILLISECONDS_PER_DAY, dayIn, millisecondsOf } from './time';

/** Somebody who can sign in. Features add to the record that clients see through `extend(users, …)`. */
export interface User extends Row {
  /** The landlord whose data this user works on: a team member's account owner, otherwise the user's own id. */
  accountId: number;
  /** Missing until a new account has chosen one. */
  role?: UserRole;
  /** Of landlords alone. */
  mode?: UserLandlordMode;
  organization: string;
  email: string;
  firstName: string;
  lastName: string;
  phone: string;
  company: string;
  isCompany: boolean;
  country: string;
  currency: string;
  measurement: string;
  time_zone: string;
  date_format_to_string: string;
  time_format_to_string: string;
  created_at: string;
  is_suspended: boolean;
  /** The password still fits, but opens nothing. */
  is_deleted?: boolean;
  /** Staff can restore the account for a while. */
  delete_started_at?: string | null;
  /** The day on which staff have done so. */
  restored_on?: string;
  has_active_on_boarding: boolean;
  /** What a team member may do, by section; everybody else may do everything. */
  permissions: readonly { readonly section: string; readonly actions: Readonly<Record<string, boolean>> }[];
  settings: Readonly<Record<string, unknown>>;
  verified_at: string | null;
}

export const userTable: Table<User> = { type: 'user' };

/** A call, or other work. */
export interface Clock {
  readonly store: Rows;
  readonly time: number;
}

/** The day by the calendar of the account, whoever looks. */
export const todayOf = (accountId: number, { store, time }: Clock): string =>
  dayIn(store.find(userTable, accountId)?.time_zone ?? HOME_ZONE, time);

/** Its owner has closed the account: from now on nothing new comes from it. */
export const isClosed = (accountId: number, store: Rows): boolean => !!store.find(userTable, accountId)?.is_deleted;

/** Nobody finds or reaches it: it is closed, or staff have suspended it. */
export const isWithdrawn = (accountId: number, store: Rows): boolean =>
  isClosed(accountId, store) || !!store.find(userTable, accountId)?.is_suspended;

/** Its brand takes part: staff can switch a whole one off. */
export const hasOpenBrand = ({ organization }: Pick<User, 'organization'>, store: Rows): boolean =>
  !!store.by(organizationTable, 'key', organization)[0]?.is_enabled;

/** Nobody can use it just now, so no money is taken through it, and nobody is late with what is owed to it. News still go out. */
export function isResting(accountId: number, store: Rows): boolean {
  const user = store.find(userTable, accountId);
  return isWithdrawn(accountId, store) || (!!user && !hasOpenBrand(user, store));
}

/** What was to happen by the day on which it was restored isn't made up for either. */
export const hasRested = (accountId: number, day: string, store: Rows): boolean =>
  isResting(accountId, store) || day <= (store.find(userTable, accountId)?.restored_on ?? '');

const RESTORABLE = 30 * MILLISECONDS_PER_DAY;

/** When a closed account is gone for good, with its team: in milliseconds. Nobody restores staff: they are added anew. */
export function goneFrom({ accountId, delete_started_at, role }: User, store: Rows): number | undefined {
  const closed = delete_started_at ?? store.find(userTable, accountId)?.delete_started_at;
  return closed ? millisecondsOf(closed) + (isStaff({ role }) ? 0 : RESTORABLE) : undefined;
}

export const isGone = (user: User, { store, time }: Clock): boolean => (goneFrom(user, store) ?? Infinity) <= time;

/** Whose address it is: that of an account that is gone may belong to a new one. Upper and lower case are the same. */
export const userWith = (clock: Clock, email: string): User | undefined =>
  clock.store.by(userTable, 'email', email.trim().toLowerCase()).find((user) => !isGone(user, clock));

export const fullName = ({ firstName, lastName }: Pick<User, 'firstName' | 'lastName'>): string => `${firstName} ${lastName}`.trim();

export const isStaff = ({ role }: Pick<User, 'role'>): boolean => UserRoleHelper.isAdminRole(role);

/** Staff of the product's own organization work for all. */
export const isOfHost = ({ asked }: Pick<Call, 'asked'>, user: Pick<User, 'role' | 'organization'>): boolean =>
  user.organization === readHost(asked.host).organization || (isStaff(user) && user.organization === CompanyId.Keystead);

export function mayDo({ role, permissions }: Pick<User, 'role' | 'permissions'>, section: string, action: string): boolean {
  if (!UserRoleHelper.isLandlordAdminRole(role) || section === 'general') return true;
  return permissions.find((entry) => entry.section === section)?.actions[action] === true;
}
