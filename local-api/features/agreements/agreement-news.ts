/*
 * Turns changed signers, contacts and agreements into feed news for the people on a lease. The
 * first handler compares signer rows with their earlier state to tell accounts what waits for
 * their signature, and tells tenants about papers without a status. The second tells the
 * landlord's side that a tenant has signed. Neither writes rows; both end in `work.notify`.
 */
import { FeedType } from '@app/features/feed/api/feed-type';
import type { Rows } from '../../core/store';
import { clients } from '../contacts/clients';
import { addedTo, changesOf } from '../feed/changes';
import { feedNews } from '../feed/feed-news.part';
import { aboutLease, aboutTenancy } from '../leases/lease-news';
import { leases } from '../leases/leases';
import { type SignerRow, agreements, signers, tenantsOnLease } from './agreements';

/** The tenant's account that has to sign. */
const askedBy = (rows: Rows, signer: SignerRow | undefined): number | null =>
  (signer && !signer.signed_at && rows.find(clients, signer.contact_id)?.relation_id) || null;

/** Whoever was asked before they were connected hears of it then. */
export const sentAgreements = feedNews((work) => {
  const { store } = work;
  const connected = work.changed(clients).flatMap(({ id }) => store.by(signers, 'contact_id', id));
  const before = work.registry.storeOf(work.data);
  // A signer can turn up through its own change and through its contact's; the set of ids keeps
  // its reader from hearing of it twice.
  for (const id of new Set([...work.changed(signers), ...connected].map((signer) => signer.id))) {
    const signer = store.find(signers, id);
    const reader = askedBy(store, signer);
    const lease = store.find(leases, signer?.lease_id);
    // Accounts are compared, not rows: going from null to an account is news, while an edit that
    // leaves the same account asked is not.
    const isKnown = reader === askedBy(before, before.find(signers, id));
    // Also for whoever has just accepted the invitation.
    if (reader && lease && !isKnown) work.notify(reader, FeedType.LeaseAgreementSign, aboutLease(lease, work), { isNews: true });
  }
  // What nobody has to sign is there to be read.
  const papers = addedTo(work, agreements).filter(({ status }) => status === null);
  // Three papers sent together on one lease make one notice for each tenant, not three.
  for (const lease_id of new Set(papers.map((paper) => paper.lease_id))) {
    const lease = store.find(leases, lease_id)!;
    for (const { relation_id } of tenantsOnLease(lease, store)) {
      if (relation_id) work.notify(relation_id, FeedType.LeaseAgreementShared, aboutLease(lease, work));
    }
  }
});

export const signedAgreements = feedNews((work) => {
  for (const { now, before } of changesOf(work, signers)) {
    const lease = work.store.find(leases, now.lease_id);
    // Counts just the step from unsigned to signed. The landlord's row has no contact and is added
    // already signed, so it is passed over.
    if (!before || before.signed_at || !now.signed_at || !now.contact_id || !lease) continue;
    const whom = { accountId: lease.accountId, section: 'leases', property_id: lease.property_id } as const;
    work.notify(whom, FeedType.LeaseSign, aboutTenancy(lease, work, now.contact_id));
  }
});
