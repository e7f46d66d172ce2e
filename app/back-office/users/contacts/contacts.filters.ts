/*
 * Holds the filters of the two contact lists: connections are narrowed by their state and searched
 * under `q`, while the list of tenants without an account defines no fields.
 */
import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { transMapper } from '@app/ui/services/text/trans-mapper';

const connectionOptions = { all: $localize`All`, connected: $localize`Connected`, not_connected: $localize`Not connected` };

export const connectionsFilter = new ListFilter(
  { connection: { label: $localize`Connection`, options: transMapper(connectionOptions), suggested: 'all', neutral: 'all' } },
  { searchKey: 'q' },
);

export const notRegisteredFilter = new ListFilter();
