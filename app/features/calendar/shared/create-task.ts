import { Injector } from '@angular/core';
import { taskProviders } from '../task/form/task-providers';
import { TaskActionService } from '../task/task-action.service';

/** Asks for a new task, on a page that loads this with the first click. */
export const createTask = (parent: Injector): Promise<unknown> =>
  Injector.create({ providers: taskProviders(), parent }).get(TaskActionService).openCreateModal();
