import type { ImportRow } from './import.api';

/** Turns what was read from a file into what a form holds. */
export class ImportDataHelper {
  static toNumber(value: unknown): number | null {
    const number = value === null || value === undefined || value === '' ? NaN : Number(value);
    return number >= 0 ? number : null;
  }

  static toString(value: unknown): string | null {
    return value ? String(value) : null;
  }

  static getEnumValue<Value>(value: Value, members: Record<string, unknown>): Value | null {
    return value && members[String(value)] ? value : null;
  }

  /** Countries write them with letters, blanks and leading zeros. */
  static getZipCode(value: unknown): string | null {
    return String(value ?? '').trim() || null;
  }

  /** Without what is wrong: it is entered anew. */
  static getValidMappedData({ mapped_data, errors }: Pick<ImportRow, 'mapped_data' | 'errors'>): ImportRow['mapped_data'] {
    return Object.fromEntries(Object.entries(mapped_data).filter(([key]) => !errors[key]));
  }
}
