/*
 * Asks real role guards about one user after another and compares whom they let in with a list.
 * Each case goes through all values of `UserRole`, so a role absent from its list must be kept
 * out. The user reaches a guard through the store, which is why each dispatch has to come before
 * `canActivate`.
 */
import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Store, provideStore } from '@ngxs/store';
import type { Transition } from '@uirouter/core';
import type { BaseGuard } from '../../guards/base.guard';
import type { User } from '../../user/user';
import { UserLandlordMode, UserRole } from '../../user/user-role';
import { SetUser, UserState } from '../../user/user.state';
import { FailureNotice } from '../../failure-notice';
import { AdminGuard } from './admin.guard';
import { PromoPermissionGuard } from './promo-permission.guard';
import { PropertyManagerGuard } from './property-manager.guard';
import { SuperAdminGuard } from './super-admin.guard';
import { SuperDevopsSectionGuard } from './super-devops-section.guard';
import { TicketPermissionGuard } from './ticket-permission.guard';

const { Developer, Devops, Landlord, LandlordAdmin, Marketing, QA, Sale, Super, Support } = UserRole;

/** From one page to another, so that whoever is kept out stays where they are. */
const transition = { from: () => ({ name: 'list' }), to: () => ({ name: 'closed' }) } as Transition;

// The empty `FailureNotice` has no methods: a guard that called one while refusing would throw
// here.
beforeEach(() => TestBed.configureTestingModule({ providers: [provideStore([UserState]), { provide: FailureNotice, useValue: {} }] }));

it.each<[Type<BaseGuard>, UserRole[]]>([
  [AdminGuard, [Super, Support, Sale, Developer, Devops, Marketing, QA]],
  [SuperAdminGuard, [Super]],
  [SuperDevopsSectionGuard, [Super, Devops]],
  [PromoPermissionGuard, [Super, Marketing]],
  [TicketPermissionGuard, [Super, Support, Sale, Developer, QA]],
  [PropertyManagerGuard, [Landlord, LandlordAdmin]],
])('%o lets in these roles alone', (type, expected) => {
  // One instance answers for every role, so a guard that remembered its first answer would fail.
  const guard = TestBed.inject(type);
  const letIn = Object.values(UserRole).filter((role) => {
    // Landlord roles also need a mode, since the role alone doesn't make a property manager: the
    // last test refuses a Landlord in the other mode.
    const isLandlord = role === Landlord || role === LandlordAdmin;
    TestBed.inject(Store).dispatch(new SetUser({ role, ...(isLandlord && { mode: UserLandlordMode.PM }) } as User));
    return guard.canActivate(transition) === true;
  });
  // Sorted on both sides, because only membership counts, not the order of the enum.
  expect(letIn.sort()).toEqual(expected.sort());
});

it('keeps landlords out of what is for property managers', () => {
  TestBed.inject(Store).dispatch(new SetUser({ role: Landlord, mode: UserLandlordMode.Landlord } as User));
  expect(TestBed.inject(PropertyManagerGuard).canActivate(transition)).toBe(false);
});
