/*
 * Seeds one invited member of account 1, still unconfirmed, along with the properties assigned to
 * him. The user and the team row belong together through the id 8000.
 */
import { UserRole } from '@app/core/user/user-role';
import { seeds } from '../../core/feature';
import { newAccount } from '../accounts/new-account';
import { users } from '../accounts/users';
import { teamMembers } from './access';

const all = { view: true, create: true, edit: true, delete: true };
const view = { view: true, create: false, edit: false, delete: false };

/** Invited, but not there yet. */
export const invitedSeeds = seeds(users, [8000, 8099], (seeded) => [
  {
    ...newAccount,
    id: 8000,
    accountId: 1,
    role: UserRole.LandlordAdmin,
    is_unconfirmed: true,
    created_at: seeded.time(-2),
    firstName: 'Leo',
    lastName: 'Marchetti',
    email: 'leo@marchetti.test',
    phone: '12125550188',
    permissions: [
      { section: 'properties', actions: view },
      { section: 'calendar', actions: all },
    ],
  },
]);

/**
 * Without this row he would have no list of properties, which means access to all of them.
 */
export const teamSeeds = seeds(teamMembers, () => [{ id: 1, userId: 8000, office_phone: null, propertyIds: [1, 2, 5] }]);
