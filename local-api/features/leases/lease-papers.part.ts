import type { Call } from '../../core/call';
import { part } from '../../core/feature';
import type { Row, Table } from '../../core/store';

type OfLease = Row & { readonly lease_id: number | null };

/**
 * Papers that were sent to the tenants of a lease, or signed by them: these files stand among those that they share, and can't be taken
 * away. Where a paper is for one of them, `isOpen` says who reads it.
 */
export const leasePapers = part(
  <R extends OfLease>({ type }: Table<R>, place: string, isOpen: (row: R, call: Call) => boolean = () => true) => ({
    type,
    place,
    isOpen: isOpen as (row: OfLease, call: Call) => boolean,
  }),
);
