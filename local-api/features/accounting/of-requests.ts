import { beforeLanding } from '../../core/feature';
import { requests } from '../maintenance/requests';
import { transactions } from './transactions';

/** A landlord deletes a request with its invoices, whoever else keeps it. */
export const withoutDeletedRequests = beforeLanding((work) => {
  const { store } = work;
  for (const [id] of store.changes.get(requests.type) ?? []) {
    const { accounts, landlord_id } = store.find(requests, id) ?? {};
    if (!landlord_id || accounts?.includes(landlord_id)) continue;
    for (const transaction of store.by(transactions, 'request_id', id)) work.removeWhole(transactions, transaction.id);
  }
});
