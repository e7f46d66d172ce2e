import type { Call } from '../../core/call';
import { part } from '../../core/feature';

export interface BookEntry {
  title: string;
  text: string;
  /** What whoever plays the provider can do: by the path that it is sent to, with a body. */
  buttons?: readonly { label: string; path: string; body: object }[];
}

/** A chapter of "/dev/payments", newest first. */
export const providerBook = part((heading: string, entries: (call: Call) => readonly BookEntry[]) => ({ heading, entries }));
