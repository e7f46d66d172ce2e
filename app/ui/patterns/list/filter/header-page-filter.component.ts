/*
 * Shows a button that opens a list's filters in a side modal, with a badge for the number of
 * active ones. The list's form feeds the count, which follows each change of value and moves along
 * when another list is given. Templates for the filters come from the page and from the content of
 * this component, and are gathered when the button is pressed.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, contentChildren, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { startWith, switchMap } from 'rxjs';
import { BtnIconDirective } from '../../../buttons/btn-icon.directive';
import type { FilterValue } from '../../../lists/filter/filter-storage.service';
import { ModalService } from '../../../modal/modal.service';
import { FILTER_TEMPLATES, FilterTemplateDirective } from './filter-template.directive';
import { FilterMainComponent, type FilterMainData } from './filter-main.component';
import type { FilteredList } from './filter.component';

export class FilterCountHelper {
  /** How many filters are active: "off" counts as none, 0 and an empty text don't. */
  static getFilterCount(value: FilterValue): number {
    // Each key counts once, however much it holds: { a: null, b: false, c: 0, d: ['x', 'y'] }
    // gives 2.
    return Object.values(value).filter((each) => each !== null && each !== undefined && each !== false).length;
  }
}

/** Opens the filters of a list at the side, and tells how many are active. */
@Component({
  selector: 'header-page-filter',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective],
  template: `
    <button
      btn-icon
      transparent
      type="button"
      color="neutral"
      data-test="open-filter"
      icon="ri-filter-3-line"
      title="Filter"
      i18n-title
      [disabled]="disabled()"
      (click)="open()"
    ></button>
    @if (count()) {
      <span class="count">{{ count() }}</span>
    }
  `,
  styles: `
    :host {
      position: relative;
    }

    .count {
      position: absolute;
      top: -2px;
      right: -4px;
      min-width: 16px;
      border-radius: var(--radius-pill);
      background: var(--brand-active);
      color: var(--on-brand);
      font-size: 11px;
      font-weight: 600;
      line-height: 16px;
      text-align: center;
      pointer-events: none;
    }
  `,
})
export class HeaderPageFilterComponent {
  readonly list = input.required<FilteredList>();
  readonly default = input<FilterValue>();
  readonly disabled = input(false, { transform: booleanAttribute });

  private readonly modalService = inject(ModalService);
  /**
   * Null where nothing provides them; then the projected templates stand alone.
   */
  private readonly page = inject(FILTER_TEMPLATES, { optional: true });
  private readonly content = contentChildren(FilterTemplateDirective);
  /**
   * `valueChanges` tells only of later changes, so each form starts with its present value.
   * `switchMap` lets go of the former list's form. Undefined until the first form has been read,
   * hence the `?.` below.
   */
  private readonly value = toSignal(toObservable(this.list).pipe(switchMap(({ form }) => form.valueChanges.pipe(startWith(form.value)))));
  protected readonly count = computed(() => {
    const { trackedKeys } = this.list().filter;
    // Only tracked keys count, so search text or sorting in the same form doesn't raise the
    // number.
    return FilterCountHelper.getFilterCount(Object.fromEntries(trackedKeys.map((key) => [key, this.value()?.[key]])));
  });

  protected open(): void {
    // Later entries win: a projected template replaces the page's one with the same key.
    const templates = Object.fromEntries([...(this.page?.filters() ?? []), ...this.content()].map((each) => [each.key(), each.template]));
    const data: FilterMainData = { list: this.list(), default: this.default(), templates };
    this.modalService.openSide(FilterMainComponent, { data });
  }
}
