/** What the API host still asks for before a sign-in is complete. */
export enum AuthErrorType {
  EmailVerification = 'email_verification',
  EmailTwoFactorVerification = 'email_two_factor_verification',
  TwoFactorVerification = 'two_factor_verification',
  SocialErrors = 'social_errors',
  SocialNoRole = 'social_no_role',
}
