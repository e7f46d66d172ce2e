import { inject } from '@angular/core';
import { HybridActivatedRoute } from '@app/core/router/hybrid-activated-route';
import { type DateRange, DateRangeHelper } from '../../forms/dates/date-range.helper';
import { FormModel } from '../../forms/model/form-model';
import { type AmountRange, AmountRangeHelper } from './amount-range.helper';
import { isFilterEmpty } from './filter-empty';
import { FilterStorageService, type FilterValue } from './filter-storage.service';

/**
 * The filter with which a list page opens: what the address says or, where that names no filter, what the user has saved.
 * Made once a visit, where things can be injected.
 */
export abstract class PageFilterModel extends FormModel {
  /** What counts as the user's filter: neither the page nor the search. */
  readonly trackedKeys: readonly string[] = [];
  /** Keys that lose their meaning when another one changes: units belong to a property. */
  readonly dependentKeys: Readonly<Record<string, readonly string[]>> = {};

  protected readonly filterStorageService = inject(FilterStorageService);
  protected readonly queryParams: FilterValue = inject(HybridActivatedRoute).snapshot.queryParams;
  protected readonly storedFilter = this.filterStorageService.getPageValue();
  private emptiness?: boolean;

  /** Whether the address names no filter. */
  get isEmpty(): boolean {
    return (this.emptiness ??= isFilterEmpty(Object.fromEntries(this.trackedKeys.map((key) => [key, this.queryParams[key]]))));
  }

  getValue(key: string, fromStored = this.isEmpty): unknown {
    return (fromStored ? this.storedFilter : this.queryParams)?.[key];
  }

  getDate(key: string, fromStored = this.isEmpty): DateRange | null {
    if (this.getValue(key, fromStored) == null) return null;
    return DateRangeHelper.getDate(((fromStored && this.storedFilter) || this.queryParams) as { date?: DateRange });
  }

  getAmount(key: string, fromStored = this.isEmpty): AmountRange | null {
    if (this.getValue(key, fromStored) == null) return null;
    return AmountRangeHelper.getAmount(((fromStored && this.storedFilter) || this.queryParams) as { amount?: AmountRange });
  }

  /** For the first visit: without a filter in the address, and without a saved one. */
  withDefaults(values: FilterValue, store = true): this {
    if (!this.isEmpty || this.storedFilter) return this;
    this.formGroup.patchValue(values);
    // Without room in the browser's storage, the next visit begins with the defaults again.
    if (store) void this.filterStorageService.setPageFilter({ value: this.formGroup.value }).catch(() => undefined);
    return this;
  }
}
