/** Records and lists alone: dates, files and other instances are values, not containers. */
export function isPlainObject(value: unknown): value is Record<string, unknown> {
  if (typeof value !== 'object' || value === null) return false;
  const prototype = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null;
}

export class ObjectHelper {
  /** A copy without null and missing values, at every depth. Containers stay, also when nothing is left in them. */
  static getObjectWithoutNulls<Value extends object>(value: Value): Value {
    return clean(value) as Value;
  }
}

function clean(value: unknown): unknown {
  if (Array.isArray(value)) return value.filter(isPresent).map(clean);
  if (!isPlainObject(value)) return value;
  return Object.fromEntries(
    Object.entries(value)
      .filter(([, item]) => isPresent(item))
      .map(([key, item]) => [key, clean(item)]),
  );
}

const isPresent = (value: unknown) => value !== null && value !== undefined;
