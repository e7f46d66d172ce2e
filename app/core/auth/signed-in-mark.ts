const DAY = 86_400;

/** Tells public pages that somebody is signed in, and nothing more: they offer no sign-in then. No request relies on it. */
export function markSignedIn(isSignedIn: boolean): void {
  document.cookie = `signed_in=1; domain=${window.company.host}; path=/; max-age=${isSignedIn ? DAY : 0}; samesite=lax`;
}
