/*
 * Counts, for the user who asks, the applications that carry their id as `userId`.
 */
import { CounterType } from '@app/core/counters/counter-type';
import { counters } from '../../core/feature';
import { applications } from '../applications/applications';

export const applicationCounters = counters({
  [CounterType.Applications]: ({ me, store }) => store.all(applications).filter(({ userId }) => userId === me.id).length,
});
