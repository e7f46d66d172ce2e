/*
 * Checks the permission rule at three levels: the static methods of `PermissionService`, the role
 * lists of the staff classes, and a template behind `permissionIf`. The first two need only plain
 * values. The last one puts a user into the store and changes it while the page stands, so it also
 * proves that the template follows the user.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { PromoPermission } from '@app/back-office/content/api/promo-permission';
import { TicketPermission } from '@app/back-office/shell/api/ticket-permission';
import { Store, provideStore } from '@ngxs/store';
import type { User } from '../user/user';
import { UserRole } from '../user/user-role';
import { PatchUser, SetUser, UserState } from '../user/user.state';
import { AdminSectionAccess, SuperDevopsSectionAccess } from './admin-section-access';
import { PermissionAction } from './permission-action';
import { PermissionIfDirective } from './permission-if.directive';
import { PermissionSection } from './permission-section';
import { PermissionService } from './permission.service';

const { Accounting, General, Leases } = PermissionSection;
const { View, Edit, Delete } = PermissionAction;
/**
 * Covers three answers within one section: view is granted, edit is refused outright, and delete
 * isn't mentioned.
 */
const member = {
  id: 3,
  role: UserRole.LandlordAdmin,
  permissions: [{ section: 'accounting', actions: { view: true, edit: false } }],
} as Partial<User> as User;

beforeEach(() => TestBed.configureTestingModule({ providers: [provideStore([UserState])] }));

// The user without an id or role is asked about General, the one section that is open to every
// team member, to show that a session is still required.
it.each<[string, User, PermissionSection, PermissionAction, boolean]>([
  ['a tenant', { id: 4, role: UserRole.Tenant } as User, Leases, Delete, true],
  ['staff', { id: 7, role: UserRole.QA } as User, Accounting, Edit, true],
  ['nobody', {} as User, General, View, false],
  ['a team member with the right', member, Accounting, View, true],
  ['a team member who is refused', member, Accounting, Edit, false],
  ['a team member without an entry for the action', member, Accounting, Delete, false],
  ['a team member without an entry for the section', member, Leases, View, false],
  ['a team member in general', member, General, Delete, true],
])('%s (%#)', (_who, user, section, action, isAllowed) => {
  // Asked directly and through the whole table, so that the two can't drift apart.
  expect(PermissionService.hasPermission(user, section, action)).toBe(isAllowed);
  expect(PermissionService.getPermissions(user)[section][action]).toBe(isAllowed);
});

// Viewers and managers differ for `TicketPermission` alone: developer and qa may look but not
// change.
it.each([
  [AdminSectionAccess, Object.values(UserRole), Object.values(UserRole)],
  [SuperDevopsSectionAccess, ['super', 'devops'], ['super', 'devops']],
  [PromoPermission, ['super', 'marketing'], ['super', 'marketing']],
  [TicketPermission, ['super', 'support', 'sale', 'developer', 'qa'], ['super', 'support', 'sale']],
])('%o is open to its roles', (access, viewers, managers) => {
  // Nothing is sorted here, so the lists above must keep the order of the enum.
  expect(Object.values(UserRole).filter((role) => access.view(role))).toEqual(viewers);
  expect(Object.values(UserRole).filter((role) => access.manage(role))).toEqual(managers);
  // Holds even for `AdminSectionAccess`, which names no viewers and thus admits every role: a
  // missing role is refused before the list is looked at.
  expect(access.view(undefined)).toBe(false);
});

it('shows a template while the user has the right, or one of the other conditions decides', () => {
  @Component({
    imports: [PermissionIfDirective],
    changeDetection: ChangeDetectionStrategy.OnPush,
    template: `<p *permissionIf="{ section: section, action: action }; or: or(); and: and(); else: none">ledger</p>
      <ng-template #none>none</ng-template>`,
  })
  class Page {
    readonly section = Accounting;
    readonly action = Edit;
    /**
     * Signals, because the page is OnPush: a plain field changed from outside wouldn't have it
     * checked again.
     */
    readonly or = signal(false);
    readonly and = signal(true);
  }
  const store = TestBed.inject(Store);
  store.dispatch(new SetUser(member));
  const fixture = TestBed.createComponent(Page);
  const page = fixture.componentInstance;
  // Renders before reading, as the DOM would otherwise still show the previous state.
  const text = () => {
    fixture.detectChanges();
    return fixture.nativeElement.textContent.trim();
  };
  // The member's edit is false and `or` is too, so a true `and` alone opens nothing.
  expect(text()).toBe('none');
  // `or` makes up for the missing right.
  page.or.set(true);
  expect(text()).toBe('ledger');
  // `and` closes the template although `or` is still true: it must hold in either case.
  page.and.set(false);
  expect(text()).toBe('none');
  // `or` has to be false again before the right is granted, or "ledger" would prove nothing about
  // the right.
  page.or.set(false);
  page.and.set(true);
  store.dispatch(new PatchUser({ permissions: [{ section: 'accounting', actions: { edit: true } }] }));
  expect(text()).toBe('ledger');
});
