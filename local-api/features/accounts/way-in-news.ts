import { AuthenticationLogType } from '@app/features/account-settings/api/authentication-log';
import { NotificationGroupKey } from '@app/features/account-settings/api/notification-group-key';
import { CompanyId } from '@frontend/global/company/company';
import { DateTime } from 'luxon';
import type { Call } from '../../core/call';
import { beforeTelling } from '../../core/feature';
import { inform } from '../../core/sending';
import { isStaff } from '../../core/user';
import type { Work } from '../../core/work';
import { organizationNamed } from '../configuration/organizations';
import { addedTo, changesOf } from '../feed/changes';
import { authenticationLogs } from './authentication-log';
import { deviceOf } from './device';
import { twoSteps } from './two-step';
import { type Account, passwords, users } from './users';

const RESET = { way: 'choose a new password now. Everybody who is signed in is out then:', link: '/reset_password' };

export const brandOf = ({ store }: Work, { organization }: Account) => organizationNamed(store, organization)!.config;

/** A brand without an address of its own has that of the main one. */
export const supportOf = (work: Pick<Work, 'store'>, { organization }: Pick<Account, 'organization'>): string =>
  [organization, CompanyId.Keystead].map((each) => organizationNamed(work.store, each)?.config.general?.emails?.support).find(Boolean) ??
  'our support team';

/** For whoever can't help themselves any more: the code for a new password would go to somebody else. */
const askSupport = (work: Work, user: Account) => ({
  way: `write to ${supportOf(work, user)} at once.`,
  link: undefined,
});

const momentOf = ({ time }: Work, { time_zone: zone }: Account): string =>
  DateTime.fromMillis(time, { zone }).toFormat("MMMM d, yyyy, 'at' h:mm a ZZZZ");

/** To the address that was theirs before, whatever they have chosen: whoever takes an account over would switch it off first. */
function warn(work: Work, userId: number, what: string, next: typeof askSupport | typeof RESET, by = ''): void {
  const before = work.former(users, userId);
  // Nobody has used the account yet, or it is gone altogether.
  if (!before || before.is_unconfirmed || !work.store.find(users, userId)) return;
  const { link, way } = typeof next === 'function' ? next(work, before) : next;
  work.mail({
    to: before.email,
    subject: `Your ${brandOf(work, before).name} account has ${what}`,
    text: `This was done on ${momentOf(work, before)}${by}. If you know nothing of it, ${way}`,
    link,
  });
}

export const changedWaysIn = beforeTelling((work) => {
  for (const { now, before } of changesOf(work, users)) {
    if (!before || before.email === now.email) continue;
    const actor = work.store.find(users, work.actor);
    const isHelped = actor && isStaff(actor) && actor.id !== now.id;
    warn(work, now.id, `a new email address, ${now.email}`, askSupport, isHelped ? ' by our support team' : '');
  }
  for (const { userId } of addedTo(work, passwords)) warn(work, userId, 'a new password', RESET);
  for (const { userId } of addedTo(work, twoSteps)) warn(work, userId, 'Two-Step Authentication now', askSupport);
  for (const { userId } of work.changed(twoSteps)) {
    if (!work.store.by(twoSteps, 'userId', userId).length) warn(work, userId, 'no Two-Step Authentication any more', RESET);
  }
});

/** Of the very first sign-in there is nothing to tell. */
export function tellNewDevice(call: Call, user: Account, browser: string): void {
  const { ip, os_family, ua_family } = deviceOf(call);
  const former = call.store.by(authenticationLogs, 'userId', user.id).filter(({ event }) => event === AuthenticationLogType.Login);
  // Not every sign-in names its browser.
  const isKnown = former.some(({ browser: known, device }) =>
    known ? known === browser : device?.ip === ip && device.os_family === os_family && device.ua_family === ua_family,
  );
  if (!former.length || isKnown) return;
  const place = [ua_family ?? 'An unknown browser', os_family && ` on ${os_family}`, ip && `, at the address ${ip}`]
    .filter(Boolean)
    .join('');
  inform(call, user, [
    {
      about: NotificationGroupKey.Security,
      subject: `Your ${brandOf(call, user).name} account was opened on a new device`,
      text: `${place}, on ${momentOf(call, user)}. If it wasn't you, ${RESET.way}`,
      link: RESET.link,
    },
  ]);
}
