import type { ProvettaRecord, RealUserRecord } from '@app/features/contacts/contact/api/user-client';
import { VerificationStatus } from '@app/features/verification/api/verification-status';
import type { Call } from '../../core/call';
import { type RowOf, resource } from '../../core/feature';
import { type User, fullName } from '../../core/user';
import { toldPaymentsOf } from '../accounts/merchants';
import { users } from '../accounts/users';

interface RealUserRow extends RowOf<RealUserRecord> {
  is_verified: boolean;
}

/** Whoever sees the contact sees this much of the account behind it. */
export const realUsers = resource<RealUserRow, RealUserRecord>({
  type: 'realUser',
  visible: () => true,
  hidden: { is_verified: true },
  relations: {
    verification: { of: 'verification', made: ({ is_verified }) => (is_verified ? { status: VerificationStatus.Verified } : null) },
    provetta: { of: 'provetta', found: ({ id }, call) => provettaOf(id, call) },
    meta: { of: 'user_meta', attributes: { is_system: () => false, payments: ({ id }, { store }) => toldPaymentsOf(id, store) } },
  },
});

export const provettas = resource<RowOf<ProvettaRecord>, ProvettaRecord>({
  type: 'provetta',
  visible: () => true,
  relations: { license: { of: 'provetta_license', made: () => null } },
});

/** Of a service pro who takes part in the programme. */
export function provettaOf(userId: number | null, { store }: Call): RowOf<ProvettaRecord> | null {
  const provetta = store.find(users, userId)?.provetta;
  return provetta && userId ? { id: userId, ...provetta } : null;
}

export const toRealUser = (user: User | undefined): RealUserRow | null =>
  user ? { id: user.id, name: fullName(user), is_verified: !!user.verified_at } : null;
