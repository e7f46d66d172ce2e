/*
 * Gives search results of the listings type their icon and a link made from `relation_id`.
 */
import { GlobalSearchType, type GlobalSearchTypeConfig } from '@app/shell/search/global-search';
import { ListingRoute } from './listing-route';

export const ListingGlobalSearchConfig: GlobalSearchTypeConfig = {
  [GlobalSearchType.Listings]: { icon: 'ri-megaphone-line', url: ({ relation_id }) => ListingRoute.View(relation_id) },
};
