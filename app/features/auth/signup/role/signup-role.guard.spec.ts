/*
 * Checks two things about roles: where the address of the sign-up leads, and which roles a visitor
 * is offered. The first table drives a real router held in memory, with the guard on the sign-up
 * state, and compares the address that it settles on. The second asks the role service directly.
 * Both start with arriveWith, which plays the link that brought the visitor and the host's answers
 * about invitations.
 */
import { TestBed } from '@angular/core/testing';
import { AuthExtraApi, type InvitedUser } from '@app/core/auth/auth-extra.api';
import { type EntryParams, EntryParamsService } from '@app/core/auth/entry-params.service';
import { guardHook } from '@app/core/guards/guard-hook';
import { FailureNotice } from '@app/core/failure-notice';
import { provideMemoryRouter } from '@app/core/router/testing/memory-router';
import type { User } from '@app/core/user/user';
import { UserRole } from '@app/core/user/user-role';
import { UserState } from '@app/core/user/user.state';
import { Company } from '@frontend/global/company/company';
import { provideStore } from '@ngxs/store';
import { UIRouter } from '@uirouter/core';
import { AuthRoute } from '../../api/auth-route';
import { AuthRoleService } from './shared/auth-role.service';
import { SignupRoleGuard } from './signup-role.guard';

const { Landlord, Tenant, Professional, Owner } = UserRole;
/**
 * What the host tells of each invite token. The token "lost" is answered without a role, so it
 * gives the visitor none and limits nothing.
 */
const invitations: Record<string, InvitedUser> = { client: { role: Landlord }, tenant: { role: Tenant }, owner: { role: Owner }, lost: {} };

/**
 * Has to run before anything is injected, since TestBed takes no more configuration after that.
 * The sign-up state has the guard, while the state for choosing a role has none, so a redirect
 * there comes to rest.
 */
function arriveWith(entryParams: EntryParams): void {
  window.company = new Company('keystead', { keystead: { host: 'keystead.test', name: 'Keystead', short_name: 'KS' } });
  TestBed.configureTestingModule({
    providers: [
      provideStore([UserState]),
      { provide: FailureNotice, useValue: { error: vi.fn() } },
      provideMemoryRouter([
        { name: 'home', abstract: true },
        { name: 'home.main', url: '/' },
        { name: AuthRoute.Main, url: '?{email:email}' },
        { name: AuthRoute.SignupRole, url: '/signup/role?role?mode?id' },
        { name: AuthRoute.Signup, url: '/signup?role?mode', onEnter: guardHook([SignupRoleGuard]) },
      ]),
      { provide: EntryParamsService, useValue: { getEntryParams: async () => entryParams } },
      { provide: AuthExtraApi, useValue: { getInviteData: async (token: string) => invitations[token] } },
    ],
  });
}

describe('the role of a new account', () => {
  // For a landlord, "admin" in the address, the mode decides: 2 is one of the two modes and
  // passes, 3 is not, and "pm" becomes NaN and matches neither. An owner gets in by invitation
  // only. An invitation for a landlord still wants a mode, and refuses the role of a tenant.
  it.each<[EntryParams, query: string, shown: string]>([
    [{}, '', '/signup/role'],
    [{}, '?role=tenant', '/signup?role=tenant'],
    [{}, '?role=professional', '/signup?role=professional'],
    [{}, '?role=admin&mode=2', '/signup?role=admin&mode=2'],
    [{}, '?role=admin', '/signup/role'],
    [{}, '?role=admin&mode=3', '/signup/role'],
    [{}, '?role=admin&mode=pm', '/signup/role'],
    [{}, '?role=owner', '/signup/role'],
    [{}, '?role=super&email=ada@new.test', '/signup/role?email=ada%40new.test'],
    [{ apply_listing_id: '5' }, '', '/signup?role=tenant'],
    [{ application_invitation: '5' }, '?role=admin&mode=1', '/signup?role=tenant'],
    [{ invite_token: 'owner' }, '?role=super', '/signup?role=owner'],
    [{ invite_token: 'client' }, '', '/signup/role'],
    [{ invite_token: 'client' }, '?role=admin&mode=1', '/signup?role=admin&mode=1'],
    [{ invite_token: 'client' }, '?role=tenant', '/signup/role'],
    [{ invite_token: 'lost' }, '?role=owner', '/signup/role'],
  ])('with %o, "/signup%s" leads to %s', async (entryParams, query, shown) => {
    arriveWith(entryParams);
    const { urlService } = TestBed.inject(UIRouter);
    // Setting the address alone starts no transition; sync makes the router match it. The guard
    // waits for promises, so the final address is there only later and has to be polled.
    urlService.url(`/signup${query}`);
    urlService.sync();
    await vi.waitFor(() => expect(urlService.url()).toBe(shown));
  });

  // In the last row both tokens are present and the affiliate one wins, because getRoleOptions
  // looks at it first. The row before shows that an invitation without a role leaves the full
  // choice.
  it.each<[EntryParams, Partial<User>, UserRole[]]>([
    [{}, {}, [Landlord, Tenant, Professional, Owner]],
    [{}, { id: 1 }, [Landlord, Tenant, Professional]],
    [{}, { id: 1, affiliate_performer: true }, [Landlord, Professional]],
    [{ invite_token: 'client' }, {}, [Landlord]],
    [{ invite_token: 'lost' }, {}, [Landlord, Tenant, Professional, Owner]],
    [{ invite_token: 'client', affiliate_token: 'x' }, {}, [Landlord, Professional]],
  ])('with %o, the user %o chooses among %o', async (entryParams, user, roles) => {
    arriveWith(entryParams);
    // The user is handed over, so the default from UserService is not used. The order of the roles
    // counts too.
    expect(await TestBed.inject(AuthRoleService).getRoleOptions(entryParams, user as User)).toEqual(roles);
  });
});
