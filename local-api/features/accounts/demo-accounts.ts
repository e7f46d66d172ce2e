import { AppChannel } from '@app/core/broadcast/broadcast-channels';
import { UserLandlordMode, UserRole } from '@app/core/user/user-role';
import { BroadcastActionType } from '@app/features/auth/api/broadcast-action-type';
import type { Call } from '../../core/call';
import { routes } from '../../core/feature';
import { readHost } from '../../core/host';
import { escapeHtml, ownPage } from '../../core/own-page';
import { type User, isStaff, userTable } from '../../core/user';
import { DEMO_PASSWORD } from './accounts.seeds';

const ROLES: Partial<Record<UserRole, string>> = {
  [UserRole.Landlord]: 'Landlord',
  [UserRole.LandlordAdmin]: 'Team member',
  [UserRole.Tenant]: 'Tenant',
  [UserRole.Owner]: 'Owner',
  [UserRole.Professional]: 'Service pro',
};

const roleOf = ({ role, mode }: User): string => (mode === UserLandlordMode.PM ? 'Property manager' : (ROLES[role] ?? 'Staff'));

const button = (user: User): string => `
  <li><button value="${escapeHtml(user.email)}">
    <b aria-hidden="true">${escapeHtml(user.firstName[0]! + user.lastName[0]!)}</b>
    <h2>${escapeHtml(`${user.firstName} ${user.lastName}`)}</h2>
    <em>${roleOf(user)}</em>
    <small>${escapeHtml(user.email)}</small>
  </button></li>`;

/** Signs in with the real request, leaves behind what the client's own sign-in would, and takes the other tabs along. */
const SCRIPT = `
  if (location.host.startsWith('api.')) location.replace(location.href.replace('//api.', '//app.'));
  const api = location.origin.replace('//app.', '//api.');
  const stored = localStorage.getItem('fingerprint');
  const fingerprint = stored ? JSON.parse(stored) : crypto.randomUUID();
  localStorage.setItem('fingerprint', JSON.stringify(fingerprint));
  for (const button of document.querySelectorAll('button')) button.onclick = async () => {
    button.disabled = true;
    const answer = await fetch(api + '/auth/login', {
      method: 'POST',
      credentials: 'include',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ email: button.value, password: '${DEMO_PASSWORD}', fingerprint, remember: true }),
    });
    const { access_token, user, message } = await answer.json();
    button.disabled = false;
    if (!answer.ok) return alert(message);
    localStorage.setItem('access_token', JSON.stringify(access_token));
    new BroadcastChannel('${AppChannel.Token}').postMessage({ token: access_token });
    new BroadcastChannel('${AppChannel.Action}').postMessage({ type: '${BroadcastActionType.Switch}', entryUser: user });
    location.href = '/';
  };
`;

function demoAccounts(call: Call): string {
  const { organization } = readHost(call.asked.host);
  const users = call.store
    .all(userTable)
    .filter((user) => user.email.endsWith('@demo.test') && (user.organization === organization || isStaff(user)));
  return ownPage(call, {
    title: 'Choose an account',
    content: `<p>Every demonstration account has the password ${DEMO_PASSWORD}.</p><ul>${users.map(button).join('')}</ul>`,
    script: SCRIPT,
  });
}

export const demoAccountRoutes = routes((api) => {
  api.get('/dev/accounts', { open: true }, demoAccounts);
});
