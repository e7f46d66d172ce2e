/*
 * Fills the feeds of two landlord accounts. itemsOf joins the lists of the builders for one
 * account, and seededFeed makes rows of them for the feed table.
 */
import { FeedType } from '@app/features/feed/api/feed-type';
import { seeds } from '../../core/feature';
import type { SeededRows } from '../../core/seeded-rows';
import { feedTable } from '../../core/tables';
import { bookItems, homeItems, leaseItems, peopleItems, renterItems, serviceItems, workItems } from './landlord-items';
import { accountItems, paymentItems } from './payment-items';
import { type SeededItem, seededFeed } from './seeded-feed';

const [OLIVIA, MARCUS] = [1, 2];

/** Between owners and managers. */
const agreed = {
  owner_client_id: 201,
  manager_name: 'Reed Property Management',
  owners_name: 'Grace Whitfield',
  owner_name: 'Grace Whitfield',
  agreement_number: 1004,
};

/**
 * Both accounts share the first six lists and the welcome at the end. Only the manager gets
 * agreements with owners, news of the account and of payments, and the items that depend on no
 * account.
 */
function itemsOf(store: SeededRows, accountId: number): SeededItem[] {
  const isManager = accountId === MARCUS;
  return [
    ...peopleItems(store, accountId),
    ...workItems(store, accountId),
    ...renterItems(store, accountId),
    ...leaseItems(store, accountId),
    ...bookItems(store, accountId),
    ...homeItems(store, accountId),
    ...(isManager
      ? ([
          [FeedType.OwnerAgreementSignByOwner, agreed, undefined, 'contacts'],
          [FeedType.OwnerAgreementSendToSign, agreed, undefined, 'contacts'],
          ...accountItems(store, accountId),
          ...paymentItems(store, accountId),
          ...serviceItems,
        ] satisfies SeededItem[])
      : []),
    [FeedType.Welcome],
  ];
}

/**
 * The range is split between the two: the manager's rows start at 200 and the other account's at
 * 400, so a much longer first list would run into the second.
 */
export const landlordFeedSeeds = seeds(feedTable, [200, 599], (seeded) => [
  ...seededFeed(seeded, 200, { accountId: MARCUS, isTeam: true }, () => itemsOf(seeded, MARCUS)),
  ...seededFeed(seeded, 400, { accountId: OLIVIA, isTeam: true }, () => itemsOf(seeded, OLIVIA)),
]);
