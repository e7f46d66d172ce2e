/*
 * Gives applications their icon in the global search and the page that a result opens.
 */
import { GlobalSearchType, type GlobalSearchTypeConfig } from '@app/shell/search/global-search';
import { ApplicationRoute, LandlordApplicationRoute } from './application-route';

export const ApplicationGlobalSearchConfig: GlobalSearchTypeConfig = {
  [GlobalSearchType.Applications]: {
    icon: 'ri-file-list-2-line',
    // A draft opens in the landlord's wizard, any other in the view.
    url: ({ relation_id, system_type }) =>
      system_type === 'draft' ? LandlordApplicationRoute.Wizard(relation_id) : ApplicationRoute.View(relation_id),
  },
};
