/*
 * Serves a page that lists the demonstration accounts of the asked host, each as a button that
 * signs in with one click. The server renders names, roles and current codes; the script then runs
 * in the browser, where it asks the configuration for the API address and posts the button's value
 * with the shared password and a stored fingerprint. A token in the answer is stored and broadcast
 * to other tabs before the page moves on. An answer without one leads to the sign-in form, where
 * the codes shown here are typed in.
 */
import { AppChannel } from '@app/core/broadcast/broadcast-channels';
import { UserLandlordMode, UserRole } from '@app/core/user/user-role';
import { BroadcastActionType } from '@app/features/auth/api/broadcast-action-type';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import type { Call } from '../../core/call';
import { routes } from '../../core/feature';
import { ownPage } from '../../core/own-page';
import { type User, isOfHost, userTable } from '../../core/user';
import { DEMO_PASSWORD, DEMO_RECOVERY_CODES, DEMO_WORD } from './accounts.seeds';
import { codeOf, hashRecoveryCode, newKeys, twoStepOf } from './two-step';

const ROLES: Partial<Record<UserRole, string>> = {
  [UserRole.Landlord]: 'Landlord',
  [UserRole.LandlordAdmin]: 'Team member',
  [UserRole.Tenant]: 'Tenant',
  [UserRole.Owner]: 'Owner',
  [UserRole.Professional]: 'Service pro',
};

/**
 * The mode outranks the role: with PM the label is "Property manager" whatever the role says. A
 * role that the table above lacks reads "Staff", so a new client role has to be added there.
 */
function roleOf({ role, mode }: User): string {
  if (!role) return 'No role yet';
  return mode === UserLandlordMode.PM ? 'Property manager' : (ROLES[role] ?? 'Staff');
}

/**
 * The button's value is the address that the script sends as the login. Fallbacks work because an
 * empty text is falsy: without both names, the trimmed title becomes "No name yet" and the
 * initials "?".
 */
const button = (call: Call, user: User): string => `
  <li><button value="${escapeHtml(user.email)}">
    <b aria-hidden="true">${escapeHtml(`${user.firstName.charAt(0)}${user.lastName.charAt(0)}`) || '?'}</b>
    <h2>${escapeHtml(`${user.firstName} ${user.lastName}`.trim()) || 'No name yet'}</h2>
    <em>${roleOf(user)}</em>
    <small>${escapeHtml(user.email)}</small>
  </button>${codes(call, user)}</li>`;

/** Everything that a sign-in asks for besides the password. */
function codes(call: Call, user: User): string {
  const twoStep = twoStepOf(call, user);
  // Looked up apart from the two-step row, since a user can have either without the other; only
  // the first key found is shown.
  const [key] = call.store.by(newKeys, 'userId', user.id);
  const first = key
    ? `<details open><summary>First code: <strong data-test="first-code">${codeOf(call, key)}</strong></summary></details>`
    : '';
  if (!twoStep) return first;
  // The account keeps only hashes, which can't be turned back into codes. So the known
  // demonstration codes are hashed and compared, and one whose hash is gone from the row is left
  // out.
  const unused = DEMO_RECOVERY_CODES.filter((code) => twoStep.recoveryHashes.includes(hashRecoveryCode(code)));
  // Any details element also makes the script reload the page at the next half minute, as a shown
  // code goes stale: rendered 12 seconds into one, it reloads after 18, unless a sign-in has
  // disabled a button.
  return `${first}<details open>
    <summary>Two-step code: <strong data-test="two-step-code">${codeOf(call, twoStep)}</strong></summary>
    Recovery codes: <span data-test="recovery-codes">${unused.join(' ')}</span>
  </details>`;
}

/** Signs in with the real request, leaves behind what the client's own sign-in would, and takes the other tabs along. */
const SCRIPT = `
  if (location.host.startsWith('api.')) location.replace(location.href.replace('//api.', '//app.'));
  const api = location.origin.replace('//app.', '//api.');
  const stored = localStorage.getItem('fingerprint');
  const fingerprint = stored ? JSON.parse(stored) : crypto.randomUUID();
  localStorage.setItem('fingerprint', JSON.stringify(fingerprint));
  for (const button of document.querySelectorAll('button')) button.onclick = async () => {
    button.disabled = true;
    const { data } = await (await fetch(api + '/config?keys[]=external_api_url')).json();
    const answer = await fetch(data.external_api_url + '/auth/login', {
      method: 'POST',
      credentials: 'include',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ email: button.value, password: '${DEMO_PASSWORD}', fingerprint, remember: true }),
    });
    const { access_token, user, errors, message = Object.values(errors ?? {}).join(' ') } = await answer.json();
    if (!answer.ok) {
      button.disabled = false;
      return alert(message);
    }
    // The account asks for more, and the sign-in pages know how.
    if (!access_token) return location.assign('/login/form?email=' + encodeURIComponent(button.value));
    localStorage.setItem('access_token', JSON.stringify(access_token));
    new BroadcastChannel('${AppChannel.Token}').postMessage({ token: access_token });
    new BroadcastChannel('${AppChannel.Action}').postMessage({ type: '${BroadcastActionType.Switch}', entryUser: user });
    location.href = '/';
  };
  // Until then it keeps the page from loading anew on the way to the next one.
  addEventListener('pagehide', () => document.querySelectorAll('button').forEach((button) => (button.disabled = false)));
  // A two-step code is only good for a while.
  if (document.querySelector('details')) setTimeout(() => document.querySelector('button:disabled') || location.reload(), 30000 - (Date.now() % 30000));
`;

function demoAccounts(call: Call): string {
  // The page reveals codes, so the address ending keeps all other accounts off it.
  const users = call.store.all(userTable).filter((user) => user.email.endsWith('@demo.test') && isOfHost(call, user));
  return ownPage(call, {
    title: 'Choose an account',
    content: `<p>Every demonstration account has the password ${DEMO_PASSWORD}. The secret word of staff is ${DEMO_WORD}.</p><ul>${users.map((user) => button(call, user)).join('')}</ul>`,
    script: SCRIPT,
  });
}

export const demoAccountRoutes = routes((api) => {
  api.get('/dev/accounts', { open: true }, demoAccounts);
});
