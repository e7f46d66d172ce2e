import { isSameValue } from '../../services/is-same-value';

/** The fields that differ from the initial ones. */
export const getChangedFields = <Value extends object>(initial: Partial<Value> | null | undefined, current: Value): Partial<Value> =>
  Object.fromEntries(
    Object.entries(current).filter(([key, value]) => !isSameValue(value, initial?.[key as keyof Value])),
  ) as Partial<Value>;
