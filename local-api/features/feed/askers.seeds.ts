import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { UserClientRole, UserLandlordMode, UserRole } from '@app/core/user/user-role';
import { seeds } from '../../core/feature';
import type { User } from '../../core/user';
import { type Invite, invites } from '../accounts/invites';
import { newAccount } from '../accounts/new-account';
import { users } from '../accounts/users';
import { clients } from '../contacts/clients';
import { clientOf } from '../contacts/seeded-client';

/** Tessa Boyd stands in the address books of both landlords already. */
const askers = [
  [UserRole.Tenant, 'Lena', 'Fox'],
  [UserRole.Owner, 'Iris', 'Vaughn'],
  [UserRole.Professional, 'Tessa', 'Boyd'],
] as const;

/** A landlord who would like to connect with each of these. */
const PAUL = 9695;
const asked = [
  [4, UserClientRole.Tenant, 'Ethan Brooks', 'tenant@demo.test'],
  [5, UserClientRole.Owner, 'Grace Whitfield', 'owner@demo.test'],
  [6, UserClientRole.Professional, 'Diego Moreno', 'pro@demo.test'],
] as const;
const CONTACTS = 97_000;

const FIRST = 9690;
const landlords = [
  [1, 'landlord@demo.test'],
  [2, 'pm@demo.test'],
] as const;

/** People who wait for a landlord to connect with them. */
export const askerSeeds = seeds(users, [FIRST, FIRST + 9], (seeded) => {
  const person = (id: number, role: UserRole, firstName: string, lastName: string): User => ({
    ...newAccount,
    id,
    accountId: id,
    role,
    firstName,
    lastName,
    email: `${firstName}.${lastName}@mail.test`.toLowerCase(),
    created_at: seeded.time(-30),
  });
  const paul = { ...person(PAUL, UserRole.Landlord, 'Paul', 'Winter'), mode: UserLandlordMode.PM };
  return [...askers.map(([role, firstName, lastName], index) => person(FIRST + index, role, firstName, lastName)), paul];
});

export const askedSeeds = seeds(clients, [CONTACTS, CONTACTS + 9], (seeded) =>
  asked.map(([userId, role, name, email]) =>
    clientOf(seeded)(CONTACTS + userId, PAUL, role, name, { email, status: ContactStatus.Pending }),
  ),
);

const asking = (id: number, inviterId: number, receiverEmail: string, allow_role: UserClientRole): Invite => ({
  id,
  token: `demo-asking-${id}`,
  inviterId,
  userId: null,
  allow_role,
  receiverEmail,
  receiverFirstName: '',
  receiverLastName: '',
});

/** By landlord and by who asks. */
export const askingId = (landlordId: number, index: number): number => 40 + landlordId * 3 + index;

/** Of landlords who would like to connect with the others: by the account that is asked. */
export const askedId = (userId: number): number => 60 + userId;

export const askingSeeds = seeds(invites, [40, 79], () => [
  ...landlords.flatMap(([id, email]) =>
    askers.map((_asker, index) => asking(askingId(id, index), FIRST + index, email, UserClientRole.Client)),
  ),
  ...asked.map(([userId, role, , email]) => ({ ...asking(askedId(userId), PAUL, email, role), clientId: CONTACTS + userId })),
]);
