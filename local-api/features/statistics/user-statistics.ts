/*
 * Counts registered accounts by role for staff, as totals or as lines over time. Both routes use
 * `registrations` and take their roles from ROLES, so a row added there reaches both.
 */
import { StatisticsPermission } from '@app/back-office/shell/api/staff-permissions';
import { UserRole } from '@app/core/user/user-role';
import { routes } from '../../core/feature';
import type { User } from '../../core/user';
import { users } from '../accounts/users';
import { type Countable, countBy, countOverTime } from './counting';

const ROLES: [key: string, label: string, role: UserRole][] = [
  ['landlords', 'Landlords', UserRole.Landlord],
  ['tenants', 'Tenants', UserRole.Tenant],
  ['professionals', 'Service Pros', UserRole.Professional],
  ['owners', 'Owners', UserRole.Owner],
];

/** Who has registered. */
export const registrations: Countable<User> = {
  table: users,
  when: ({ created_at }) => created_at,
  // A user is its own account, so the id stands in for an accountId.
  accountId: ({ id }) => id,
};

const keys = ROLES.map(([key]) => key);
/**
 * Gives undefined for a role that isn't in ROLES.
 */
const keyOf = (user: User) => ROLES.find(([, , role]) => role === user.role)?.[0];
/**
 * One line of the chart for each role, in the order of ROLES.
 */
const series = ROLES.map(([, label, role]) => ({ label, of: (user: User) => user.role === role }));

export const userStatisticRoutes = routes((api) => {
  const access = { staff: StatisticsPermission };
  api.get('/admin/stats/users', access, (call) => ({ data: { chart: Object.entries(countBy(call, registrations, keys, keyOf)) } }));
  api.get('/admin/stats/activity/registration', access, (call) => ({ data: countOverTime(call, registrations, series) }));
});
