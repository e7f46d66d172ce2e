/*
 * Describes how a payout is drawn in a table: its status, day and amount.
 */
import type { Column } from '@app/ui/patterns/table/column';
import { type AffiliatePayout, affiliatePayoutEStatus } from '../api/affiliate';

/**
 * Amounts are always shown in US dollars, as the record's own currency isn't consulted.
 */
export const affiliatePayoutColumns: readonly Column<AffiliatePayout>[] = [
  { title: $localize`Status`, status: ({ status }) => status, options: affiliatePayoutEStatus, width: '2fr' },
  { title: $localize`Date`, day: ({ created_at }) => created_at, sort: 'created_at', width: '2fr', card: 'title' },
  { title: $localize`Amount`, key: 'amount', amount: ({ amount }) => ({ amount, currency: 'USD' }), sort: 'amount' },
];
