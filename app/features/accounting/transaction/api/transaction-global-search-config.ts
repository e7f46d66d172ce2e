/*
 * Gives transaction hits in the global search their icon and a link to the details page, built
 * from relation_id.
 */
import { GlobalSearchType, type GlobalSearchTypeConfig } from '@app/shell/search/global-search';
import { TransactionRoute } from './transaction-route';

export const TransactionGlobalSearchConfig: GlobalSearchTypeConfig = {
  [GlobalSearchType.Transactions]: { icon: 'ri-wallet-3-line', url: ({ relation_id }) => TransactionRoute.Details(relation_id) },
};
