/*
 * Fills the feeds of two demo accounts, a service pro and an owner. Names, request details and
 * payments are drawn from rows seeded elsewhere, so the items agree with the other pages. Each
 * list is built inside a callback that receives those rows.
 */
import { FeedType } from '@app/features/feed/api/feed-type';
import { seeds } from '../../core/feature';
import type { SeededRows } from '../../core/seeded-rows';
import { feedTable } from '../../core/tables';
import { aboutFor } from '../maintenance/request-news';
import { requests } from '../maintenance/requests';
import { askedId } from './askers.seeds';
import { serviceItems } from './landlord-items';
import { accountItems, paymentItems } from './payment-items';
import { type SeededItem, seededFeed } from './seeded-feed';
import { accountName } from './texts';

const MARCUS = 2;
const [GRACE, DIEGO] = [5, 6];

const asked = (userId: number) => ({ connection_id: askedId(userId), senderFullName: 'Paul Winter' });

function itemsOfPro(seeded: SeededRows): SeededItem[] {
  // The seeds must keep at least one request that involves both accounts, as the first such one
  // feeds the job and review items below.
  const request = seeded.all(requests).find(({ accounts }) => accounts.includes(DIEGO) && accounts.includes(MARCUS))!;
  const about = { ...aboutFor(DIEGO, request, { store: seeded }), creator_name: accountName(MARCUS, seeded) };
  const review = {
    reviewable_id: about.maintenance_request_number,
    reviewable_title: request.title,
    reviewer_role: 'landlord',
    reviewer_name: accountName(MARCUS, seeded),
  };
  // Both review items share one set of details, and service items whose type starts with "faster"
  // are left out.
  return [
    [FeedType.ProfessionalConnectionRequest, asked(DIEGO)],
    [FeedType.NewMaintenanceRequest, about],
    [FeedType.NewJob],
    [FeedType.ReviewReceived, review],
    [FeedType.ReviewReceivedInactiveSite, review],
    ...accountItems(seeded, DIEGO),
    ...paymentItems(seeded, DIEGO),
    ...serviceItems.filter(([type]) => !type.startsWith('faster')),
    [FeedType.ProfessionalProfileDeactivated],
    [FeedType.ProfessionalWelcome],
  ];
}

function itemsOfOwner(seeded: SeededRows): SeededItem[] {
  const landlord_name = accountName(MARCUS, seeded);
  const agreement = {
    manager_name: landlord_name,
    owners_name: accountName(GRACE, seeded),
    agreement_id: 4,
    agreement_number: 1004,
  };
  // Only the first payment item is taken for the owner, while the pro gets them all.
  return [
    [FeedType.OwnerConnectionRequest, asked(GRACE)],
    [FeedType.OwnerInvoiceReceived, { amount: '$160.00', landlord_name }],
    [FeedType.OwnerInvoicesReceived, { count: 2, property_name: 'Camden Mews', landlord_name }],
    [FeedType.OwnerAgreementSendToSign, agreement],
    ...paymentItems(seeded, GRACE).slice(0, 1),
    ...accountItems(seeded, GRACE),
    [FeedType.OwnerWelcome],
  ];
}

/**
 * Both starting numbers, 600 and 700, must stay within the range claimed here for the table.
 */
export const partnerFeedSeeds = seeds(feedTable, [600, 799], (seeded) => [
  ...seededFeed(seeded, 600, { accountId: DIEGO }, () => itemsOfPro(seeded)),
  ...seededFeed(seeded, 700, { accountId: GRACE }, () => itemsOfOwner(seeded)),
]);
