/*
 * Defines the filters of the inspections list, by status and by type, with options made from label
 * maps.
 */
import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import type { InspectionItemRecord } from '../api/inspection';
import { inspectionStatusI18n, inspectionTypeI18n } from '../api/inspection-labels';

/**
 * One instance, made when the module loads and shared by whoever imports it.
 */
export const inspectionListFilter = new ListFilter<InspectionItemRecord>({
  status: { label: $localize`Status`, options: transMapper(inspectionStatusI18n) },
  type: { label: $localize`Type`, options: transMapper(inspectionTypeI18n) },
});
