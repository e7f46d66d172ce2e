/*
 * Sorts paths and state names into the groups of the sign-in by looking them up in fixed lists.
 */
import { AuthRoute } from './auth-route';

/**
 * Paths must match in full: `/login/form` is found, but `/login/form/` or `/login/other` is not. A
 * new page has to be added to its list.
 */
const LOGIN = ['/login', '/login/form', '/login/verify_email'];
const SIGNUP = ['/signup', '/signup/role', '/signup/form', '/signup/verify', '/signup/team', '/signup/additional_info'];
const RESET_PASSWORD = ['/reset_password', '/reset_password/code', '/reset_password/change'];
const TWO_FACTOR = ['/two_factor', '/two_factor/recovery'];
const SIGNUP_STATES: string[] = [
  AuthRoute.Signup,
  AuthRoute.SignupRole,
  AuthRoute.SignupForm,
  AuthRoute.SignupCode,
  AuthRoute.SignupTeam,
  AuthRoute.SocialInfo,
];

/** Which pages belong to the sign-in. Paths come without their query. */
export class AuthRouteHelper {
  static readonly isLoginRoute = (path: string) => LOGIN.includes(path);
  static readonly isSignupRoute = (path: string) => SIGNUP.includes(path);
  static readonly isResetPasswordRoute = (path: string) => RESET_PASSWORD.includes(path);
  static readonly is2faRoute = (path: string) => TWO_FACTOR.includes(path);
  static readonly isAuthRoute = (path: string) => [LOGIN, SIGNUP, RESET_PASSWORD, TWO_FACTOR].flat().includes(path);
  /**
   * Takes a state's name, not a path: `auth.signupTeam` is found, `/signup/team` is not.
   */
  static readonly isSignupState = (name: string) => SIGNUP_STATES.includes(name);
}
