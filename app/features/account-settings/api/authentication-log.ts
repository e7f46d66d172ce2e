export enum AuthenticationLogType {
  AccountSuspended = 'account_suspended',
  AccountReset = 'account_reset',
  AccountRemove = 'account_remove',
  AccountSystemRemove = 'account_system_remove',
  ResumeLogin = 'resume_login',
  Register = 'registered',
  EmailChange = 'email_changed',
  Failed = 'failed',
  PwdChange = 'password_change',
  Logout = 'logout',
  PasswordReset = 'password_reset',
  Lockout = 'lockout',
  Login = 'login',
  DailyActivity = 'daily_activity',
}

export interface AuthenticationLog {
  id: number;
  event: AuthenticationLogType;
  created_at: string;
}
