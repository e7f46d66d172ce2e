/** Milliseconds after which a host that takes a request, but says nothing, counts as down. */
export const PATIENCE = {
  /** What a page begins with is soon read: its configuration, its user and the tokens. */
  start: 15_000,
  request: 30_000,
  /** Prints and imports are work for the host. Uploads may last for as long as they move. */
  file: 120_000,
};
