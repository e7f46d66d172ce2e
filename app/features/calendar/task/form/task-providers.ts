import { Injectable, type Provider, type Type, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { TaskConfig } from '../api/task-config';
import { TaskEntityType } from '../api/task-entity-type';
import { TaskActionService } from '../task-action.service';
import { TaskFieldsComponent } from './task-fields.component';
import { TaskFormComponent } from './task-form.component';

@Injectable({ providedIn: 'root' })
export class DefaultTaskConfig extends TaskConfig {
  readonly formComponentRef: Type<unknown> = TaskFormComponent;
}

@Injectable({ providedIn: 'root' })
export class ReminderTaskConfig extends DefaultTaskConfig {
  override readonly entityType = TaskEntityType.Reminder;
}

@Injectable({ providedIn: 'root' })
export class TaskFormConfig extends TaskConfig {
  readonly formComponentRef: Type<unknown> = TaskFieldsComponent;
}

@Injectable({ providedIn: 'root' })
export class TaskFormReminderConfig extends TaskFormConfig {
  override readonly entityType = TaskEntityType.Reminder;
}

/** Service pros have neither properties nor a team. */
const provide = (landlord: Type<TaskConfig>, professional: Type<TaskConfig>): Provider[] => [
  TaskActionService,
  { provide: TaskConfig, useFactory: () => inject(inject(UserService).isProfessional() ? professional : landlord) },
];

/** For the providers of a screen on which tasks are added, edited and deleted. */
export const taskProviders = () => provide(DefaultTaskConfig, TaskFormConfig);
export const reminderProviders = () => provide(ReminderTaskConfig, TaskFormReminderConfig);

/** For a screen without properties and a team, whoever looks at it. */
export const reminderTaskFormProviders = () => provide(TaskFormReminderConfig, TaskFormReminderConfig);
