/*
 * Checks which source wins when the sign-up form is prefilled: the address passed in, the names in
 * the link, or the data of an invitation. Both services behind it are stubs, and each row sets the
 * parameters of one link.
 */
import { TestBed } from '@angular/core/testing';
import { AuthExtraApi } from '@app/core/auth/auth-extra.api';
import { type EntryParams, EntryParamsService } from '@app/core/auth/entry-params.service';
import { SignupDataService } from './signup-data.service';

/**
 * The missing lastName shows that a gap in the invitation does not erase the name from the link.
 * The id 'gone' stands for an invitation that yields no data.
 */
const api = {
  getInviteData: async () => ({ role: 'owner', email: 'eve@b.test', firstName: 'Eve', lastName: undefined }),
  getApplicationInvitationData: async (id: string) => (id === 'gone' ? {} : { email: 'rita@b.test', role: 'tenant' }),
};

// In the third row, Eve replaces Ada and the address changes too, but Wolf stays because the
// invitation has no last name.
it.each<[string, EntryParams, object]>([
  ['nothing but the address', {}, { email: 'a@b.test' }],
  ['the names of the link', { firstName: 'Ada', lastName: 'Wolf' }, { email: 'a@b.test', firstName: 'Ada', lastName: 'Wolf' }],
  [
    'the invitation over the link',
    { firstName: 'Ada', lastName: 'Wolf', invite_token: 'x' },
    { role: 'owner', email: 'eve@b.test', firstName: 'Eve', lastName: 'Wolf' },
  ],
  ['the invitation to apply', { application_invitation: 'x' }, { email: 'rita@b.test', role: 'tenant' }],
  ['the link where the invitation is gone', { application_invitation: 'gone' }, { email: 'a@b.test' }],
  ['no address where the link says so', { invite_token: 'x', empty_email: '1' }, { role: 'owner', email: '', firstName: 'Eve' }],
])('begins the sign-up with %s', async (_what, params, expected) => {
  TestBed.configureTestingModule({
    providers: [
      { provide: AuthExtraApi, useValue: api },
      { provide: EntryParamsService, useValue: { getEntryParams: async () => params } },
    ],
  });
  expect(await TestBed.inject(SignupDataService).getSignupData('a@b.test')).toEqual(expected);
});
