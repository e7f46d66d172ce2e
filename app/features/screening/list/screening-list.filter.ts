/*
 * Defines the filter of the screening list and translates it for the request: people pick client
 * statuses, and toSentFilter turns them into what the API takes.
 */
import type { FiltersOf } from '@app/core/http/api-record';
import { ListFilter } from '@app/ui/patterns/list/list-filter';
import type { ScreeningRequestRecord } from '../api/screening-request';
import { type FilteredScreeningStatus, ScreeningStatusClientConverter, ScreeningStatusClientVirtual } from '../api/screening-status-client';
import { screeningStatusClientOptions } from '../api/screening-status-labels';

/** The list offers statuses by name, of which the host knows several by number. */
export interface ListedScreeningRecord extends Omit<ScreeningRequestRecord, 'filters'> {
  filters: { search: string; statuses: FilteredScreeningStatus[] };
}

/**
 * A row in this list is a screening, so the choice for having none is left out.
 */
export const screeningListFilter = new ListFilter<ListedScreeningRecord>({
  statuses: {
    label: $localize`Status`,
    options: screeningStatusClientOptions.filter(({ key }) => key !== ScreeningStatusClientVirtual.NoScreenings),
    isMultiple: true,
  },
});

/**
 * Without a picked status the key is left out altogether: spreading undefined or the length 0 adds
 * nothing, so { search: 'x', statuses: [] } is sent as { search: 'x' }.
 */
export const toSentFilter = ({ statuses, ...filter }: FiltersOf<ListedScreeningRecord>): FiltersOf<ScreeningRequestRecord> => ({
  ...filter,
  ...(statuses?.length && { statuses: ScreeningStatusClientConverter.convertStatusesClientToPayload(statuses) }),
});
