import type { Call } from '../../core/call';
import { beforeLanding, table } from '../../core/feature';
import type { Row } from '../../core/store';
import { sessionTable } from '../../core/tables';
import { isClosed, isOfHost } from '../../core/user';
import type { Work } from '../../core/work';
import { wrongFields } from '../accounts/field-errors';
import { twoSteps } from '../accounts/two-step';
import { type Account, passwords, users } from '../accounts/users';
import { addedTo } from '../feed/changes';

/** An account that somebody manages beside the main one, without signing in anew. */
export interface LinkedAccount extends Row {
  mainId: number;
  userId: number;
  /** Through which accounts somebody had come who added it. */
  addedFrom?: readonly number[];
}

export const linkedAccounts = table<LinkedAccount>('multi_account');

/** An account belongs to one group, which has the name of its main account. */
export function groupOf({ store }: Pick<Call, 'store'>, userId: number): number | undefined {
  const [link] = store.by(linkedAccounts, 'userId', userId);
  return link?.mainId ?? store.by(linkedAccounts, 'mainId', userId)[0]?.mainId;
}

/** The links of a group: each of its accounts sees the others. */
export const linksOf = (call: Pick<Call, 'store'>, userId: number): readonly LinkedAccount[] =>
  call.store.by(linkedAccounts, 'mainId', groupOf(call, userId));

/** Those that are open: whoever changed to a closed one would be signed out. */
export function linkedTo(call: Pick<Call, 'store'>, userId: number): Account[] {
  const { store } = call;
  const ids = new Set(linksOf(call, userId).flatMap((link) => [link.mainId, link.userId]));
  const linked = [...ids].flatMap((id) => (id === userId ? [] : (store.find(users, id) ?? [])));
  return linked.filter(({ id, accountId }) => !isClosed(id, store) && !isClosed(accountId, store));
}

export function demandLinkable(call: Call, user: Account, myId: number): void {
  const refuse = (email: string) => wrongFields({ email });
  if (user.id === myId) throw refuse('You are signed in to this account already.');
  if (!isOfHost(call, user)) throw refuse('This account belongs to another organization.');
  const group = groupOf(call, user.id);
  const mine = groupOf(call, myId);
  if (group && group !== mine) {
    throw refuse(`This account is linked to other accounts already.${mine ? '' : ' Sign in there, and add the present one.'}`);
  }
}

/** The others stay together. Whoever has come to them from this account is out, and out of this one whoever has come from them. */
export function unlink(work: Work & Partial<Pick<Call, 'session'>>, userId: number): void {
  const { store } = work;
  const arrived = store.by(sessionTable, 'userId', userId).filter(({ cameFrom }) => cameFrom);
  for (const { id } of new Set([...store.by(sessionTable, 'cameFrom', userId), ...arrived])) {
    if (id !== work.session?.id) store.remove(sessionTable, id);
  }
  for (const { id } of store.by(linkedAccounts, 'userId', userId)) store.remove(linkedAccounts, id);
  const [next, ...others] = store.by(linkedAccounts, 'mainId', userId);
  if (!next) return;
  store.remove(linkedAccounts, next.id);
  for (const { id } of others) store.change(linkedAccounts, id, { mainId: next.userId });
}

/**
 * Whoever gets in from another account has shown neither the new password nor a code. What was added from here may be an intruder's own
 * account, by which they would come back to the others.
 */
export const securedAccounts = beforeLanding((work) => {
  for (const { userId } of [...addedTo(work, passwords), ...addedTo(work, twoSteps)]) {
    for (const added of work.store.by(linkedAccounts, 'addedFrom', userId)) unlink(work, added.userId);
    unlink(work, userId);
  }
});

/** Two accounts that are linked already stay so. Answers whether this one is new. */
export function link(call: Call, user: Account, myId: number, addedFrom?: readonly number[]): boolean {
  demandLinkable(call, user, myId);
  if (groupOf(call, user.id)) return false;
  call.store.add(linkedAccounts, { mainId: groupOf(call, myId) ?? myId, userId: user.id, addedFrom });
  return true;
}
