let nextUid = 1;

export class UploadUtils {
  static uniqueID(): string {
    return crypto.randomUUID();
  }

  /** A counter of the whole page. */
  static nextUID(): string {
    return String(nextUid++);
  }

  static isElement(value: unknown): boolean {
    const { nodeName, prop, attr, find } = (value ?? {}) as Record<string, unknown>;
    return !!(nodeName || (prop && attr && find));
  }

  static isString(value: unknown): value is string {
    return typeof value === 'string';
  }

  /** The last that has a value: an option of a single file wins over that of its uploader. */
  static extendValue<Value>(...values: (Value | null | undefined)[]): Value | undefined {
    return values.filter((value): value is Value => value !== undefined && value !== null).at(-1);
  }
}
