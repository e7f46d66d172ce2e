/** The most that one lease can have. */
export class LeaseConfig {
  static readonly AGREEMENTS_LIMIT = 10;
  /** Beside rent and deposits. */
  static readonly TRANSACTIONS_LIMIT = 10;
  static readonly ADDITIONAL_OCCUPANTS_LIMIT = 5;
}
