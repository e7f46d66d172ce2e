export enum TaskEvent {
  /** Somebody has written, changed, done or deleted a task. */
  Changed = 'Modules\\Tasks\\Events\\TasksChanged',
}
