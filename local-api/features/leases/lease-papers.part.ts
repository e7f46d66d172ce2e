import { part } from '../../core/feature';
import type { Row, Table } from '../../core/store';

/** Papers that were sent to the tenants of a lease, or signed by them: these files stand among those that they share, and can't be taken away. */
export const leasePapers = part(<R extends Row & { readonly lease_id: number | null }>({ type }: Table<R>, place: string) => ({
  type,
  place,
}));
