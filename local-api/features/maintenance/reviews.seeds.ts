/*
 * Provides sample reviews of one service pro by two landlords, with dates and publication worked
 * out from the place of each text in the list.
 */
import { seeds } from '../../core/feature';
import { requestReviews } from './request-parts';

/**
 * The reviewed account, the same in each row, whereas `professional_id` depends on the landlord.
 */
const DIEGO = 6;
/** In the address books of both his landlords. */
const [OF_OLIVIA, OF_MARCUS] = [
  { reviewer_id: 1, professional_id: 400 },
  { reviewer_id: 2, professional_id: 205 },
];

/**
 * Oldest first: with eleven entries the time offset runs from -330 to -30. Every third, from the
 * first on, is Olivia's.
 */
const said: readonly [rate: number, text: string][] = [
  [5, 'Came within the hour when the boiler failed, and explained what he did.'],
  [4, 'Good work. The invoice took a week.'],
  [5, 'Found the leak that two others had missed.'],
  [5, 'The bathroom was cleaner than before.'],
  [3, 'The tap drips again, but he has promised to come back.'],
  [5, 'Friendly with the tenants, and always on time.'],
  [4, 'A fair price for a new water heater.'],
  [5, 'We call nobody else for our pools.'],
  [4, 'Had to order a part, and told us at once.'],
  [5, 'Saved our weekend.'],
  [2, 'Nobody came on Tuesday.'],
];

/** Staff haven't read the last two yet. */
export const reviewSeeds = seeds(requestReviews, (seeded) =>
  said.map(([rate, text], index) => ({
    id: index + 1,
    request_id: null,
    ...(index % 3 ? OF_MARCUS : OF_OLIVIA),
    reviewee_id: DIEGO,
    rate,
    text,
    created_at: seeded.time(-30 * (said.length - index)),
    is_published: index < 9,
  })),
);
