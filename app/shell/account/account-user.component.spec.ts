import { TestBed } from '@angular/core/testing';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { provideMemoryRouter } from '@app/core/router/testing/memory-router';
import type { User } from '@app/core/user/user';
import { UserRole } from '@app/core/user/user-role';
import { SetUser, UserState } from '@app/core/user/user.state';
import { ModalService } from '@app/ui/modal/modal.service';
import { Company } from '@frontend/global/company/company';
import { Store, provideStore } from '@ngxs/store';
import { AccountUserComponent } from './account-user.component';
import { MultiAccountApi } from './multi-account.api';

const ann = { id: 1, role: UserRole.Landlord, name: 'Ann Lee', firstName: 'Ann', email: 'ann@demo.test' };
const page = (selector: string) => document.querySelector<HTMLElement>(selector);

describe('account menu', () => {
  async function open(user: Partial<User> = {}, path = '/') {
    window.company = new Company('keystead', { keystead: { host: 'keystead.test', name: 'Keystead', short_name: 'KS' } });
    TestBed.configureTestingModule({
      providers: [
        provideStore([UserState]),
        { provide: MultiAccountApi, useValue: { getMultiAccounts: async () => [] } },
        provideMemoryRouter([
          { name: 'home', url: '/' },
          { name: 'settings', abstract: true },
          { name: 'settings.list', url: '/settings' },
          { name: 'settings.list.team', url: '/team' },
        ]),
      ],
    });
    TestBed.inject(Store).dispatch(new SetUser({ ...ann, ...user }));
    await TestBed.inject(HybridRouter).navigateByUrl(path);
    const fixture = TestBed.createComponent(AccountUserComponent);
    await fixture.whenStable();
    fixture.nativeElement.querySelector('button').click();
    await fixture.whenStable();
  }

  it('closes when a navigation starts, and so does every dialog', async () => {
    await open();
    expect(page('account-user-info')).toBeTruthy();
    const closeAll = vi.spyOn(TestBed.inject(ModalService), 'closeAll');
    await TestBed.inject(HybridRouter).navigateByUrl('/settings');
    expect(closeAll).toHaveBeenCalled();
    expect(page('account-user-info')).toBeNull();
  });

  it.each([
    ['/', true],
    ['/settings', false],
    ['/settings/team', false],
  ])('leads from %s to the settings: %s', async (path, isLink) => {
    await open({}, path);
    expect(!!page('[data-test=user-info-settings]')).toBe(isLink);
  });

  it.each([
    ['everybody', {}, true],
    ['suspended users', { is_suspended: true }, false],
    ['staff', { role: UserRole.Super }, false],
  ])('shows %s their linked accounts: %s', async (_who, user, isShown) => {
    await open(user);
    expect(!!page('multi-account-list')).toBe(isShown);
  });
});
