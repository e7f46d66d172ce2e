/**
 * Holds the path from which CounterService fetches its figures.
 */
export class CounterApiConfig {
  static readonly COUNTER = '/counters';
}
