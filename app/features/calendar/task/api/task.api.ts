/*
 * Reads and writes tasks and their series over HTTP. Both services inherit their requests from
 * `ResourceApi` and differ by the config they hand it; `TaskApi` adds the statistics.
 * `shownOfTasks` is the shared query part that names the fields and relations to fetch.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiService } from '@app/core/http/api.service';
import type { JsonApiQuery } from '@app/core/http/json-api-query';
import { ResourceApi } from '@app/core/http/resource-api';
import type { TaskRecord, TaskRecurringRecord, TaskStatistics } from './task';

type Id = number | string;

/**
 * `TYPE` has to equal the `type` of `TaskRecord`, and `ENDPOINT` is the base of each item's
 * address: `ITEM(7)` gives `/tasks/7`.
 */
export class TaskApiConfig {
  static readonly TYPE = 'task';
  static readonly ENDPOINT = '/tasks';
  static readonly STATISTICS = '/tasks/statistics';
  static readonly ITEM = (id: Id) => `${TaskApiConfig.ENDPOINT}/${id}`;
}

/**
 * Series have addresses of their own below those of tasks: `ITEM(7)` gives `/tasks/recurrings/7`.
 */
export class TaskRecurringApiConfig {
  static readonly TYPE = 'task_recurring';
  static readonly ENDPOINT = '/tasks/recurrings';
  static readonly ITEM = (id: Id) => `${TaskRecurringApiConfig.ENDPOINT}/${id}`;
}

/** What lists and pages of tasks show. */
export const shownOfTasks = {
  fields: {
    task: ['created_at', 'is_recurring', 'is_resolved', 'text', 'title', 'remind_date', 'is_full_day'],
    user: ['name'],
    property: ['name', 'type'],
    units: ['name'],
    avatar: ['token', 'type', 'sizes', 'name', 'file_url'],
    task_recurring: ['frequency', 'end_date'],
  },
  include: ['author', 'assignee', 'assignee.avatar', 'property', 'unit', 'recurring', 'user', 'user.avatar', 'author.avatar'],
} satisfies Partial<JsonApiQuery<TaskRecord>>;

@Injectable({ providedIn: 'root' })
export class TaskApi extends ResourceApi<TaskRecord> {
  protected readonly config = TaskApiConfig;
  private readonly apiService = inject(ApiService);

  /**
   * Goes through `ApiService` directly, because the answer is one object of counts and not a task
   * record.
   */
  statistics(context?: HttpContext): Observable<TaskStatistics> {
    return this.apiService.get<TaskStatistics>(TaskApiConfig.STATISTICS, { context });
  }
}

/** Series are deleted as a whole. */
@Injectable({ providedIn: 'root' })
export class TaskRecurringApi extends ResourceApi<TaskRecurringRecord> {
  protected readonly config = TaskRecurringApiConfig;
}
