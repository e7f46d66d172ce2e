import type { IRootScopeService } from 'angular';
import { EmitterEvent } from '../../core/model/emitter-event';
import { FilterQueryKey } from '../../core/model/filter-query-key';
import type { EmitterService } from '../../core/utils/emitter.service';

export type PageFilter = Record<string, unknown>;

/** They say which part of the list shows, and in which order. */
const NO_FILTERS: string[] = [
  FilterQueryKey.page,
  FilterQueryKey.display,
  FilterQueryKey.start,
  FilterQueryKey.cursor,
  FilterQueryKey.orderBy,
];

const isSet = (value: unknown): boolean =>
  typeof value === 'object' && value ? Object.values(value).some(isSet) : value !== undefined && value !== null && value !== '';

/** The filter of a legacy list. Templates find its values as `filters`. */
export class CorePagingFilterService {
  static readonly $inject = ['$rootScope', 'EmitterService'];

  constructor(
    private readonly $rootScope: IRootScopeService & { filters?: PageFilter },
    private readonly emitterService: EmitterService,
  ) {
    $rootScope.filters ??= {};
  }

  /** What is set. Both ends of a range count as one. */
  groupCountFilter(filter: PageFilter = {}): string[] {
    const names = Object.keys(filter).filter((name) => !NO_FILTERS.includes(name) && isSet(filter[name]));
    return [...new Set(names.map((name) => name.replace(/_(from|to)$/, '')))];
  }

  bind(filter: PageFilter): void {
    this.$rootScope.filters = { ...filter };
  }

  /** Tells the list of the page, and whoever counts. */
  updateFilter(): void {
    const newValue = { ...this.$rootScope.filters };
    this.emitterService.publish(EmitterEvent.pagingFilterCount, { newValue });
    this.emitterService.publish(EmitterEvent.pagingFilterUpdated, { newValue });
  }
}
