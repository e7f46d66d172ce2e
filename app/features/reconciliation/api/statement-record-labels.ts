/*
 * Gives each status of a statement line its translated text, colour and icon; the Record type
 * refuses to compile when a status has no entry.
 */
import type { EStatusOption } from '@app/ui/display/status/e-status-options';
import { StatementRecordStatus } from './statement-record';

export const reconciliationReportEStatus: Record<StatementRecordStatus, EStatusOption> = {
  [StatementRecordStatus.ToReview]: { text: $localize`To review`, color: 'warning', icon: 'ri-time-fill' },
  [StatementRecordStatus.Matched]: { text: $localize`Matched`, color: 'primary', icon: 'ri-checkbox-circle-fill' },
  [StatementRecordStatus.Ignored]: { text: $localize`Ignored`, color: 'inactive', icon: 'ri-indeterminate-circle-fill' },
};
