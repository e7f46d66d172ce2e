import type { EStatusOption } from '@app/ui/display/status/e-status-options';
import { RecurringStatus } from './recurring';

export const recurringStatusLabels: Record<RecurringStatus, string> = {
  [RecurringStatus.Active]: $localize`Active`,
  [RecurringStatus.Future]: $localize`Future`,
  [RecurringStatus.Ended]: $localize`Ended`,
};

const badge = (status: RecurringStatus, color: EStatusOption['color'], icon: string): EStatusOption => ({
  text: recurringStatusLabels[status],
  color,
  icon,
});

export const recurringStatusBadge: Record<RecurringStatus, EStatusOption> = {
  [RecurringStatus.Active]: badge(RecurringStatus.Active, 'primary', 'ri-stack-fill'),
  [RecurringStatus.Future]: badge(RecurringStatus.Future, 'info', 'ri-timer-line'),
  [RecurringStatus.Ended]: badge(RecurringStatus.Ended, 'master', 'ri-indeterminate-circle-fill'),
};
