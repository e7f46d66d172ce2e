/*
 * Stores product tours per user and mails requests for a demo to the support address. A tour is
 * created and changed through its own resource, but the client learns of it from the user's
 * record, which is extended here with product_tour. Both ways read the same stored rows.
 */
import { ProductTourKey, type ProductTourRecord, ProductTourStatus } from '@app/shell/tours/product-tour';
import { type RowOf, extend, resource, routes, seeds } from '../../core/feature';
import { choice, list, maybe, optional, text } from '../../core/fields';
import { fullName } from '../../core/user';
import { users } from '../accounts/users';
import { supportOf } from '../accounts/way-in-news';

export interface ProductTour extends RowOf<ProductTourRecord> {
  userId: number;
}

export const productTours = resource<ProductTour, ProductTourRecord>({
  type: 'product_tour',
  // Hides the tours of other users; the spec expects 404 when somebody else tries to change one.
  visible: (tour, { me }) => tour.userId === me.id,
  hidden: { userId: true },
});

/** The client finds a user's own tour in the record of the account. */
export const userTour = extend(users, {
  attributes: {
    // Takes the first row if there are several, and gives null for a user without a tour.
    product_tour: (user, call) => call.rowsBy(productTours, 'userId', user.id).map((tour) => call.record(productTours, tour))[0] ?? null,
  },
});

export const productTourRoutes = routes((api) => {
  api.resource('/product_tours', productTours, {
    fields: {
      status: optional(choice(Object.values(ProductTourStatus))),
      passed_steps: optional(list(choice(Object.values(ProductTourKey)))),
      last_step: maybe(choice(Object.values(ProductTourKey))),
    },
    create: (sent, { store, me }) => {
      const fresh = { status: ProductTourStatus.Required, passed_steps: [], last_step: null, finished_at: null };
      // What was sent is spread last, so it replaces the fresh values: a request with empty
      // attributes yields a tour that is "required" and has no passed steps.
      return store.add(productTours, { userId: me.id, ...fresh, ...sent });
    },
    // Sending the finished status stamps the current time, also when the tour was finished before.
    // A change without that status, such as a new last_step, keeps the earlier finished_at.
    change: (tour, sent, { store, now }) =>
      store.change(productTours, tour.id, { ...sent, finished_at: sent.status === ProductTourStatus.Finished ? now : tour.finished_at }),
  });

  /** Whoever shows the service to new landlords reads it. */
  api.post('/demo_requests', (call) => {
    // The 0 lets the message be empty. The filter below then drops it, so the mail starts with the
    // sender's line instead of blank ones.
    const { phone, message } = call.body({ phone: text(50), message: text(1000, 0) });
    call.mail({
      to: supportOf(call, call.me),
      subject: 'Somebody would like to see a demo',
      text: [message, `${fullName(call.me)}, ${call.me.email}, ${phone}`].filter(Boolean).join('\n\n'),
    });
  });
});

export const productTourSeeds = seeds(productTours, (seeded) => [
  { id: 1, userId: 1, status: ProductTourStatus.Finished, passed_steps: [], last_step: null, finished_at: seeded.time(-300) },
]);
