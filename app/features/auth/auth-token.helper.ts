import type { AuthAnswer } from '@app/core/auth/auth.api';
import type { TokenAnswer } from '@app/core/auth/authentication-token.service';
import { claimsOf } from '@app/core/auth/bearer-of';
import { AuthTokenScope } from './api/auth-token-scope';

export class AuthTokenHelper {
  /** Whether the sign-in is complete. In a browser the renewal token is the word "cookie". */
  static isAuthUserTokenResp(answer: AuthAnswer): answer is AuthAnswer & TokenAnswer {
    return !!answer.access_token && !!answer.refresh_token;
  }

  /** The API host still knows the password of an account that has been deleted, and marks its token. */
  static isUserDeletedTokenResp({ access_token }: TokenAnswer): boolean {
    return !!claimsOf(access_token).scopes?.includes(AuthTokenScope.UserDeletingAccess);
  }
}
