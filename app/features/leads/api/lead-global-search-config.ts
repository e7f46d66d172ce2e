/*
 * Tells the global search which icon a found lead has and which page it opens.
 */
import { GlobalSearchType, type GlobalSearchTypeConfig } from '@app/shell/search/global-search';
import { LeadRoute } from './lead-route';

export const LeadGlobalSearchConfig: GlobalSearchTypeConfig = {
  [GlobalSearchType.Leads]: { icon: 'ri-user-star-line', url: ({ relation_id }) => LeadRoute.View(relation_id) },
};
