/*
 * Checks who may do what with a maintenance request, by role, status, authorship, approval, series
 * and review. Each test signs in one user through a stubbed UserService, builds requests that
 * differ from a default in a few keys, and compares the answers of the permission services as one
 * array, so the order of the cases matters.
 */
import { TestBed } from '@angular/core/testing';
import type { User } from '@app/core/user/user';
import { UserLandlordMode, UserRole } from '@app/core/user/user-role';
import { UserHelper } from '@app/core/user/user.helper';
import { UserService } from '@app/core/user/user.service';
import { AssigneeType } from '@app/features/contacts/contact/api/assignee';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { toDateTime } from '@app/ui/services/dates/date-time';
import type { MaintenanceRequest } from './maintenance';
import { MaintenanceActionPermissionService } from './maintenance-action-permission.service';
import { MaintenanceRecurringStatus } from './maintenance-recurring';
import { MaintenanceStatusPermissionService } from './maintenance-status-permission.service';
import { MaintenanceApprovalStatus, MaintenanceStatus as Status } from './maintenance-terms';
import { MaintenanceService } from './maintenance.service';

/**
 * Call it once per test, before anything else is injected: TestBed refuses to be configured after
 * its first injection. All three services get the same stub, whose master is worked out from the
 * given user on each call.
 */
function signedIn(user: Partial<User>) {
  const master = () => UserHelper.masterOrSelf(user as User);
  const userService = { user: () => user, master, isLandlordStack: UserHelper.isLandlordStack, isPM: UserHelper.isPM };
  TestBed.configureTestingModule({ providers: [{ provide: UserService, useValue: userService }] });
  return {
    statuses: TestBed.inject(MaintenanceStatusPermissionService),
    requests: TestBed.inject(MaintenanceService),
    actions: TestBed.inject(MaintenanceActionPermissionService),
  };
}

const manager = { id: 2, role: UserRole.Landlord, mode: UserLandlordMode.PM };
/**
 * Works under the manager, so the master is user 2 and not the member's own id 3.
 */
const member = { id: 3, role: UserRole.LandlordAdmin, master: manager as User };
/**
 * The order matters, since the table below cuts it from the front: the first three are open, the
 * first four add Resolved, and the first five leave out only Archived.
 */
const all = [Status.New, Status.InProgress, Status.InReview, Status.Resolved, Status.Canceled, Status.Archived];
const closed = [Status.Resolved, Status.Canceled, Status.Archived];

// After the role come the statuses for delete, edit and message, in the order of the actions array
// in the test.
it.each([
  [UserRole.Landlord, closed, all.slice(0, 5), all.slice(0, 5)],
  [UserRole.LandlordAdmin, closed, all.slice(0, 5), all.slice(0, 5)],
  [UserRole.Professional, closed, all.slice(0, 4), all.slice(0, 5)],
  [UserRole.Tenant, closed, all.slice(0, 3), all.slice(0, 5)],
  [UserRole.Owner, [], [], []],
  [UserRole.Support, [], [], []],
])('lets a user with the role "%s" delete, edit and write about requests in their statuses', (role, ...allowed) => {
  const { statuses } = signedIn({ role });
  const actions = ['delete', 'edit', 'message'] as const;
  // Filtering keeps the order of all, which the expected lists therefore follow too.
  expect(actions.map((action) => all.filter((status) => statuses.checkPermission(action, status)))).toEqual(allowed);
});

/**
 * Changes replace whole top-level keys: passing meta as {} also drops can_destroy. The default
 * author is user 2, the manager.
 */
const request = (changes: object = {}) =>
  ({
    author_id: 2,
    status: Status.New,
    thread: null,
    approval: null,
    meta: { can_destroy: { allowed: true } },
    ...changes,
  }) as MaintenanceRequest;

it('offers a conversation where there is one, and to landlords about their own requests', () => {
  const { requests } = signedIn(member);
  // A member counts as the author of what the master wrote, and an id given as text matches the
  // numeric one.
  expect([requests.isAuthor('2'), requests.isAuthor(3)]).toEqual([true, false]);
  const others = { author_id: 4 };
  // In turn: their own open request, their own archived one, somebody else's without a thread, and
  // somebody else's with one.
  const asked = [{}, { status: Status.Archived }, others, { ...others, thread: { id: '1' } }];
  expect(asked.map((changes) => requests.isShowMessenger(request(changes)))).toEqual([true, false, false, true]);
});

it('lets a request go that nobody else has, unless an owner was asked about it', () => {
  const { actions } = signedIn(manager);
  const approval = { status: MaintenanceApprovalStatus.Declined };
  // The declined approval blocks deletion while the request is New, but no longer once it is
  // Resolved.
  const asked = [{}, { approval }, { meta: { can_destroy: { allowed: false } } }, { approval, status: Status.Resolved }];
  expect(asked.map((changes) => actions.canDelete(request(changes)))).toEqual([true, false, false, true]);
});

it('owners are asked once, by managers alone', () => {
  const owners = [{}];
  const pending = request({ approval: { status: MaintenanceApprovalStatus.Pending } });
  const { actions } = signedIn(member);
  // The member may ask because the master is a manager; an empty owner list or a pending approval
  // prevents it.
  expect([
    actions.canAddApproval(request(), owners),
    actions.canAddApproval(request(), []),
    actions.canAddApproval(pending, owners),
  ]).toEqual([true, false, false]);
  expect([actions.canCancelApproval(pending), actions.canCancelApproval(request())]).toEqual([true, false]);
  // The same request and owners as in the first case, but the user passed in has the mode
  // Landlord.
  expect(actions.canAddApproval(request(), owners, { ...manager, mode: UserLandlordMode.Landlord } as User)).toBe(false);
});

it.each([
  [undefined, true, false],
  [MaintenanceRecurringStatus.Active, false, true],
  [MaintenanceRecurringStatus.Future, false, false],
  [MaintenanceRecurringStatus.Ended, true, false],
])('a series that is %s can be followed by another: %s, and ended: %s', (status, canAdd, canEnd) => {
  const { actions } = signedIn(manager);
  // An undefined status stands for a request without any series, so recurring is null.
  const recurring = request({ recurring: status ? { meta: { status } } : null });
  expect([actions.canAddRecurring(recurring), actions.canEndRecurring(recurring)]).toEqual([canAdd, canEnd]);
});

it('the work of a connected service pro is reviewed within two weeks', () => {
  const { actions } = signedIn(manager);
  const assignee = { type: AssigneeType.Professional, shared: true, item: { status: ContactStatus.Accepted } };
  // Changes are spread last, so a status_changed_at among them replaces the date computed from
  // days.
  const done = (changes: object = {}, days = 13) =>
    actions.canLeaveReview(request({ assignee, meta: {}, status_changed_at: toDateTime().subtractDays(days).toISOString(), ...changes }));
  // A missing date of the last status change does not prevent a review.
  expect([done(), done({ status_changed_at: null })]).toEqual([true, true]);
  const refused = [{ meta: { is_reviewed: true } }, { assignee: null }, { assignee: { ...assignee, shared: false } }];
  // Day 13 is still in time and day 14 is too late; the other cases each change one condition of
  // an accepted review.
  expect([done({}, 14), ...refused.map((changes) => done(changes))]).toEqual([false, false, false, false]);
});
