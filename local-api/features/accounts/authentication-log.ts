import type { AuthenticationLog, AuthenticationLogType } from '@app/features/account-settings/api/authentication-log';
import { table } from '../../core/feature';
import type { Row } from '../../core/store';
import type { Work } from '../../core/work';

/** What has happened to the way in. */
interface LogRow extends Row, Omit<AuthenticationLog, 'id'> {
  readonly userId: number;
}

export const authenticationLogs = table<LogRow>('authentication_log');

export function logAuthentication({ now, store }: Work, userId: number, event: AuthenticationLogType): void {
  store.add(authenticationLogs, { userId, event, created_at: now });
}
