/*
 * Turns changed tasks into mails to their new assignees, skipping resolved tasks and those whose
 * assignee stayed the same.
 */
import { NotificationGroupKey } from '@app/features/account-settings/api/notification-group-key';
import { TaskRoute } from '@app/features/calendar/task/api/task-route';
import { HOME_ZONE, dayOf } from '../../core/time';
import { userTable } from '../../core/user';
import { changesOf } from '../feed/changes';
import { mailNews } from '../feed/feed';
import { feedNews } from '../feed/feed-news.part';
import { dayText } from '../feed/texts';
import { homeOf, properties } from '../properties/properties';
import { tasks } from './tasks';

/** Whoever gets a task from somebody else. A series is told with its first one. */
export const assignedTasks = feedNews((work) => {
  const { store } = work;
  const told = new Set<string>();
  for (const { now, before } of changesOf(work, tasks)) {
    const { accountId, assignee_id, id, is_resolved, property_id, recurring_id, remind_date, title, text } = now;
    // The word "task" keeps the two kinds of number apart: for assignee 7, series 12 gives "7 12"
    // and the single task 12 gives "7 task 12".
    const key = `${assignee_id} ${recurring_id ?? `task ${id}`}`;
    if (!assignee_id || assignee_id === before?.assignee_id || is_resolved || told.has(key)) continue;
    told.add(key);
    // The due day is reckoned in the time zone of the task's account, not the assignee's.
    const day = remind_date && dayOf(store.find(userTable, accountId)?.time_zone ?? HOME_ZONE, remind_date);
    const due = day && `Due on ${dayText(day, assignee_id, store)}`;
    // The home is named only if the reader may see that property; empty parts leave no blank line.
    mailNews(work, assignee_id, NotificationGroupKey.TasksAssigned, (reader) => ({
      subject: `A task for you: ${title}`,
      text: [text, reader.seen(properties, property_id) && homeOf(now, store), due].filter(Boolean).join('\n'),
      link: TaskRoute.View(id),
    }));
  }
});
