/** A reminder is a task that has a date. */
export enum TaskEntityType {
  Task = 'task',
  Reminder = 'reminder',
}

/**
 * Both titles branch on `isReminder` alone, so a further member of the enum would be titled like a
 * task until it gets a case of its own.
 */
export class TaskEntityTypeHelper {
  static isReminder(type: TaskEntityType): boolean {
    return type === TaskEntityType.Reminder;
  }

  static getCreateTitle(type: TaskEntityType): string {
    return TaskEntityTypeHelper.isReminder(type) ? $localize`Add reminder` : $localize`Add task`;
  }

  static getEditTitle(type: TaskEntityType): string {
    return TaskEntityTypeHelper.isReminder(type) ? $localize`Edit reminder` : $localize`Edit task`;
  }
}
