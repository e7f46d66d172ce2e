import { type AuthenticationLog, AuthenticationLogType } from '@app/features/account-settings/api/authentication-log';
import type { Call } from '../../core/call';
import { table } from '../../core/feature';
import type { Row } from '../../core/store';
import type { Device } from '../../core/tables';
import { isStaff } from '../../core/user';
import { deviceOf } from './device';

/** What has happened to the way in. */
export interface LogRow extends Row, Omit<AuthenticationLog, 'id'> {
  readonly userId: number;
  readonly device?: Device;
  /** By which others are found who have been there too. */
  readonly ip?: string;
  /** The fingerprint that it gives of itself. */
  readonly browser?: string;
}

export const authenticationLogs = table<LogRow>('authentication_log');

export function logAuthentication(call: Call, userId: number, event: AuthenticationLogType, browser?: string): void {
  // Staff who do it for them are somewhere else.
  const device = call.user && call.user.id !== userId && isStaff(call.user) ? undefined : deviceOf(call);
  call.store.add(authenticationLogs, { userId, event, created_at: call.now, device, ip: device?.ip, browser });
}

/** Of whoever stays signed in: one a day, unless something else has been written of it. */
export function logDay(call: Call, userId: number): void {
  const day = call.now.slice(0, 10);
  const isKnown = call.store.by(authenticationLogs, 'userId', userId).some(({ created_at }) => created_at.startsWith(day));
  if (!isKnown) logAuthentication(call, userId, AuthenticationLogType.DailyActivity);
}
