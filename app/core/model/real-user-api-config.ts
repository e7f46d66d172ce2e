/**
 * Holds the record type "realUser", in camel case; comparisons must match it exactly.
 */
export class RealUserApiConfig {
  static readonly TYPE = 'realUser';
}
