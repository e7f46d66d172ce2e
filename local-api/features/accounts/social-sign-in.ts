import { AuthErrorType } from '@app/features/auth/api/auth-error-type';
import { AuthTokenScope } from '@app/features/auth/api/auth-token-scope';
import { SocialProvider } from '@app/features/auth/api/social-provider';
import type { Call } from '../../core/call';
import { Refusal, forbidden, notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { anything, maybe, text } from '../../core/fields';
import { readSocialEmail } from '../social-providers/social-account';
import { keepPending } from './pending-sign-in';
import { accessToken, claimsOf } from './sessions';
import { personErrors, roleErrors, signUpFields } from './sign-up-rules';
import { type Account, INVITED, dropPassword, findByEmail, isInvited, users } from './users';

const DETAILS_MINUTES = 30;

const entry = maybe(text(5000));

const socialFields = {
  ...signUpFields,
  /** Google and Facebook. */
  access_token: entry,
  /** Google, inside the phone apps. */
  code: entry,
  authCode: entry,
  first_name: entry,
  last_name: entry,
};

/** Comes along and changes nothing here: where the visitor came from, and how the client has asked. */
const aside = Object.fromEntries(
  [
    ...['require_role', 'attributer', 'uuid', 'from_web', 'apple_user_id', 'authError', 'dashboardUrl', 'empty_email', 'multiAccount', '#'],
    ...['screening_id', 'profile_id', 'dwelio_preference_listing_match_id', 'dwelio_preference_listing_match_signature'],
  ].map((key) => [key, anything]),
);

/** Whoever has opened the account with this address has never shown that it is theirs: their password must not stay. */
function confirm(call: Call, user: Account): void {
  call.store.change(users, user.id, { is_unconfirmed: false });
  dropPassword(call, user);
}

export const socialSignInRoutes = routes((api) => {
  api.post('/auth/social/:provider', { open: true }, (call) => {
    if (call.session?.staffId) throw forbidden('You are signed in as this user. Only they can link accounts.');
    const provider = call.asked.params['provider'] as SocialProvider;
    if (!Object.values(SocialProvider).includes(provider)) throw notFound();
    call.body(aside);
    const { access_token, authCode, code, first_name, last_name, ...form } = call.body(socialFields);
    const proof = provider === SocialProvider.Apple ? authCode : (access_token ?? code);
    const email = readSocialEmail(call, provider, proof);
    if (!email) throw new Refusal(422, { message: 'We could not tell who you are. Please try again.' });

    // Somebody who is signed in adds an account to their own. Without a role, they are still opening the first one.
    const linkFrom = call.user?.role ? claimsOf(call)!.session : undefined;
    const user = findByEmail(call, email);
    if (user) {
      if (isInvited(user)) throw new Refusal(422, { message: INVITED });
      if (user.is_unconfirmed) confirm(call, user);
      return { access_token: accessToken(call, user.id, linkFrom, AuthTokenScope.SocialAuthorization) };
    }
    const { id } = keepPending(
      call,
      { step: AuthErrorType.SocialErrors, social: { provider, email }, choices: { remember: true, linkFrom } },
      DETAILS_MINUTES,
    );
    const { role, mode, firstName = first_name, lastName = last_name } = form;
    const known = { id: String(id), provider, email, firstName, lastName };
    if (Object.keys(roleErrors(call, form)).length) return { error_type: AuthErrorType.SocialNoRole, ...known };
    return { error_type: AuthErrorType.SocialErrors, ...known, role, mode, errors: personErrors({ ...form, firstName, lastName }) };
  });
});
