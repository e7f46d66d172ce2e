export class IdHelper {
  /** Ids in addresses are texts, those of records are numbers. */
  static transformId(value: unknown): number | null {
    return typeof value === 'string' ? Number.parseInt(value, 10) : null;
  }
}
