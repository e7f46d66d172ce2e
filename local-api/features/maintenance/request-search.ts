import { GlobalSearchType } from '@app/shell/search/global-search';
import { properties } from '../properties/properties';
import { searched } from '../search/searched.part';
import { requests } from './requests';

export const requestSearch = searched(requests, GlobalSearchType.Maintenance, (request, call) => ({
  system_type: 'request',
  title: `#${request.id} ${request.title}`,
  description: call.seen(properties, request.property_id)?.name,
}));
