import type { AuthAnswer } from '@app/core/auth/auth.api';
import type { RawParams } from '@uirouter/core';
import { AuthErrorType } from './api/auth-error-type';
import { AuthRoute } from './api/auth-route';

const SOCIAL_PARAMS = ['email', 'id', 'provider', 'role', 'mode', 'firstName', 'lastName', 'errors'];

/** By what the API host still asks for: the screen that asks the visitor, and the parameters that it reads. */
const STEPS: Record<AuthErrorType, [name: AuthRoute, params: string[]]> = {
  [AuthErrorType.EmailTwoFactorVerification]: [AuthRoute.LoginCode, ['email', 'remember']],
  [AuthErrorType.TwoFactorVerification]: [AuthRoute.TwoFactor, ['email', 'remember']],
  [AuthErrorType.EmailVerification]: [AuthRoute.SignupCode, ['email', 'role']],
  [AuthErrorType.SocialNoRole]: [AuthRoute.SignupRole, SOCIAL_PARAMS],
  [AuthErrorType.SocialErrors]: [AuthRoute.SocialInfo, SOCIAL_PARAMS],
};

/** Where an incomplete sign-in goes on. What the host says counts more than what was sent. */
export function nextStep(answer: AuthAnswer, payload: object): { name: AuthRoute; params: RawParams } | undefined {
  const step = STEPS[answer['error_type'] as AuthErrorType];
  if (!step) return undefined;
  const [name, keys] = step;
  const known: RawParams = { ...payload, ...answer };
  return { name, params: Object.fromEntries(keys.filter((key) => known[key] != null).map((key) => [key, known[key]])) };
}
