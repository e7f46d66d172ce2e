import type { BrowserStorage } from './browser-storage';

const turns = new Map<string, Promise<unknown>>();

/** For a value that several pieces keep together: each change starts from the one before, also of another tab, so that none is lost. */
export function updateStored<Value>(
  storage: Pick<BrowserStorage, 'get' | 'set'>,
  key: string,
  change: (stored: Value | null) => Value,
): Promise<Value> {
  const update = async (): Promise<Value> => {
    const changed = change(await storage.get<Value>(key).catch(() => null));
    await storage.set(key, changed);
    return changed;
  };
  const turn = (turns.get(key) ?? Promise.resolve()).then(update, update);
  turns.set(key, turn);
  return turn;
}
