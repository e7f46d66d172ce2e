export class BusinessProfileConfig {
  /** Where a service pro takes jobs. */
  static readonly MAX_ZIP_ITEMS = 10;
}
