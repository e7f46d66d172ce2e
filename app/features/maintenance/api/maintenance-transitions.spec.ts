/*
 * Checks the rules for changing a status from the side of several roles: first where a request can
 * go from a given status, then from which statuses it can be changed at all.
 */
import { UserRole } from '@app/core/user/user-role';
import { MaintenanceStatus as Status } from './maintenance-terms';
import { mayChangeStatus, mayMoveTo } from './maintenance-transitions';

const { New, InProgress, InReview, Resolved, Canceled, Archived } = Status;
/**
 * The filters below keep this order and toEqual compares it, so expected lists have to be written
 * in the same one.
 */
const all = [New, InProgress, InReview, Resolved, Canceled, Archived];

it.each([
  ['a tenant', { role: UserRole.Tenant, isAuthor: false }, New, [InProgress, InReview, Resolved, Canceled]],
  ['a tenant who has reported it', { role: UserRole.Tenant, isAuthor: true }, New, [InProgress, InReview, Resolved, Canceled, Archived]],
  ['a landlord', { role: UserRole.Landlord, isAuthor: false }, Resolved, [New, InProgress, InReview, Archived]],
  ['a team member', { role: UserRole.LandlordAdmin, isAuthor: false }, Archived, [New, InProgress, InReview, Resolved, Canceled]],
  ['a service pro', { role: UserRole.Professional, isAuthor: false }, Canceled, [New, InProgress, InReview, Resolved]],
])('%s finds what can follow', (_who, who, from, expected) => {
  // The present status is never expected, and Archived only for the author and the landlord's
  // side. The two tenant rows differ in nothing but `isAuthor`.
  expect(all.filter((to) => mayMoveTo(who, from, to))).toEqual(expected);
});

it('what is closed is left to landlord and author', () => {
  const pro = { role: UserRole.Professional, isAuthor: false };
  expect(all.filter((status) => mayChangeStatus(pro, status))).toEqual([New, InProgress, InReview, Resolved]);
  // The same role, now as author: being the author is enough, so Canceled and Archived open up
  // too.
  expect(all.filter((status) => mayChangeStatus({ ...pro, isAuthor: true }, status))).toEqual(all);
});
