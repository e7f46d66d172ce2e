/*
 * Makes requests findable in the global search, each shown with its number, title, status and
 * place.
 */
import { maintenanceStatusI18n } from '@app/features/maintenance/api/maintenance-labels';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { GlobalSearchType } from '@app/shell/search/global-search';
import { properties, units } from '../properties/properties';
import { searched } from '../search/searched.part';
import { requests } from './requests';

export const requestSearch = searched(requests, GlobalSearchType.Maintenance, ({ id, property_id, status, title, unit_id }, call) => {
  // A property the reader may not see gives no place, and filter(Boolean) then leaves the status
  // alone, without a comma.
  const property = call.seen(properties, property_id);
  const place = property && PropertyHelper.getName(property, call.store.find(units, unit_id)?.name);
  return {
    system_type: 'request',
    title: `#${id} ${title}`,
    description: [maintenanceStatusI18n[status], place].filter(Boolean).join(', '),
  };
});
