import { Injector, NgZone, inject, runInInjectionContext } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { TransitionHookUtil } from '@app/core/router/transition-hook.util';
import { type RawParams, UIRouter } from '@uirouter/core';
import { filter } from 'rxjs';
import { FilterStorageService, type FilterValue } from '../../lists/filter/filter-storage.service';
import { RecordPage } from '../record/record-page';
import type { ListForm } from './list-filter';
import type { ListOptions } from './list-page';

/**
 * What a list keeps in the address: a page its filter and the page number, a section of a view the number alone, and other lists nothing.
 * When the view itself stands beside a list, the address is that one's.
 */
export class ListAddress {
  private readonly filterStorageService = inject(FilterStorageService);
  private readonly injector = inject(Injector);
  private readonly router = inject(UIRouter);
  private readonly zone = inject(NgZone);
  private readonly record = inject<RecordPage<unknown>>(RecordPage, { optional: true });
  /** The last change of the address that this list has made itself. */
  private own?: unknown;

  /** The user has gone back, or has followed a link to this very page. */
  readonly changed$ = TransitionHookUtil.getHookObservable(this.router.transitionService.onSuccess).pipe(
    filter((transition) => transition.dynamic() && transition !== this.own && this.isUsed),
  );

  constructor(private readonly options: Pick<ListOptions, 'filter' | 'tab' | 'take' | 'namesFirstPage'>) {
    this.checkState();
  }

  private get tab(): string | undefined {
    return this.record?.isBeside() ? undefined : this.options.tab;
  }

  /** Phones show all sections of a view at once. */
  private get isUsed(): boolean {
    return !!this.options.filter || (!!this.tab && this.router.globals.params['tab'] === this.tab);
  }

  readForm(): ListForm {
    const { filter: fields } = this.options;
    if (fields) return runInInjectionContext(this.injector, () => fields.createForm());
    return new FormGroup<ListForm['controls']>({ search: new FormControl(), sort: new FormControl() });
  }

  readPage(): number {
    return this.isUsed ? Math.max(1, Math.trunc(Number(this.router.globals.params['page'])) || 1) : 1;
  }

  /** "Items per page", as long as it is one of those that can be chosen. */
  readTake(): number | undefined {
    return this.options.filter?.sizes.find((size) => size === Number(this.router.globals.params['take'])) ?? this.options.take;
  }

  writeTake(take: number): void {
    this.write({ take: take === this.options.take ? null : take, page: null }, 'replace');
  }

  writePage(page: number, location: true | 'replace' = true): void {
    this.write({ page: page === 1 && !this.options.namesFirstPage ? null : page }, location);
  }

  /** The page is the first one again. */
  writeFilter(value: FilterValue): void {
    this.write({ ...value, ...this.sayNone(value), page: null }, 'replace');
  }

  /** An address without a filter brings the saved one back. When that has been cleared, an empty filter says so. */
  private sayNone(value: FilterValue): RawParams {
    const { fields = {}, trackedKeys = [] } = this.options.filter ?? {};
    const hasAny = (values: FilterValue = {}) => trackedKeys.some((key) => values[key] != null);
    const key = trackedKeys.find((each) => !fields[each]!.range);
    return key && !hasAny(value) && hasAny(this.filterStorageService.getPageValue()) ? { [key]: '' } : {};
  }

  private write(params: RawParams, location: true | 'replace'): void {
    if (!this.isUsed) return;
    const { globals, stateService } = this.router;
    // Whoever is on the way to another page gets there.
    if (globals.transition && !globals.transition.dynamic()) return;
    this.zone.run(() => {
      const going = stateService.go('.', params, { location });
      this.own = going.transition;
      // Overtaken by the next change.
      going.catch(() => undefined);
    });
  }

  /** The router drops what a state doesn't declare without a word. */
  private checkState(): void {
    const { filter: fields } = this.options;
    const { $current, transition } = this.router.globals;
    const state = transition?.$to() ?? $current;
    const declared = state.parameters().map(({ id }) => id);
    const needed = fields ? Object.keys(fields.params) : this.tab ? ['tab', 'page'] : [];
    const missing = needed.filter((key) => !declared.includes(key));
    if (missing.length) {
      throw new Error(`[ListPage]: The state "${state.name}" doesn't declare ${missing.join(', ')}. Give it the filter's url and params.`);
    }
  }
}
