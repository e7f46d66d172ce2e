/** The user to whom an access token belongs. */
export function bearerOf(token: string | null): unknown {
  try {
    return JSON.parse(atob(token!.split('.')[1]!.replace(/-/g, '+').replace(/_/g, '/'))).sub;
  } catch {
    return undefined;
  }
}
