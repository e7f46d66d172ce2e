/*
 * Runs the role pipes over all members of `UserRole`, and checks the short role names for
 * landlords, professionals and a user without a role.
 */
import type { PipeTransform } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { UserAdminPipe } from './user-admin.pipe';
import { UserLandlordAdminPipe } from './user-landlord-admin.pipe';
import { UserLandlordPipe } from './user-landlord.pipe';
import { UserLandlordStackPipe } from './user-landlord-stack.pipe';
import { UserOwnerPipe } from './user-owner.pipe';
import { UserProfessionalPipe } from './user-professional.pipe';
import { UserLandlordMode, UserRole } from './user-role';
import { UserRoleShortI18nPipe } from './user-role-short-i18n.pipe';
import { UserTenantPipe } from './user-tenant.pipe';

const { Developer, Devops, Landlord, LandlordAdmin, Legal, Marketing, Owner, Professional, QA, Sale, Super, Support, Tenant } = UserRole;

// These pipes inject nothing, so they can be created directly.
it.each<[PipeTransform, UserRole[]]>([
  [new UserLandlordPipe(), [Landlord]],
  [new UserLandlordAdminPipe(), [LandlordAdmin]],
  [new UserLandlordStackPipe(), [Landlord, LandlordAdmin]],
  [new UserTenantPipe(), [Tenant]],
  [new UserOwnerPipe(), [Owner]],
  [new UserProfessionalPipe(), [Professional]],
  [new UserAdminPipe(), [Super, Support, Sale, Developer, Devops, Marketing, QA, Legal]],
])('%o is true for these roles alone, and never for nobody', (pipe, expected) => {
  // Passing every role through the pipe also catches one that is accepted by mistake. Both sides
  // are sorted, since the enum and the table list roles in different orders.
  expect(
    Object.values(UserRole)
      .filter((role) => pipe.transform({ role }))
      .sort(),
  ).toEqual(expected.sort());
  // The empty object stands for a user without a role.
  expect([null, undefined, {}].map((user) => pipe.transform(user))).toEqual([false, false, false]);
});

// The mode decides between the first two, whose role is the same. "SP" alone keeps its capitals.
it.each([
  [{ role: Landlord, mode: UserLandlordMode.PM }, 'pm'],
  [{ role: Landlord, mode: UserLandlordMode.Landlord }, 'landlord'],
  [{ role: Professional }, 'SP'],
  [{}, ''],
])('names %o in short as "%s"', (user, expected) => {
  // Created within an injection context, as `inject()` throws outside of one.
  expect(TestBed.runInInjectionContext(() => new UserRoleShortI18nPipe()).transform(user)).toBe(expected);
});
