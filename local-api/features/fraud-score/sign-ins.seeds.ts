/*
 * Fills the authentication log with logins for the fraud screens: accounts with browsers of their
 * own, and a group that shares one browser at several addresses. Both kinds go through the same
 * builder, then are sorted by time and numbered.
 */
import { AuthenticationLogType } from '@app/features/account-settings/api/authentication-log';
import { seeds } from '../../core/feature';
import type { SeededRows } from '../../core/seeded-rows';
import type { Device } from '../../core/tables';
import { authenticationLogs } from '../accounts/authentication-log';

type Kind = Pick<Device, 'ip' | 'ua_family' | 'os_family'>;

/** One browser, taken from place to place: staff have marked the last two as fraud. */
const SHARING = [9801, 9800, 9808, 9820, 9823, 9825];
const BROWSER = 'shared-browser';
const places = ['192.0.2.14', '192.0.2.14', '198.51.100.230', '203.0.113.77', '192.0.2.14', '198.51.100.230'];

/** People who keep their browsers to themselves. */
const own: Readonly<Record<number, readonly Kind[]>> = {
  1: [{ ip: '203.0.113.101', ua_family: 'Safari', os_family: 'Mac OS X' }],
  2: [
    { ip: '198.51.100.7', ua_family: 'Firefox', os_family: 'Windows' },
    { ip: '203.0.113.24', ua_family: 'Chrome', os_family: 'Mac OS X' },
  ],
  4: [{ ip: '203.0.113.140', ua_family: 'Chrome', os_family: 'Android' }],
};

/**
 * The index shifts the time, so that one person's logins don't coincide: the second browser of
 * user 2 signs in 9.5, 5.5 and 2.5 days ago, and the fourth sharer 6.375 and 1.375 days ago.
 */
function signIns(seeded: SeededRows) {
  const signIn = (userId: number, days: number, browser: string, kind: Kind) => ({
    userId,
    event: AuthenticationLogType.Login,
    created_at: seeded.time(-days),
    device: { ...kind, started_at: seeded.time(-days), is_app: false },
    ip: kind.ip,
    browser,
  });
  // Sorted from old to new because ids are handed out in this order, and sharersOf takes a higher
  // id for a later sign-in.
  return [
    ...Object.entries(own).flatMap(([id, kinds]) =>
      [9, 5, 2].flatMap((days) => kinds.map((kind, index) => signIn(+id, days + index / 2, `own-${id}-${index}`, kind))),
    ),
    ...SHARING.flatMap((id, index) =>
      [6, 1].map((days) => signIn(id, days + index / 8, BROWSER, { ip: places[index]!, ua_family: 'Chrome', os_family: 'Linux' })),
    ),
  ].sort((one, other) => one.created_at.localeCompare(other.created_at));
}

const FIRST = 100;

/**
 * The 12 own and 12 shared logins take the ids 100 to 123, well within the 100 given here.
 */
export const signInSeeds = seeds(authenticationLogs, [FIRST, FIRST + 99], (seeded) =>
  signIns(seeded).map((row, index) => ({ ...row, id: FIRST + index })),
);
