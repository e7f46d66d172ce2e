/*
 * Reads the figures named by `selected`, which may be absent, single or repeated.
 */
import { routes } from '../../core/feature';
import { readFigures } from '../../core/figures';

export const counterRoutes = routes((api) => {
  api.get('/counters', (call) => readFigures(call, [call.query['selected'] ?? []].flat().map(String)));
});
