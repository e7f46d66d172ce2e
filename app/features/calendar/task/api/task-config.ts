import type { Type } from '@angular/core';
import { TaskEntityType } from './task-entity-type';

/** What a screen adds and edits, and in which form. Screens provide one of `task-providers.ts`. */
export abstract class TaskConfig {
  /** Minutes between the times that are proposed. */
  static readonly ROUNDED_MINUTES_VALUE = 5;
  static readonly TITLE_CHARACTERS_LIMIT = 100;
  static readonly DESCRIPTION_CHARACTERS_LIMIT = 1000;

  readonly entityType: TaskEntityType = TaskEntityType.Task;
  abstract readonly formComponentRef: Type<unknown>;
}
