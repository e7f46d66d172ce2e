/*
 * Checks that an offer leads somewhere, and opens it. Both public methods read the same two
 * sources, the lease id and button_url.
 */
import { inject } from '@angular/core';
import { safeAddress } from '@app/core/http/safe-address';
import { HybridRouter } from '@app/core/router/hybrid-router';
import type { FeedItem } from '../../api/feed-item';
import { FeedApi } from '../../api/feed.api';

/** Follows an offer: to the page of the lease, else to its address outside. The host is told first. */
export class RentalOffer {
  private readonly feedApi = inject(FeedApi);
  private readonly router = inject(HybridRouter);

  constructor(private readonly pageOf: (leaseId: number) => string) {}

  isOpen({ details }: FeedItem): boolean {
    return !!this.leaseOf(details) || !!safeAddress(details['button_url']);
  }

  async follow({ id, details }: FeedItem): Promise<void> {
    const outside = safeAddress(details['button_url']);
    // Awaited, so a rejected call stops the navigation. The outside address is sent even when the
    // lease page wins below.
    await this.feedApi.feedClick(id, { url: outside });
    const lease = this.leaseOf(details);
    if (lease) void this.router.navigate([this.pageOf(lease)]);
    else if (outside) window.open(outside, '_blank', 'noopener');
  }

  private leaseOf({ lease_id, leaseId }: FeedItem['details']): number {
    // Only null and undefined are skipped, so a lease_id of 0 hides a leaseId of 7. Callers read 0
    // as no lease.
    return Number(lease_id ?? leaseId ?? 0);
  }
}
