/*
 * Supplies the orders for the sort menu and checks a sort value from outside against them. Both go
 * through the values of one enum, and the `Record` type makes a missing label a compile error, so
 * a new order cannot be added without its words.
 */
import { Injectable, inject } from '@angular/core';
import { JobSortOrder } from '@app/ui/forms/options/job-sort-order.options';
import type { HeaderPageSortOption } from '@app/ui/lists/header/header-page-sort.component';
import { UIRouter } from '@uirouter/core';

const labels: Record<JobSortOrder, string> = {
  [JobSortOrder.NewFirst]: $localize`Newest first`,
  [JobSortOrder.OldFirst]: $localize`Oldest first`,
  [JobSortOrder.ZipCodes]: $localize`Zip codes`,
  [JobSortOrder.Submitted]: $localize`Requested by me`,
};

/** An address can hold anything. */
export const knownOrder = (sort: unknown): JobSortOrder | undefined => Object.values(JobSortOrder).find((order) => order === sort);

/** In which order jobs can be listed. */
@Injectable({ providedIn: 'root' })
export class MaintenanceBidSortOptionsService {
  private readonly globals = inject(UIRouter).globals;

  getSortOptions(): HeaderPageSortOption<JobSortOrder>[] {
    return Object.values(JobSortOrder).map((key) => ({
      key,
      label: labels[key],
      // A function, because the route's parameters change after the options are made. Without a
      // `sort` parameter, NewFirst is the active one.
      isActive: () => (this.globals.params['sort'] ?? JobSortOrder.NewFirst) === key,
    }));
  }
}
