/*
 * Gives maintenance hits in the global search their icon, and a link built from the hit's
 * relation_id.
 */
import { GlobalSearchType, type GlobalSearchTypeConfig } from '@app/shell/search/global-search';
import { MaintenanceRoute } from './maintenance-route';

export const MaintenanceGlobalSearchConfig: GlobalSearchTypeConfig = {
  [GlobalSearchType.Maintenance]: { icon: 'ri-tools-line', url: ({ relation_id }) => MaintenanceRoute.View(relation_id) },
};
