import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Store, provideStore } from '@ngxs/store';
import type { User } from './user';
import { UserDataDirective } from './user-data.directive';
import { UserI18nService } from './user-i18n.service';
import { UserNamePipe } from './user-name.pipe';
import { UserLandlordMode, UserRole, UserRoleHelper } from './user-role';
import { userClientRoleI18n } from './user-role-i18n';
import { UserService } from './user.service';
import { PatchUser, SetAuthData, SetUser, UserState } from './user.state';

const owner = {
  id: 1,
  role: UserRole.Landlord,
  mode: UserLandlordMode.PM,
  name: 'Ann',
  verification: { verified_at: '2024-01-01' },
  settings: { listings: { tenant_turner_integration: { email: 'a@b.test', phone: '' } } },
  payments: { gateway: { stripe_connect: { is_active: true, status: 'active' } } },
} as Partial<User> as User;
const member = {
  id: 2,
  role: UserRole.LandlordAdmin,
  name: 'Bob',
  company: 'Bob Ltd',
  isCompany: true,
  master: owner,
} as Partial<User> as User;

function signIn(user: User | null): UserService {
  TestBed.inject(Store).dispatch(new SetUser(user));
  return TestBed.inject(UserService);
}

beforeEach(() => TestBed.configureTestingModule({ providers: [provideStore([UserState])] }));

it("answers for a team member from the account owner's record", () => {
  const users = signIn(member);
  expect([users.isPM(), users.isVerified(), users.isTenantTurnerEnabled(), users.isLandlord(), users.isLandlordStack()]).toEqual([
    true,
    true,
    false,
    false,
    true,
  ]);
  expect(users.settings()).toEqual(owner.settings);
  expect([users.getNameOrCompany(), users.getNameOrCompany(owner)]).toEqual(['Bob Ltd', 'Ann']);
});

it('keeps templates at the current user, from signed out to signed in to changed', () => {
  @Component({
    imports: [UserDataDirective],
    changeDetection: ChangeDetectionStrategy.OnPush,
    template: `<p *userData="let user; let master = master; let meta = meta">
      {{ user.name }}, {{ master.name }}, {{ meta.is_admin_session }}
    </p>`,
  })
  class Greeting {}
  const fixture = TestBed.createComponent(Greeting);
  const text = () => {
    fixture.detectChanges();
    return fixture.nativeElement.textContent.trim();
  };
  const store = TestBed.inject(Store);
  expect(text()).toBe(', ,');
  store.dispatch([new SetUser(member), new SetAuthData({ is_admin_session: true })]);
  expect(text()).toBe('Bob, Ann, true');
  store.dispatch(new PatchUser({ name: 'Rob' }));
  expect(text()).toBe('Rob, Ann, true');
});

it.each<[Partial<User>, string, string]>([
  [{ role: UserRole.Professional }, 'Service Pro', 'SP'],
  [{ role: UserRole.Tenant }, 'Tenant', 'tenant'],
  [{ role: UserRole.LandlordAdmin }, 'Sub-Admin', 'sub-admin'],
  [{ role: UserRole.Landlord, mode: UserLandlordMode.PM }, 'Property Manager', 'pm'],
  [{ role: UserRole.Legal }, 'Support', 'support'],
  [{}, '', ''],
])('calls %j "%s", in a sentence "%s"', (user, label, short) => {
  const labels = TestBed.inject(UserI18nService);
  expect([labels.getUserRoleI18n(user), labels.getShortUserRoleI18n(user)]).toEqual([label, short]);
});

it('knows what a contact is as a user', () => {
  expect(['client', 'owner', 'toString', undefined].map(UserRoleHelper.fromClient)).toEqual(['admin', 'owner', undefined, undefined]);
  expect(userClientRoleI18n).toEqual({ client: 'Landlord', tenant: 'Tenant', professional: 'Service Pro', owner: 'Owner' });
});

it.each([
  [{}, ''],
  [{ first: ' Ann ', middle: null, last: 'Lee' }, 'Ann Lee'],
  [{ first: 'Ann', is_company: true, company: '' }, 'Ann'],
  [{ first: 'Ann', is_company: true, company: 'Lee Ltd' }, 'Lee Ltd'],
])('names %j "%s"', (name, shown) => {
  expect(UserNamePipe.getName(name)).toBe(shown);
});
