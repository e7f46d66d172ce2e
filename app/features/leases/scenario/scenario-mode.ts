/** The ways to create a lease. */
export enum ScenarioMode {
  /** All on one page. */
  Advance = 'advance',
  /** Step by step. */
  Simple = 'simple',
}
