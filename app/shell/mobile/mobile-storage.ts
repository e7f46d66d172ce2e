/*
 * Keeps values as JSON text in the preferences of the shell and parses them again when they are
 * read.
 */
import type { MobileStorage as Storage } from '@app/core/mobile/mobile-bridge';
import type { PhoneShell } from './phone-shell';

/** The shell's own store: a web view may drop what it keeps. */
export class MobileStorage implements Storage {
  readonly isSupported = true;

  constructor(private readonly preferences: PhoneShell['preferences']) {}

  async get<Value>(key: string): Promise<Value | null> {
    const stored = await this.preferences.get(key);
    try {
      // Damaged text counts like a key that was never set: both give null.
      return typeof stored === 'string' ? JSON.parse(stored) : null;
    } catch {
      return null;
    }
  }

  async set(key: string, value: unknown): Promise<true> {
    // `JSON.stringify` returns undefined for undefined or a function; the fallback keeps the
    // stored value a string.
    await this.preferences.set(key, JSON.stringify(value) ?? '');
    return true;
  }

  async remove(...keys: string[]): Promise<true> {
    for (const key of keys) await this.preferences.remove(key);
    return true;
  }
}
