import { counters, routes } from '../../core/feature';

export const counterRoutes = routes((api) => {
  /** The asked figures, as far as a feature counts them. */
  api.get('/counters', (call) => {
    const count = Object.assign({}, ...call.registry.of(counters).map((counters) => counters.count));
    const selected = [call.query['selected'] ?? []].flat().filter((key) => Object.hasOwn(count, String(key)));
    return Object.fromEntries(selected.map((key) => [key, count[String(key)](call)]));
  });
});
