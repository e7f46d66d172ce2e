/** The names of the sign-in states. */
export enum AuthRoute {
  /**
   * The frame around the others: UI-Router reads the dot in a name as nesting, so `auth.login` is
   * a child of `auth` and is drawn inside it.
   */
  Main = 'auth',
  Login = 'auth.login',
  LoginForm = 'auth.loginForm',
  LoginCode = 'auth.loginCode',
  Signup = 'auth.signup',
  SignupRole = 'auth.signupRole',
  SignupForm = 'auth.signupForm',
  SignupCode = 'auth.signupCode',
  SignupTeam = 'auth.signupTeam',
  SocialInfo = 'auth.socialInfo',
  ResetPasswordEmail = 'auth.resetPasswordEmail',
  ResetPasswordCode = 'auth.resetPasswordCode',
  ResetPasswordChange = 'auth.resetPasswordChange',
  TwoFactor = 'auth.twoFactorValidate',
  TwoFactorRecoveryCode = 'auth.twoFactorRecovery',
}
