/** Time for a new token to reach the other tabs and workers, so that the next in turn finds it. */
const ANNOUNCEMENT = 50;
/** A request without an answer must not keep everybody else waiting. */
const LONGEST_TURN = 20_000;

/** Tabs and shared workers renew the access token with the same cookie, so they take turns. Gives what ends one's own. */
export async function takeRenewalTurn(): Promise<() => void> {
  if (!globalThis.navigator?.locks) return () => undefined;
  return new Promise((taken) => {
    navigator.locks.request('token_renewal', () => {
      return new Promise<void>((end) => {
        setTimeout(end, LONGEST_TURN);
        taken(() => setTimeout(end, ANNOUNCEMENT));
      });
    });
  });
}
