/*
 * Names the task statistics for display; the `Record` type makes the compiler demand a label for
 * every key.
 */
import { TaskStatisticKey } from './task';

export const taskStatisticKeyI18n: Record<TaskStatisticKey, string> = {
  [TaskStatisticKey.NotResolved]: $localize`Open`,
  [TaskStatisticKey.Resolved]: $localize`Resolved`,
  [TaskStatisticKey.Today]: $localize`Due today`,
  [TaskStatisticKey.Recurring]: $localize`Recurring`,
};
