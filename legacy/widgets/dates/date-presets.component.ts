/*
 * Offers named periods in a select and reports the chosen one as a key with its days. The date
 * that comes in is matched to a key for display, and a choice goes out through the callback
 * without changing that date here. The parent has to pass the new days back if it wants them
 * shown.
 */
import type { IComponentOptions } from 'angular';
import type { DateRange, DateRangeService } from '../../core/utils/date-range.service';
import type { LegacyDateRange } from './date.service';
import { toDateTime } from '@app/ui/services/dates/date-time';

export interface PresetChoice {
  id: string;
  date: Partial<LegacyDateRange>;
}

class DatePresetsController {
  static readonly $inject = ['DateRangeService'];

  date?: LegacyDateRange;
  disabled?: boolean;
  required?: boolean;
  name?: string;
  change?: (choice: PresetChoice) => void;

  /** The key of the preset that matches the date. */
  model?: string;
  /**
   * Taken once, when the chooser is created, so a screen with its own presets has to set them
   * before that.
   */
  readonly options: DateRange[] = this.dateRangeService.dateRange;

  constructor(private readonly dateRangeService: DateRangeService) {}

  $onChanges(): void {
    this.model = this.date && this.dateRangeService.getDateRangeId(this.date);
  }

  /** A list of presets that a screen has set lasts as long as its chooser. */
  $onDestroy(): void {
    this.dateRangeService.reset();
  }

  onRangeSelect(key: string): void {
    // A preset that lacks either end, or an unknown key, reports a copy of the present date, which
    // is an empty object if there is none.
    const [first, last] = this.dateRangeService.dateRange.find((preset) => preset.key === key)?.date ?? [];
    const date = first && last ? { gte: toDateTime(first).format(), lte: toDateTime(last).format() } : { ...this.date };
    this.change?.({ id: key, date });
  }
}

export const customPicklineDatePresets: IComponentOptions = {
  bindings: { date: '<', disabled: '<?', required: '<?', name: '@?', change: '&?' },
  controller: DatePresetsController,
  template: `
    <gen2-pickline-select
      label="{{ ::('general.date_range.label' | trans) }}"
      name="{{ ::($ctrl.name || 'date') }}"
      [is-disabled]="!!$ctrl.disabled"
      [is-required]="!!$ctrl.required"
      [options]="::$ctrl.options"
      ng-model="$ctrl.model"
      ng-change="$ctrl.onRangeSelect($ctrl.model)"
    ></gen2-pickline-select>
  `,
};
