/*
 * Describes the answer about a user's sign-ins: their own, those of others, addresses grouped by
 * browser, and people who look related. The report on matches is generated separately, so it
 * carries a status next to its data.
 */
import type { FraudStatus } from '@app/core/user/fraud-status';
import type { UserRole } from '@app/core/user/user-role';

interface Person {
  id: number;
  role: UserRole;
  name: string;
  email: string;
  fraud_status: FraudStatus | null;
}

interface Trace {
  created_at: string;
  ip_address: string;
  user_agent: string;
}

/** What two accounts share. */
export enum SharedTrace {
  Address = 'ip_address',
  Browser = 'browser',
  Card = 'card',
}

export enum SuspiciousReportStatus {
  Empty = 'empty',
  Processing = 'processing',
  Generated = 'generated',
}

/**
 * One match stands for one user, however much is shared: the same address and the same card make a
 * single entry with two traces.
 */
export interface SuspiciousMatch {
  user: Person;
  matched_by: SharedTrace[];
  ip_address: string | null;
}

/** Where somebody has signed in, and who else has been there. */
export interface AccountActivity {
  auth_log: Trace[];
  suspicious_auth_log: (Trace & { user: Person; event: string })[];
  ips_by_ua: { user_agent: string; ips: string[] }[];
  suspicious_users: {
    user: Person;
    device_family: string | null;
    os_family: string | null;
    ua_family: string | null;
    ip_address: string | null;
  }[];
  suspicious_report: { status: SuspiciousReportStatus; data: SuspiciousMatch[] };
}
