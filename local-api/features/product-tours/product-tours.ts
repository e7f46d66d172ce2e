import { extend, resource, routes, seeds } from '../../core/feature';
import { choice, list, nullable, optional, text } from '../../core/fields';
import type { Row } from '../../core/store';
import { users } from '../accounts/users';

/** How far a user has come in the tour through the application. */
export interface ProductTour extends Row {
  userId: number;
  status: 'required' | 'started' | 'skipped' | 'finished';
  passed_steps: readonly string[];
  last_step: string | null;
  finished_at: string | null;
}

export const productTours = resource<ProductTour>({
  type: 'product_tour',
  visible: (tour, { me }) => tour.userId === me.id,
  hidden: ['userId'],
});

/** The client finds a user's own tour in the record of the account. */
export const userTour = extend(users, {
  attributes: {
    product_tour: (user, call) =>
      call.rowsBy(productTours, 'userId', user.id).map((tour) => call.record(productTours, tour))[0] ?? null,
  },
});

export const productTourRoutes = routes((api) => {
  api.resource('/product_tours', productTours, {
    fields: {
      status: optional(choice(['required', 'started', 'skipped', 'finished'])),
      passed_steps: optional(list(text(50))),
      last_step: optional(nullable(text(50))),
    },
    create: (sent, { store, me }) =>
      store.add(productTours, { userId: me.id, status: 'required', passed_steps: [], last_step: null, finished_at: null, ...sent }),
    change: (tour, sent, { store, now }) =>
      store.change(productTours, tour.id, { ...sent, finished_at: sent.status === 'finished' ? now : tour.finished_at }),
  });
});

export const productTourSeeds = seeds(productTours, (seeded) => [
  { id: 1, userId: 1, status: 'finished', passed_steps: [], last_step: null, finished_at: seeded.time(-300) },
]);
