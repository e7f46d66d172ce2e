/** In the data of a scenario state: which state phones open instead. */
export class LeaseScenarioMobileRedirect {
  constructor(readonly add: string) {}
}
