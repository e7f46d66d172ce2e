import type { AuthenticationLog, AuthenticationLogType } from '@app/features/account-settings/api/authentication-log';
import type { Call } from '../../core/call';
import { table } from '../../core/feature';
import type { Row } from '../../core/store';
import type { Device } from '../../core/tables';
import { deviceOf } from './device';

/** What has happened to the way in. */
export interface LogRow extends Row, Omit<AuthenticationLog, 'id'> {
  readonly userId: number;
  readonly device?: Device;
}

export const authenticationLogs = table<LogRow>('authentication_log');

export function logAuthentication(call: Call, userId: number, event: AuthenticationLogType): void {
  call.store.add(authenticationLogs, { userId, event, created_at: call.now, device: deviceOf(call) });
}
