/*
 * Tests who holds which right, and how the structural directives show, disable or hide their
 * templates accordingly. The first tables call the permission functions directly; the others
 * render small host components against a real UserState store or against fixed rules. Changes of
 * the user go through store actions, so the path from the store to the drawn element is tested
 * too.
 */
import { ChangeDetectionStrategy, Component, Directive, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { PromoPermission, SystemPermission, TicketPermission } from '@app/back-office/shell/api/staff-permissions';
import { AdminSectionAccess } from '@app/core/permissions/admin-section-access';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PermissionService } from '@app/core/permissions/permission.service';
import type { User } from '@app/core/user/user';
import { UserRole } from '@app/core/user/user-role';
import { PatchUser, SetUser, UserState } from '@app/core/user/user.state';
import { ActionRule, type ActionRuleResult } from '@app/features/payments/api/action-rule';
import { Store, provideStore } from '@ngxs/store';
import { TooltipDirective } from '../display/tooltip/tooltip.directive';
import { ActionRuleI18nDirective } from './action-rule-i18n.directive';
import { ActionRuleDirective } from './action-rule.directive';
import { DISABLE_ITEM } from './disable-item';
import { PermissionIfDirective } from './permission-if.directive';
import { PermissionTooltipDirective } from './permission-tooltip.directive';

const { Accounting, General, Leases } = PermissionSection;
const { View, Edit, Delete } = PermissionAction;
/**
 * Has one right granted, one refused explicitly, and no entry at all for deletion or for other
 * sections, so that the table below can tell these cases apart.
 */
const member = {
  id: 3,
  role: UserRole.LandlordAdmin,
  permissions: [{ section: 'accounting', actions: { view: true, edit: false } }],
} as Partial<User> as User;

// A new store for each test, so that no user is carried over from the one before.
beforeEach(() => TestBed.configureTestingModule({ providers: [provideStore([UserState])] }));

// Tenants and staff pass here without any list of permissions, while an empty user gets nothing.
// For the team member a missing entry counts as a refusal, except in the General section, where
// even Delete is open to him.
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
  // The single check and the full matrix have to give the same answer, since templates use both.
  expect(PermissionService.hasPermission(user, section, action)).toBe(isAllowed);
  expect(PermissionService.getPermissions(user)[section][action]).toBe(isAllowed);
});

// Each row holds the access, the roles that may view and those that may manage. With tickets the
// two differ: 'developer' and 'qa' may look but not manage.
it.each([
  [AdminSectionAccess, Object.values(UserRole), Object.values(UserRole)],
  [SystemPermission, ['super', 'devops'], ['super', 'devops']],
  [PromoPermission, ['super', 'marketing'], ['super', 'marketing']],
  [TicketPermission, ['super', 'support', 'sale', 'developer', 'qa'], ['super', 'support', 'sale']],
])('%o is open to its roles', (access, viewers, managers) => {
  // `filter` keeps the order of UserRole, and `toEqual` compares it, so the expected roles must
  // stand in the order of the enum.
  expect(Object.values(UserRole).filter((role) => access.view(role))).toEqual(viewers);
  expect(Object.values(UserRole).filter((role) => access.manage(role))).toEqual(managers);
  // Without a role nothing is open, not even what every role may view.
  expect(access.view(undefined)).toBe(false);
});

// Walks one page through the combinations: refused, let in by `or`, shut out by `and`, and at last
// allowed by the right itself.
it('shows a template while the user has the right, or one of the other conditions decides', () => {
  @Component({
    imports: [PermissionIfDirective],
    changeDetection: ChangeDetectionStrategy.OnPush,
    template: `<p *permissionIf="{ section: section, action: action }; or: or(); and: and(); else none">ledger</p>
      <ng-template #none>none</ng-template>`,
  })
  class Page {
    readonly section = Accounting;
    readonly action = Edit;
    readonly or = signal(false);
    readonly and = signal(true);
  }
  const store = TestBed.inject(Store);
  store.dispatch(new SetUser(member));
  const fixture = TestBed.createComponent(Page);
  const page = fixture.componentInstance;
  // Runs change detection before it reads, so that a changed signal or store has reached the page.
  const text = () => {
    fixture.detectChanges();
    return fixture.nativeElement.textContent.trim();
  };
  expect(text()).toBe('none');
  page.or.set(true);
  expect(text()).toBe('ledger');
  // `or` is still true here, which shows that `and` has the last word.
  page.and.set(false);
  expect(text()).toBe('none');
  // Both conditions go back to their neutral values, so that only the patched right can bring the
  // template back.
  page.or.set(false);
  page.and.set(true);
  store.dispatch(new PatchUser({ permissions: [{ section: 'accounting', actions: { edit: true } }] }));
  expect(text()).toBe('ledger');
});

/** As a menu entry or a button of the kit. */
@Directive({ selector: 'button', host: { '[disabled]': 'disabled()' } })
class ItemDirective {
  /**
   * The token is found through the structural directive on the same button. A BehaviorSubject
   * emits on subscription, so the signal has a value from the start.
   */
  readonly disabled = toSignal(inject(DISABLE_ITEM).disabled$);
}

it('leaves an action in sight that a team member may not take', () => {
  @Component({
    imports: [ItemDirective, PermissionTooltipDirective],
    changeDetection: ChangeDetectionStrategy.OnPush,
    template: `<button *permissionTooltip="{ section: section, action: action }">Edit</button>`,
  })
  class Page {
    readonly section = Accounting;
    readonly action = Edit;
  }
  const store = TestBed.inject(Store);
  store.dispatch(new SetUser(member));
  const fixture = TestBed.createComponent(Page);
  fixture.autoDetectChanges();
  // Found through 'tooltip-wrapper', which proves that the button is drawn inside the wrapper. The
  // element is kept and read again after the change of user, so it must be updated in place, not
  // replaced.
  const button: HTMLButtonElement = fixture.nativeElement.querySelector('tooltip-wrapper button');
  expect([button.disabled, button.className]).toEqual([true, 'disabled']);
  store.dispatch(new SetUser({ id: 1, role: UserRole.Landlord } as User));
  // Runs the pending effects and change detection, without which the button would still show the
  // state of the former user.
  TestBed.tick();
  expect([button.disabled, button.className]).toEqual([false, '']);
});

// The third column is the disabled flag, where undefined means that no button is drawn at all; the
// last one is the text of the tooltip. 'odd' has no entry in the texts and so falls back to the
// message 'Server'.
it.each<[string, ActionRuleResult | undefined, boolean | undefined, string]>([
  ['without a rule', undefined, false, ''],
  ['that is allowed', ActionRule.allow(), false, ''],
  ['that is refused for a known reason', ActionRule.forbid('late', 'Server'), true, 'Too late'],
  ['that is refused for an unknown reason', ActionRule.forbid('odd', 'Server'), true, 'Server'],
  ['that is refused without a reason', ActionRule.hide(), undefined, ''],
])('an action %s', (_what, rule, isDisabled, reason) => {
  @Component({
    imports: [ActionRuleDirective, ActionRuleI18nDirective, ItemDirective],
    changeDetection: ChangeDetectionStrategy.OnPush,
    template: `<p [actionRuleI18n]="{ late: 'Too late' }"><button *actionRule="rule">Pay</button></p>`,
  })
  class Page {
    /**
     * The right side is the parameter of the test, not the field itself.
     */
    readonly rule = rule;
  }
  const fixture = TestBed.createComponent(Page);
  fixture.autoDetectChanges();
  expect(fixture.nativeElement.querySelector('button')?.disabled).toBe(isDisabled);
  // A hidden action has no tooltip directive to ask, so its missing content is compared as an
  // empty text.
  expect(fixture.debugElement.query(By.directive(TooltipDirective))?.injector.get(TooltipDirective).content() ?? '').toBe(reason);
});
