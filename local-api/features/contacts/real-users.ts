import type { RealUserRecord } from '@app/features/contacts/contact/api/user-client';
import type { ProvettaOwnRecord } from '@app/features/verification/provetta/api/provetta';
import type { Call } from '../../core/call';
import type { Frozen } from '../../core/declaration';
import { type RowOf, resource } from '../../core/feature';
import type { Row } from '../../core/store';
import { type User, fullName, isStaff } from '../../core/user';
import { toldPaymentsOf } from '../accounts/merchants';
import { users } from '../accounts/users';
import { provettaPapers, shownVerification } from '../verification/records';

type RealUserRow = RowOf<RealUserRecord>;

/** Whoever sees the contact sees this much of the account behind it. */
export const realUsers = resource<RealUserRow, RealUserRecord>({
  type: 'realUser',
  visible: () => true,
  relations: {
    verification: { of: 'verification', made: ({ id }, call) => shownVerification(call, call.store.find(users, id)) },
    provetta: { of: 'provetta', found: ({ id }, call) => provettaOf(id, call) },
    meta: { of: 'user_meta', attributes: { is_system: () => false, payments: ({ id }, { store }) => toldPaymentsOf(id, store) } },
  },
});

interface ProvettaRow extends Row, Frozen<ProvettaOwnRecord['attributes']> {
  /** Whoever asks has handed it in, or is to judge it. */
  is_open: boolean;
}

const paperOf =
  <Name extends 'applicant' | 'license' | 'insurance'>(name: Name) =>
  ({ id, is_open }: ProvettaRow, { store }: Call) => {
    const paper = store.by(provettaPapers, 'user_id', id)[0]?.[name];
    if (is_open) return paper;
    // That there is a license, and until when, is no secret, unlike its number.
    return name === 'license' && paper && 'expire_date' in paper ? ({ expire_date: paper.expire_date } as typeof paper) : null;
  };

export const provettas = resource<ProvettaRow, ProvettaOwnRecord>({
  type: 'provetta',
  visible: () => true,
  hidden: { is_open: true },
  relations: {
    applicant: { of: 'provetta_applicant', made: paperOf('applicant') },
    license: { of: 'provetta_license', made: paperOf('license') },
    insurance: { of: 'provetta_insurance', made: paperOf('insurance') },
  },
});

/** Of a service pro who takes part in the programme. Others learn its status and date alone. */
export function provettaOf(userId: number | null, { me, store }: Call): ProvettaRow | null {
  const provetta = store.find(users, userId)?.provetta;
  if (!provetta || !userId) return null;
  const is_open = me.id === userId || isStaff(me);
  return { id: userId, is_open, ...(is_open ? provetta : { status: provetta.status, verified_at: provetta.verified_at }) };
}

export const toRealUser = (user: User | undefined): RealUserRow | null => (user ? { id: user.id, name: fullName(user) } : null);
