/*
 * Tells each account with changed tasks so, just once however many of its tasks have changed.
 */
import { TaskEvent } from '@app/features/calendar/task/api/task-event';
import { beforeLanding } from '../../core/feature';
import { tellAccounts } from '../../core/tell-accounts';
import { tasks } from './tasks';

export const toldTasks = beforeLanding((work) =>
  tellAccounts(work, new Set(work.changed(tasks).map(({ accountId }) => accountId)), 'calendar', TaskEvent.Changed),
);
