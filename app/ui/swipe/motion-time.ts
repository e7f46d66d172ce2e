/** How long a movement takes, in milliseconds: no time for users who asked for less motion, and where there is no screen. */
export function motionTime(time: number): number {
  return globalThis.matchMedia?.('(prefers-reduced-motion: no-preference)').matches ? time : 0;
}
