import { beforeLanding } from '../../core/feature';
import { userTable } from '../../core/user';
import { changedMembers } from '../team/access';
import { canOpen, tasks } from './tasks';

/** What is to be done is nobody's once the colleague who had it can't open it any more, as when they leave the team. */
export const tasksOfLostColleagues = beforeLanding((work) => {
  const { store } = work;
  const held = changedMembers(work).flatMap((userId) => store.by(tasks, 'assignee_id', userId));
  for (const id of new Set([...held, ...work.changed(tasks)].map((task) => task.id))) {
    const task = store.find(tasks, id);
    const assignee = store.find(userTable, task?.assignee_id);
    if (!task || !assignee || task.is_resolved || canOpen(assignee, task.property_id, store)) continue;
    store.change(tasks, id, { assignee_id: null });
  }
});
