/*
 * Describes the filters of the landlord's application list and translates their values for the
 * host. The list works with the client's own status values, while ApplicationRecord has the
 * host's. toSentFilter bridges the two by running both status lists through their converters and
 * passing the other fields on unchanged.
 */
import type { FiltersOf } from '@app/core/http/api-record';
import { type FilteredScreeningStatus, ScreeningStatusClientConverter } from '@app/features/screening/api/screening-status-client';
import { screeningStatusClientOptions } from '@app/features/screening/api/screening-status-labels';
import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import type { ApplicationRecord } from '../api/application';
import { applicationStatusClientI18n, applicationTypeI18n } from '../api/application-labels';
import { type ApplicationStatusClient, ApplicationStatusClientConverter } from '../api/application-status-client';

/** The list offers statuses as landlords call them, some of which the host keeps as several. */
export interface ListedApplicationRecord extends Omit<ApplicationRecord, 'filters'> {
  /**
   * contact_id is taken out and not put back, so the filter below cannot declare it, while both
   * status keys return with the client's types.
   */
  filters: Omit<ApplicationRecord['filters'], 'statuses' | 'screening_statuses' | 'contact_id'> & {
    statuses: ApplicationStatusClient[];
    screening_statuses: FilteredScreeningStatus[];
  };
}

export const landlordApplicationListFilter = new ListFilter<ListedApplicationRecord>({
  property_id: { label: $localize`Property & Units`, isMultiple: true, dependentKeys: ['unit_id'] },
  unit_id: { isMultiple: true },
  statuses: { label: $localize`Status`, options: transMapper(applicationStatusClientI18n), isMultiple: true },
  screening_statuses: { label: $localize`Screening status`, options: screeningStatusClientOptions, isMultiple: true },
  application_type: { label: $localize`Application type`, options: transMapper(applicationTypeI18n) },
});

/**
 * An undefined or empty list spreads undefined or 0, which adds no key, so a status filter that is
 * not set is left out instead of being sent as an empty list. With statuses ['new'] and
 * screening_statuses [], the result has the converted statuses and no screening_statuses at all.
 */
export const toSentFilter = ({
  statuses,
  screening_statuses,
  ...filter
}: FiltersOf<ListedApplicationRecord>): FiltersOf<ApplicationRecord> => ({
  ...filter,
  ...(statuses?.length && { statuses: ApplicationStatusClientConverter.convertStatusesClientToPayload(statuses) }),
  ...(screening_statuses?.length && {
    screening_statuses: ScreeningStatusClientConverter.convertStatusesClientToPayload(screening_statuses),
  }),
});
