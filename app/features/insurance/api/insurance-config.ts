/** Sites of the insurer. Its own pages know who signs in there. */
export class InsuranceConfig {
  static readonly ASSURANT_WEBSITE = 'https://assurant.com';
  static readonly ASSURANT_POLICY_WEBSITE = `${InsuranceConfig.ASSURANT_WEBSITE}/`;
}
