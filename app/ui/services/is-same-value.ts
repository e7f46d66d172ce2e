/** Compares by content; dates and other values that stand for a number or a text, by that. */
export const isSameValue = (one: unknown, other: unknown): boolean => {
  if (Object.is(one, other)) {
    return true;
  }
  if (!isObject(one) || !isObject(other) || Array.isArray(one) !== Array.isArray(other)) {
    return false;
  }
  const plain = one.valueOf();
  if (plain !== one) {
    return Object.is(plain, other.valueOf());
  }
  const keys = Object.keys(one);
  return keys.length === Object.keys(other).length && keys.every((key) => key in other && isSameValue(one[key], other[key]));
};

const isObject = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;
