import { UserRoleHelper } from '@app/core/user/user-role';
import { propertyLimit, table } from '../../core/feature';
import type { Row, Rows } from '../../core/store';
import { userTable } from '../../core/user';
import type { Work } from '../../core/work';

/** What is known of a team member beside the account. */
export interface TeamMemberRow extends Row {
  readonly userId: number;
  readonly office_phone: string | null;
  /** Missing for those who were there before properties were assigned: they work with all. */
  readonly propertyIds?: readonly number[];
}

export const teamMembers = table<TeamMemberRow>('team_member');

const accessOf = (userId: number, store: Rows): readonly number[] | undefined => store.by(teamMembers, 'userId', userId)[0]?.propertyIds;

export const worksWith = (userId: number, propertyId: number, store: Rows): boolean =>
  accessOf(userId, store)?.includes(propertyId) ?? true;

/** Those whose rights or properties may be others now. */
export const changedMembers = (work: Work): number[] => [
  ...work.changed(userTable).map(({ id }) => id),
  ...work.changed(teamMembers).map(({ userId }) => userId),
];

export const assignedProperties = propertyLimit(({ user, store }) => {
  const ids = UserRoleHelper.isLandlordAdminRole(user?.role) ? accessOf(user!.id, store) : undefined;
  return ids && new Set(ids);
});

export function keepMember({ store }: Work, userId: number, changes: Partial<Omit<TeamMemberRow, 'id' | 'userId'>>): void {
  const [kept] = store.by(teamMembers, 'userId', userId);
  if (kept) store.change(teamMembers, kept.id, changes);
  else store.add(teamMembers, { userId, office_phone: null, ...changes });
}

/** Whoever creates a property goes on working with it. */
export function assignCreator(work: Work, userId: number, propertyId: number): void {
  const ids = accessOf(userId, work.store);
  if (ids) keepMember(work, userId, { propertyIds: [...ids, propertyId] });
}
