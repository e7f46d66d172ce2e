/*
 * Fills the session table with past sign-ins for the seeded users, and the log with one old
 * password change. Each user gets the first three entries of DAYS, the one with id PM all
 * fourteen, and the kinds repeat in order along them. The end of each session is set from
 * time(60), so even the oldest is still open at first.
 */
import { AuthenticationLogType } from '@app/features/account-settings/api/authentication-log';
import { seeds } from '../../core/feature';
import { type Device, sessionTable } from '../../core/tables';
import { millisecondsOf } from '../../core/time';
import { authenticationLogs } from '../accounts/authentication-log';
import { users } from '../accounts/users';

const PM = 2;
/**
 * Ids count up from here across all users, in the range 97000 to 98999 that is given to seeds.
 */
const FIRST = 97_000;

type Kind = Pick<Device, 'ip' | 'ua_family' | 'os_family' | 'is_app'>;
const kinds: readonly Kind[] = [
  { ip: '203.0.113.24', ua_family: null, os_family: 'iOS', is_app: true },
  { ip: '198.51.100.7', ua_family: 'Firefox', os_family: 'Windows', is_app: false },
  { ip: '198.51.100.61', ua_family: 'Safari', os_family: 'iOS', is_app: false },
  { ip: '203.0.113.24', ua_family: 'Chrome', os_family: 'Mac OS X', is_app: false },
];
/**
 * The position picks the kind as well: the fifth entry, 5, has index 4, and 4 % 4 is 0, so it gets
 * the first kind again. Reordering changes what everybody but PM is given, too.
 */
const DAYS = [3, 12, 31, 1, 5, 6, 8, 9, 14, 15, 17, 20, 22, 27];

/** Their tokens are no hashes, so that nobody can hold one. */
export const sessionSeeds = seeds(sessionTable, [FIRST, FIRST + 1999], (seeded) =>
  seeded
    .all(users)
    .flatMap(({ id }) => DAYS.slice(0, id === PM ? 14 : 3).map((days, index) => ({ userId: id, days, kind: kinds[index % kinds.length]! })))
    .map(({ userId, days, kind }, index) => ({
      id: FIRST + index,
      userId,
      token: `seeded-${index}`,
      fingerprint: `seeded-${index}`,
      until: millisecondsOf(seeded.time(60)),
      device: { ...kind, started_at: seeded.time(-days) },
    })),
);

/**
 * Dated with time(-101), so a change made later is the newer entry.
 */
export const passwordChangeSeeds = seeds(authenticationLogs, (seeded) => [
  { id: 1, userId: PM, event: AuthenticationLogType.PwdChange, created_at: seeded.time(-101) },
]);
