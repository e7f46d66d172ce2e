/*
 * Fills the board with posts of two accounts, a few comments and one view. Ids come from the
 * position in the lists, managed first and own after it, and the comments, the view and the specs
 * point at posts by these numbers. A post put in further up therefore shifts what they refer to,
 * so new ones belong at the end of own.
 */
import { seeds } from '../../core/feature';
import { comments, publications, views } from './publications';

const [OLIVIA, MARCUS, ETHAN] = [1, 2, 4];
const [LINDEN_HOUSE, OAK_HOUSE, MAPLE_COURT, HARBOR_TOWER, CEDAR_ROW, RIVERSIDE_FLATS] = [1, 101, 102, 103, 106, 127];

/**
 * The day is an offset, with negative numbers for the past. Without the last entry, comments are
 * allowed.
 */
type Post = readonly [day: number, property: number | null, title: string, body: string, comments?: 0 | 1];

/**
 * The seven posts written out get the ids 1 to 7. The 18 titles after them follow as 8 to 25, nine
 * days apart: index 0 lies at day -12 and index 17 at -12 - 153 = -165. Indexes 0, 3, 6 and so on
 * go to property 103, the others to 102.
 */
const managed: readonly Post[] = [
  [0, OAK_HOUSE, 'Water is off on Thursday', '<p>From <b>9 to 11 am</b> the main valve is replaced. Please fill a kettle before.</p>'],
  [
    -1,
    null,
    'Office hours over the holidays',
    '<p>We are closed from December 24 to January 1. In an emergency, call the number on your lease.</p>',
  ],
  [-2, MAPLE_COURT, 'New lock at the front door', '<p>Your key still fits. Whoever needs another one writes to us.</p>'],
  [-4, HARBOR_TOWER, 'Elevator inspection', '<p>Only one of the two elevators runs on Monday.</p>'],
  [-6, HARBOR_TOWER, 'Fire alarm test', '<p>Thursday at noon, for ten minutes. You can stay at home.</p>', 0],
  [-9, CEDAR_ROW, 'Hedges are cut', '<p>The gardeners come on Friday. Please move your cars from the lane.</p>'],
  [-300, RIVERSIDE_FLATS, 'The house is sold', '<p>Thank you for the years with us. Your new landlord will write to you.</p>'],
  ...[
    'Laundry room repainted',
    'Bicycles in the hall',
    'New bins for paper',
    'Summer barbecue',
    'Parking spaces are numbered',
    'Windows on the third floor',
    'Snow on the steps',
    'A word about noise',
    'Mailboxes have new names',
    'Heating season begins',
    'Carpets in the corridors',
    'Roof works in May',
    'Bulky waste on Tuesday',
    'The cellar is dry again',
    'Smoke alarms are checked',
    'Lost keys found',
    'Package room opens',
    'Spring cleaning',
  ].map((title, index): Post => [
    -12 - index * 9,
    index % 3 ? MAPLE_COURT : HARBOR_TOWER,
    title,
    '<p>The details hang in the hall beside the mailboxes. Questions? Write them below.</p>',
  ]),
];

/**
 * These come after the 25 managed posts and so get the ids 26 and 27.
 */
const own: readonly Post[] = [
  [-1, LINDEN_HOUSE, 'The chimney sweep comes', '<p>On Wednesday morning. He needs half an hour and the key of the attic.</p>'],
  [-30, null, 'Welcome to the board', '<p>News about your home stand here from now on.</p>'],
];

/**
 * The account id serves as author_id too, so the posts are written by the account's own user and
 * not by a member of its team.
 */
export const publicationSeeds = seeds(publications, (seeded) =>
  [...managed.map((post) => [MARCUS, post] as const), ...own.map((post) => [OLIVIA, post] as const)].map(
    ([accountId, [day, property_id, title, body, is_allow_comments = 1]], index) => ({
      id: index + 1,
      accountId,
      author_id: accountId,
      property_id,
      title,
      body,
      is_allow_comments,
      created_at: seeded.time(day),
    }),
  ),
);

/**
 * Posts 1 and 2 are the first two of managed. The specs rely on the order here as well: comments 1
 * and 3 are the tenant's, comment 2 is the landlord's.
 */
export const publicationCommentSeeds = seeds(comments, (seeded) =>
  [
    { post_id: 1, user_id: ETHAN, day: -0.02, message: 'Will the heating stay on?' },
    { post_id: 1, user_id: MARCUS, day: -0.01, message: 'Yes, it has a circuit of its own.' },
    { post_id: 2, user_id: ETHAN, day: -0.9, message: 'Happy holidays!' },
  ].map(({ day, ...comment }, index) => ({ id: index + 1, created_at: seeded.time(day), ...comment })),
);

/** Marcus Reed has answered there. */
export const publicationViewSeeds = seeds(views, (seeded) => [{ id: 1, post_id: 1, user_id: MARCUS, viewed_at: seeded.time(-0.01) }]);
