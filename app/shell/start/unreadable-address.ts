/** A stray "%" in the address would keep the router from starting. Like any address that it doesn't know, this one leads home. */
export function leaveUnreadableAddress(): void {
  try {
    decodeURIComponent(location.pathname + location.hash);
  } catch {
    history.replaceState(null, '', '/');
  }
}
