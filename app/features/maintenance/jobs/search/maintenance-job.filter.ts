import { ListFilter } from '@app/ui/patterns/list/list-filter';
import type { MaintenanceBidRecord } from '../api/maintenance-bid';

/** Sort and page, and the part of the map that somebody looks at. */
export const jobFilter = new ListFilter<MaintenanceBidRecord>({}, { searchKey: '', addressKeys: ['bounds'] });
