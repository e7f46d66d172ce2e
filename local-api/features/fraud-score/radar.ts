import type { AccountActivity } from '@app/back-office/fraud/api/account-activity';
import { SupportPermission } from '@app/back-office/shell/api/staff-permissions';
import { AuthenticationLogType } from '@app/features/account-settings/api/authentication-log';
import type { Call } from '../../core/call';
import { routes } from '../../core/feature';
import type { Device } from '../../core/tables';
import { fullName, isStaff } from '../../core/user';
import { type LogRow, authenticationLogs } from '../accounts/authentication-log';
import { type Account, users } from '../accounts/users';
import { looksAfter, userIn } from '../staff-users/access';

const SHOWN = 50;
/** This machine itself: everybody here would look like everybody else. */
const isOwn = (ip: string): boolean => !ip || ip === '::1' || ip.startsWith('127.');

const nameOf = ({ os_family, ua_family }: Device): string => [ua_family, os_family].filter(Boolean).join(', ') || 'Unknown';
const tellPerson = (user: Account) => ({
  id: user.id,
  role: user.role!,
  name: fullName(user),
  email: user.email,
  fraud_status: user.fraud_status ?? null,
});

type Traced = LogRow & { readonly device: Device };
const isSignIn = (row: LogRow): row is Traced => !!row.device && row.event === AuthenticationLogType.Login;
const tellTrace = ({ created_at, device }: Traced) => ({ created_at, ip_address: device.ip, user_agent: nameOf(device) });

function activityOf(call: Call, { accountId, id }: Account): AccountActivity {
  const { store } = call;
  const own = store.by(authenticationLogs, 'userId', id).filter(isSignIn).reverse();
  const byBrowser = new Map<string, Set<string>>();
  for (const { device } of own) byBrowser.set(nameOf(device), (byBrowser.get(nameOf(device)) ?? new Set()).add(device.ip));
  const addresses = new Set(own.map(({ device }) => device.ip).filter((ip) => !isOwn(ip)));
  const others = store.all(authenticationLogs).flatMap((row) => {
    if (!isSignIn(row) || row.userId === id || !addresses.has(row.device.ip)) return [];
    const user = store.find(users, row.userId);
    // A team works at one place.
    return user && !isStaff(user) && user.accountId !== accountId && looksAfter(call, user) ? { row, user } : [];
  });
  const people = new Map(others.map((each) => [each.user.id, each]));
  return {
    auth_log: own.slice(0, SHOWN).map(tellTrace),
    suspicious_auth_log: others
      .slice(-SHOWN)
      .reverse()
      .map(({ row, user }) => ({ ...tellTrace(row), user: tellPerson(user), event: row.event })),
    ips_by_ua: [...byBrowser].map(([user_agent, ips]) => ({ user_agent, ips: [...ips] })),
    suspicious_users: [...people.values()].slice(0, SHOWN).map(({ row: { device }, user }) => ({
      user: tellPerson(user),
      device_family: device.is_app ? 'App' : null,
      os_family: device.os_family,
      ua_family: device.ua_family,
      ip_address: device.ip,
    })),
  };
}

export const radarRoutes = routes((api) => {
  api.get('/admin/fraud/radar/auth_activity/:id', { staff: SupportPermission }, (call) => activityOf(call, userIn(call)));
});
