/** What an access token is good for: its `scopes`. */
export enum AuthTokenScope {
  SsoAuthorization = 'sso-authorization',
  SocialAuthorization = 'social-authorization',
  FullAccess = 'full-access',
  ProceedWith2fa = 'proceed-with-2fa',
  SignificantChangesAccess = 'changes-access',
  UserDeletingAccess = 'deleting-access',
}
