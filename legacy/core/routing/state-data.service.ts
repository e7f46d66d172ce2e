export interface RegisteredState {
  state: string;
  data: unknown;
}

/** The data of the state that was registered last. */
export class StateDataService {
  private latest?: RegisteredState;

  register(state: string, data: unknown): void {
    this.latest = { state, data };
  }

  getData(): RegisteredState | undefined {
    return this.latest;
  }
}
