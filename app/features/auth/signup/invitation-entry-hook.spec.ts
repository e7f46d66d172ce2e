import { TestBed } from '@angular/core/testing';
import { AuthExtraApi } from '@app/core/auth/auth-extra.api';
import { EntryParamsService } from '@app/core/auth/entry-params.service';
import type { User } from '@app/core/user/user';
import { MultiAccountActionService } from '@app/shell/account/multi-account-action.service';
import { ModalService } from '@app/ui/modal/modal.service';
import { UserRole } from '@app/core/user/user-role';
import { InvitationEntryHook } from './invitation-entry-hook';

it.each([
  ['an owner who is asked as a tenant', { role: UserRole.Owner }, 'x', true],
  ['a tenant, who needs no further account', { role: UserRole.Tenant }, 'x', false],
  ['an owner who came with it yesterday', { role: UserRole.Owner }, undefined, false],
  ['a visitor, who has it still', null, 'x', false],
])('keeps an invitation after the sign-in for %s', async (_who, user, arrival, isKept) => {
  const [updateEntryParams, addAccount] = [vi.fn(), vi.fn()];
  TestBed.configureTestingModule({
    providers: [
      { provide: AuthExtraApi, useValue: { getInviteData: async () => ({ role: UserRole.Tenant, inviter: 'Marcus Reed' }) } },
      { provide: ModalService, useValue: { confirm: async () => true } },
      { provide: MultiAccountActionService, useValue: { addAccount } },
      { provide: EntryParamsService, useValue: { arrivalParams: { invite_token: arrival }, updateEntryParams } },
    ],
  });
  await TestBed.inject(InvitationEntryHook).onEntry(user as User | null, { invite_token: 'x' });
  expect(updateEntryParams.mock.calls).toEqual(isKept ? [[{ invite_token: 'x', empty_email: '1' }]] : []);
  await vi.waitFor(() => expect(addAccount).toHaveBeenCalledTimes(isKept ? 1 : 0));
});
