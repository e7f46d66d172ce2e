import { isRecord } from './query';

type Values = Readonly<Record<string, unknown>>;

/** Record into record, at any depth. Any other value takes the place of the former one. */
export function merge(before: Values, changes: Values): Values {
  const merged = Object.entries(changes).map(([key, value]) => {
    const former = before[key];
    return [key, isRecord(value) && isRecord(former) ? merge(former, value) : value];
  });
  return { ...before, ...Object.fromEntries(merged) };
}
