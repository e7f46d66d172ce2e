import { SharedTrace } from '@app/back-office/fraud/api/account-activity';
import { AuthenticationLogType } from '@app/features/account-settings/api/authentication-log';
import { isSameCard } from '@app/features/payments/api/credit-card';
import type { Rows } from '../../core/store';
import type { Device } from '../../core/tables';
import { isStaff } from '../../core/user';
import { type LogRow, authenticationLogs } from '../accounts/authentication-log';
import { type Account, users } from '../accounts/users';
import { customerSources, isCard } from '../payments/customer-sources';

export type SignIn = LogRow & { readonly device: Device };

const isSignIn = (row: LogRow): row is SignIn => !!row.device && row.event === AuthenticationLogType.Login;

/** The latest first. */
export const signInsOf = (store: Rows, { id }: Account): SignIn[] => store.by(authenticationLogs, 'userId', id).filter(isSignIn).reverse();

/** On this machine itself everybody would look like everybody else. */
const isFromOutside = ({ device: { ip } }: SignIn): boolean => !!ip && ip !== '::1' && !ip.startsWith('127.');

export interface Sharer {
  readonly user: Account;
  readonly by: ReadonlySet<SharedTrace>;
  /** Theirs, from a place or a browser that both have used. The latest first. */
  readonly signIns: readonly SignIn[];
}

/** Who else has signed in at the same address or with the same browser, or pays with the same card. A team works at one place. */
export function sharersOf(store: Rows, user: Account): Sharer[] {
  const found = new Map<number, { by: Set<SharedTrace>; signIns: Set<SignIn> }>();
  const add = (id: number, by: SharedTrace, signIn?: SignIn) => {
    const sharer = found.get(id) ?? { by: new Set(), signIns: new Set() };
    sharer.by.add(by);
    if (signIn) sharer.signIns.add(signIn);
    found.set(id, sharer);
  };
  const own = signInsOf(store, user).filter(isFromOutside);
  for (const [key, trace] of [
    ['ip', SharedTrace.Address],
    ['browser', SharedTrace.Browser],
  ] as const) {
    for (const value of new Set(own.map((signIn) => signIn[key]))) {
      if (!value) continue;
      for (const row of store.by(authenticationLogs, key, value)) if (isSignIn(row) && isFromOutside(row)) add(row.userId, trace, row);
    }
  }
  for (const card of store.by(customerSources, 'userId', user.accountId).filter(isCard)) {
    const same = store.by(customerSources, 'last4', card.last4).filter(isCard);
    for (const { details, last4, userId } of same) {
      if (isSameCard({ ...card.details, last4 }, { ...details, last4 })) add(userId, SharedTrace.Card);
    }
  }
  return [...found].flatMap(([id, { by, signIns }]) => {
    const other = store.find(users, id);
    if (!other || isStaff(other) || other.accountId === user.accountId) return [];
    return [{ user: other, by, signIns: [...signIns].sort((one, next) => next.id - one.id) }];
  });
}
