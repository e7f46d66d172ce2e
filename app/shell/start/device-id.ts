/** The phone's id or, in a browser, a lasting random one: the fingerprint that every sign-in of this browser names. */
export function deviceId(): string {
  if (window.mobile) return window.mobile.device.uuid;
  try {
    const stored = localStorage.getItem('fingerprint');
    if (stored) return JSON.parse(stored);
    const made = crypto.randomUUID();
    localStorage.setItem('fingerprint', JSON.stringify(made));
    return made;
  } catch {
    // Nothing readable is stored, or the browser stores nothing.
    return crypto.randomUUID();
  }
}
