/*
 * Keeps the conversations of a team in step with its users. Before changed users land,
 * `teamThreads` runs `keepTeam` once for each account concerned, which adds the talks from
 * `teamTalks` that are missing and updates the members of the team thread. Private talks are never
 * removed or changed here.
 */
import { UserRoleHelper } from '@app/core/user/user-role';
import { MessengerThreadType as Type } from '@app/features/messenger/api/messenger-channel';
import { beforeLanding } from '../../core/feature';
import type { Work } from '../../core/work';
import { type Account, users } from '../accounts/users';
import { type ThreadRow, isOfTeam, threads } from './threads';

type Talk = Pick<ThreadRow, 'type' | 'people'>;

/** Who can sign in for an account. */
export const colleaguesOf = (all: readonly Account[]): number[] =>
  all.filter(({ is_unconfirmed, role }) => !is_unconfirmed && UserRoleHelper.isLandlordStackRole(role)).map(({ id }) => id);

/** One conversation for the whole team, and one for each two colleagues. */
export function teamTalks(colleagues: readonly number[]): Talk[] {
  if (colleagues.length < 2) return [];
  // Each one is paired with those after them, so no pair comes twice: 1, 2 and 3 give 1-2, 1-3 and
  // 2-3, four talks with that of the team.
  const pairs = colleagues.flatMap((one, index) => colleagues.slice(index + 1).map((other) => [one, other]));
  return [{ type: Type.Team, people: colleagues }, ...pairs.map((people) => ({ type: Type.PrivateSubAdmin, people }))];
}

function keepTeam(work: Work, accountId: number): void {
  const { store, now } = work;
  const colleagues = colleaguesOf(store.by(users, 'accountId', accountId));
  const known = store.by(threads, 'people', accountId).filter(isOfTeam);
  for (const { type, people } of teamTalks(colleagues)) {
    const isKnown = (thread: ThreadRow) => thread.type === type && (type === Type.Team || people.every((id) => thread.people.includes(id)));
    // The search goes through the threads of every member, so an existing one is found whoever of
    // them is in it.
    const found = people.flatMap((id) => store.by(threads, 'people', id)).find(isKnown);
    if (!found) store.add(threads, { type, people, left: [], created_at: now });
  }
  const whole = known.find(({ type }) => type === Type.Team);
  // This also runs when one colleague is left and `teamTalks` gives nothing, so the team thread
  // shrinks to that one and `refusalOf` closes it for writing. The lists are compared as text, in
  // their order.
  if (whole && String(whole.people) !== String(colleagues)) store.change(threads, whole.id, { people: colleagues });
}

/** Whoever joins a team finds its conversations. What two have written stays when one of them goes. */
export const teamThreads = beforeLanding((work) => {
  for (const accountId of new Set(work.changed(users).map((user) => user.accountId))) keepTeam(work, accountId);
});
