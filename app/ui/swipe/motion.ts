/** Resolves when a movement is over: at once for users who asked for less motion, and where there is no screen. */
export function motion(time: number): Promise<void> {
  const moves = globalThis.matchMedia?.('(prefers-reduced-motion: no-preference)').matches;
  return moves ? new Promise((resolve) => setTimeout(resolve, time)) : Promise.resolve();
}
