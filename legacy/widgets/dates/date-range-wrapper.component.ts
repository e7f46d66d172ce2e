/*
 * Keeps a preset chooser and a calendar range picker in step over one selected range. A change
 * from either side, or from the page, ends in the same private selection, which the two-way
 * binding reads back through the getter. Choices of the user are also reported through the
 * callback, while a range set by the page is not.
 */
import type { IComponentOptions } from 'angular';
import { DateRangeKey } from '../../core/model/date-range-key';
import type { DateRangeService } from '../../core/utils/date-range.service';
import './date-range-wrapper.component.css';
import type { PresetChoice } from './date-presets.component';
import type { DateService, LegacyDateRange } from './date.service';

interface RangeChange {
  date: LegacyDateRange;
  /** The key of the preset with these days. */
  range: string;
}

class DateRangeWrapperController {
  static readonly $inject = ['$element', 'DateRangeService', 'DateService'];

  readonly DatePickerRange = DateRangeKey;

  name?: string;
  align?: string;
  change?: (change: RangeChange) => void;

  range?: string;
  /** What the range picker and the preset chooser show. */
  rangeDate?: LegacyDateRange;
  presetDate?: LegacyDateRange;
  private selected?: LegacyDateRange;

  constructor(
    private readonly $element: JQLite,
    private readonly dateRangeService: DateRangeService,
    private readonly dateService: DateService,
  ) {}

  get date(): LegacyDateRange | undefined {
    return this.selected;
  }

  /** From the page. Without a range it gets the default one. */
  set date(given: LegacyDateRange | undefined) {
    const date = given ?? this.dateService.getDefaultDate();
    // Equal days in a new object change nothing. This keeps a key that the user has just picked:
    // after "custom_range" the same days from the page would otherwise be matched to their preset
    // again.
    if (date.gte === this.selected?.gte && date.lte === this.selected.lte) return;
    this.show(date);
  }

  $onInit(): void {
    // The setter doesn't run if the page leaves out the date attribute, so the default range is
    // set here.
    if (!this.selected) this.date = undefined;
  }

  $onChanges(): void {
    // Both classes go first, or a changed alignment would leave the old one beside the new.
    this.$element.removeClass('row column').addClass(this.align || 'row');
  }

  $postLink(): void {
    this.$element.addClass('custom-pickline-date-range-wrapper');
  }

  onSelectChange({ id, date }: PresetChoice): void {
    this.range = id;
    // The days follow from the range picker.
    if (id === DateRangeKey.customRange) return;
    // The preset chooser's own date stays untouched, since a change to it would make the chooser
    // work out its key anew. Only the range picker is given the new days.
    this.selected = { ...date } as LegacyDateRange;
    this.rangeDate = this.selected;
    this.change?.({ date: this.selected, range: id });
  }

  onDateRangeChange({ date }: { date: LegacyDateRange }): void {
    // A cleared picker falls back to the default range. Otherwise the copy matters: the one-way
    // binding of the preset chooser compares by identity, and would miss new days in the same
    // object.
    this.show(date.gte ? { ...date } : this.dateService.getDefaultDate());
    this.change?.({ date: this.selected!, range: this.range! });
  }

  /**
   * Sets the selection, both controls and the key together, so the key always comes from the days
   * shown. It reports nothing; callers do that afterwards.
   */
  private show(date: LegacyDateRange): void {
    this.selected = date;
    this.rangeDate = date;
    this.presetDate = date;
    this.range = this.dateRangeService.getDateRangeId(date);
  }
}

/** A range of days: one of the presets, or both ends from a calendar. */
export const customPicklineDateRangeWrapper: IComponentOptions = {
  bindings: { date: '=?', name: '@?', align: '@?', change: '&?' },
  controller: DateRangeWrapperController,
  template: `
    <custom-pickline-date-presets
      date="$ctrl.presetDate"
      name="{{ ::($ctrl.name || 'date') }}"
      change="$ctrl.onSelectChange({ id: id, date: date })"
    ></custom-pickline-date-presets>
    <gen2-pickline-date-range
      label="{{ ::('general.date_range.from_to' | trans) }}"
      name="{{ ::($ctrl.name || 'date') }}"
      ng-model="$ctrl.rangeDate"
      ng-change="$ctrl.onDateRangeChange({ date: $ctrl.rangeDate })"
    ></gen2-pickline-date-range>
  `,
};
