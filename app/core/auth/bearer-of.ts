/** What an access token says of itself. */
export function claimsOf(token: string | null): { sub?: unknown; scopes?: readonly string[] } {
  try {
    return JSON.parse(atob(token!.split('.')[1]!.replace(/-/g, '+').replace(/_/g, '/'))) ?? {};
  } catch {
    return {};
  }
}

/** The user to whom it belongs. */
export const bearerOf = (token: string | null): unknown => claimsOf(token).sub;
