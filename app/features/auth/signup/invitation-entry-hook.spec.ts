/*
 * Runs `InvitationEntryHook.onEntry` against stubbed services and checks for which users an
 * invitation is stored and a further account offered. The stubs answer every invitation with the
 * tenant role and confirm the dialog at once, so the outcome depends on the user, the parameters
 * and the token of this arrival.
 */
import { TestBed } from '@angular/core/testing';
import { AuthExtraApi } from '@app/core/auth/auth-extra.api';
import { EntryParamsService } from '@app/core/auth/entry-params.service';
import type { User } from '@app/core/user/user';
import { MultiAccountActionService } from '@app/shell/account/multi-account-action.service';
import { ModalService } from '@app/ui/modal/modal.service';
import { UserRole } from '@app/core/user/user-role';
import { InvitationEntryHook } from './invitation-entry-hook';

const asTenant = { role: UserRole.Tenant, inviter: 'Marcus Reed' };

// Columns: title, user, entry parameters, token with which the page was opened, and whether the
// invitation is kept. In the third row the role is the user's own already; in the fourth the token
// is known but didn't come with this page.
it.each([
  ['an owner who is asked as a tenant', { role: UserRole.Owner }, { invite_token: 'x' }, 'x', true],
  ['a service pro who is invited to apply for a home', { role: UserRole.Professional }, { application_invitation: 'x' }, 'x', true],
  ['a tenant, who needs no further account', { role: UserRole.Tenant }, { invite_token: 'x' }, 'x', false],
  ['an owner who came with it yesterday', { role: UserRole.Owner }, { invite_token: 'x' }, undefined, false],
  ['a visitor, who has it still', null, { invite_token: 'x' }, 'x', false],
])('keeps an invitation after the sign-in for %s', async (_who, user, params, arrival, isKept) => {
  const [updateEntryParams, addAccount] = [vi.fn(), vi.fn()];
  TestBed.configureTestingModule({
    providers: [
      { provide: AuthExtraApi, useValue: { getApplicationInvitationData: async () => asTenant, getInviteData: async () => asTenant } },
      { provide: ModalService, useValue: { confirm: async () => true } },
      { provide: MultiAccountActionService, useValue: { addAccount } },
      {
        provide: EntryParamsService,
        useValue: { arrivalParams: { invite_token: arrival, application_invitation: arrival }, updateEntryParams },
      },
    ],
  });
  await TestBed.inject(InvitationEntryHook).onEntry(user as User | null, params);
  expect(updateEntryParams.mock.calls).toEqual(isKept ? [[{ ...params, empty_email: '1' }]] : []);
  // `onEntry` doesn't wait for the dialog, so the account may be added only after it has resolved.
  await vi.waitFor(() => expect(addAccount).toHaveBeenCalledTimes(isKept ? 1 : 0));
});
