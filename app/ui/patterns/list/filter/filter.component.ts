/*
 * Turns the form of a list into chips and writes what they change back into that form, which is
 * where the values live. A signal follows the form, and the chips, the filters that can still be
 * added and the state of the save button are computed from it. Chips that always show come first,
 * then the optional ones that the user has added or that have a value. Saving hands the values and
 * the order of the optional chips to the storage, which is read once, on creation.
 */
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  Injector,
  type Signal,
  ViewEncapsulation,
  afterNextRender,
  computed,
  contentChildren,
  inject,
  input,
  signal,
} from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import type { FormControl, FormGroup } from '@angular/forms';
import { startWith, switchMap } from 'rxjs';
import { LinkDirective } from '../../../buttons/link.directive';
import { MenuCustomDirective } from '../../../display/menu/menu-custom.directive';
import { MenuItemDirective } from '../../../display/menu/menu-item.directive';
import { MenuTriggerDirective } from '../../../display/menu/menu-trigger.directive';
import { MenuComponent } from '../../../display/menu/menu.component';
import { DateRangePreset } from '../../../forms/dates/date-range-preset.options';
import { type DateRange, DateRangeHelper } from '../../../forms/dates/date-range.helper';
import { rangeText } from '../../../forms/dates/range-text';
import type { AmountRange } from '../../../lists/filter/amount-range.helper';
import { isFilterEmpty } from '../../../lists/filter/filter-empty';
import { FilterGroupHelper } from '../../../lists/filter/filter-group.helper';
import { FilterStorageService, type FilterValue } from '../../../lists/filter/filter-storage.service';
import { FilterTagComponent } from '../../../lists/filter/filter-tag';
import { NotifyService } from '../../../notify/notify.service';
import { CurrencyService } from '../../../services/currency/currency.service';
import { DateFormatService } from '../../../services/dates/date-format.service';
import { isSameValue } from '../../../services/is-same-value';
import type { ListFilter } from '../list-filter';
import { FilterItemPopupComponent } from './filter-item-popup.component';
import { FilterSearchComponent } from './filter-search.component';
import { FilterTemplateDirective } from './filter-template.directive';

/** What the bar needs of `ListPage`. */
export interface FilteredList {
  readonly filter: Pick<ListFilter, 'fields' | 'searchKey' | 'trackedKeys'>;
  readonly form: FormGroup<Record<string, FormControl<unknown>>>;
  clearFilter(): void;
}

/** The filters of a list as chips: search, one for each filter, and those that can be added. What is set can be saved for the next visit. */
@Component({
  selector: 'filter',
  changeDetection: ChangeDetectionStrategy.OnPush,
  encapsulation: ViewEncapsulation.None,
  imports: [
    FilterItemPopupComponent,
    FilterSearchComponent,
    FilterTagComponent,
    LinkDirective,
    MenuComponent,
    MenuCustomDirective,
    MenuItemDirective,
    MenuTriggerDirective,
  ],
  templateUrl: './filter.component.html',
  styleUrl: './filter.component.css',
  host: { class: 'filter-host' },
})
export class FilterComponent {
  readonly list = input.required<FilteredList>();
  /** Given by a frame that has them as its own content. */
  readonly contents = input<readonly FilterTemplateDirective[]>();

  private readonly currencyService = inject(CurrencyService);
  private readonly dateFormatService = inject(DateFormatService);
  private readonly filterStorageService = inject(FilterStorageService);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  private readonly notifyService = inject(NotifyService);
  private readonly content = contentChildren(FilterTemplateDirective);
  /**
   * What a frame gives wins over the own content, even when it is an empty list.
   */
  private readonly templates = computed(() => this.contents() ?? this.content());

  /**
   * `valueChanges` tells only later changes, so `startWith` adds the current value, and
   * `switchMap` lets go of the form of an earlier list. Before the first emission the value is an
   * empty object.
   */
  protected readonly value = toSignal(
    toObservable(this.list).pipe(switchMap(({ form }) => form.valueChanges.pipe(startWith(form.value)))),
    { initialValue: {} },
  ) as Signal<FilterValue>;
  private readonly saved = signal(this.filterStorageService.getPageValue());
  /** The order of the chips that the user has added. */
  private readonly added = signal(this.filterStorageService.getPageKeysSequence() ?? []);
  protected readonly open = signal<string | undefined>(undefined);

  private readonly fields = computed(() => Object.entries(this.list().filter.fields).filter(([, { label }]) => label));
  private readonly sequence = computed(() => {
    // Only an explicit `isAlwaysVisible: false` makes a filter optional; one that says nothing
    // always shows.
    const optional = this.fields().filter(([, { isAlwaysVisible = true }]) => !isAlwaysVisible);
    const withValue = optional.map(([key]) => key).filter((key) => this.value()[key] != null);
    // Added chips keep their places and those that merely have a value follow: added `[a, b]` with
    // values in `b` and `c` gives `a, b, c`. Stored keys that are no optional filter of this list
    // drop out here.
    return [...new Set([...this.added(), ...withValue])].filter((key) => optional.some(([other]) => other === key));
  });
  protected readonly chips = computed(() => {
    const always = this.fields().filter(([, { isAlwaysVisible = true }]) => isAlwaysVisible);
    const fields = this.list().filter.fields;
    return [...always.map(([key]) => key), ...this.sequence()].map((key) => ({
      key,
      field: fields[key]!,
      text: this.getText(key),
      template: this.templates().find((each) => each.key() === key)?.template,
    }));
  });
  protected readonly addable = computed(() => this.fields().filter(([key]) => !this.chips().some((chip) => chip.key === key)));

  /**
   * The search is put in by hand, so that a search alone counts as something set even where its
   * key isn't tracked.
   */
  protected readonly isEmpty = computed(() =>
    isFilterEmpty({ ...this.tracked(this.value()), search: this.value()[this.list().filter.searchKey] }),
  );
  protected readonly isSaveable = computed(() => {
    const [value, saved] = [this.tracked(this.value()), this.saved()];
    // Once something is saved, every difference can be saved, also that all filters are empty now.
    // Before that, there must be a value to save.
    return saved ? !isSameValue(value, this.tracked(saved)) : !isFilterEmpty(value);
  });

  protected add(key: string): void {
    // Built on the shown sequence rather than on `added`, so that chips that show only for their
    // value keep their places before the new one.
    this.added.set([...this.sequence(), key]);
  }

  protected apply(value: FilterValue): void {
    this.list().form.patchValue(value);
  }

  /**
   * Sets the dependents to null along with the filter, as their values belong to it. `added` stays
   * as it is: a chip that the user has added remains, empty, while an optional one that showed
   * only for its value can be added again.
   */
  protected clear(key: string): void {
    const { dependentKeys = [] } = this.list().filter.fields[key]!;
    this.apply(Object.fromEntries([key, ...dependentKeys].map((each) => [each, null])));
    this.keepFocus(key);
  }

  protected clearAll(): void {
    this.list().clearFilter();
    this.keepFocus();
  }

  protected async save(): Promise<void> {
    const before = this.saved();
    // The raw value also holds disabled controls, which `value` leaves out.
    const value = this.list().form.getRawValue();
    // Set before the storage has answered, so the filters count as saved right away. `before` is
    // kept to go back to if storing fails.
    this.saved.set(value);
    this.keepFocus();
    try {
      await this.filterStorageService.setPageFilter({ sequence: this.sequence(), value });
      this.notifyService.success($localize`Filters have been saved successfully!`);
    } catch {
      // The browser has no room: the button is there again.
      this.saved.set(before);
    }
  }

  /** The button that was used is gone, and the keyboard goes on beside it. */
  private keepFocus(key?: string): void {
    const find = (selector: string) => this.host.querySelector<HTMLElement>(selector);
    // Browsers hand the focus to the body when the focused element is removed. If it is anywhere
    // else, the user has moved on and it stays there. Without a chip for the key, the first button
    // of the bar gets it.
    const focus = () => document.activeElement === document.body && (find(`[data-test="filter-${key}"]`) ?? find('button'))?.focus();
    // Only after rendering is the old button gone and the chip in its new state. The injector is
    // passed because this runs outside an injection context.
    afterNextRender(() => void focus(), { injector: this.injector });
  }

  /**
   * Brings values to the same set of keys before they are compared: a missing one becomes null, so
   * undefined and null are no difference, and untracked keys don't matter.
   */
  private tracked(value: FilterValue): FilterValue {
    return Object.fromEntries(this.list().filter.trackedKeys.map((key) => [key, value[key] ?? null]));
  }

  /**
   * The first that applies wins: the page's own text, then a range, then the name of an option,
   * then the label with a count. An empty text stands for a filter without a value.
   */
  private getText(key: string): string {
    const value = this.value()[key];
    if (value == null) return '';
    const { options, range, dependentKeys = [], label = '' } = this.list().filter.fields[key]!;
    const text = this.templates()
      .find((each) => each.key() === key)
      ?.text();
    if (text) return text(value as never);
    if (range === 'date') return this.getDateText(value as DateRange);
    if (range === 'amount') return this.getAmountText(value as AmountRange);
    const count = FilterGroupHelper.getCount(this.value(), [key, ...dependentKeys]);
    const first = options && FilterGroupHelper.getOptionText(value, options);
    // With "Open" as the option's text and a count of 3 this reads "Open +2". Without such a text,
    // a label of "Status" gives "Status: 3".
    if (first) return count > 1 ? `${first} +${count - 1}` : first;
    return `${label}: ${count}`;
  }

  private getDateText(range: DateRange): string {
    const options = DateRangeHelper.getOptions();
    const id = DateRangeHelper.getDateRangeId(range, options);
    // A custom range is left out on purpose, even if it is among the options: its name would say
    // less than its dates.
    const preset = id !== DateRangePreset.CustomRange && options.find((option) => option.key === id);
    return preset ? preset.value : rangeText(range, this.dateFormatService);
  }

  private getAmountText({ gte, lte }: AmountRange): string {
    // Compared with null, not by truthiness, so a bound of 0 is formatted like any other amount. A
    // lower bound alone then reads "From …", an upper one alone "Up to …".
    const [from, to] = [gte, lte].map((bound) => (bound === null ? '' : this.currencyService.getAmount(bound)));
    if (from && to) return `${from} – ${to}`;
    return from ? $localize`From ${from}` : $localize`Up to ${to}`;
  }
}
