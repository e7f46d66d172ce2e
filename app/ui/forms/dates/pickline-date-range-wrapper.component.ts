/*
 * Joins a select of ready-made ranges and a range calendar into one form control. Two inner
 * controls hold what is shown: a choice in either goes through report to the outer form and to the
 * dateRangeChange output. Values from the form take the other way, through writeValue, and are set
 * without events, so that they are not reported back as choices of the user.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, input, output, signal } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { merge } from 'rxjs';
import { KitControlBase, provideControl } from '../controls/kit-control-base';
import { AlignType } from '../options/align-type.options';
import { PicklineSelectComponent } from '../select/pickline-select.component';
import { controlTouched$ } from '../validation/control-streams';
import { DateRangePreset } from './date-range-preset.options';
import { type DateRange, DateRangeHelper, type DateRangeOption } from './date-range.helper';
import { PicklineDateRangeComponent } from './pickline-date-range.component';

export interface DateRangeChange {
  date: DateRange | null;
  range: DateRangePreset;
}

/** A range of days: a ready-made one, or both ends from a calendar. */
@Component({
  selector: 'pickline-date-range-wrapper',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineDateRangeComponent, PicklineSelectComponent, ReactiveFormsModule],
  templateUrl: './pickline-date-range-wrapper.component.html',
  styleUrl: './pickline-date-range-wrapper.component.css',
  host: { class: 'pickline-date-range-wrapper pkl-keystead', '[class]': 'align()' },
  providers: provideControl(() => PicklineDateRangeWrapperComponent),
})
export class PicklineDateRangeWrapperComponent extends KitControlBase<DateRange> {
  /**
   * The options reckon their days when read, so a list made here still gives the right days after
   * midnight.
   */
  readonly options = input<DateRangeOption[]>(DateRangeHelper.getOptions());
  readonly name = input('date');
  readonly title = input($localize`Presets`);
  /** An empty value shows the default range. */
  readonly withDefault = input(true, { transform: booleanAttribute });
  readonly align = input<AlignType | `${AlignType}`>(AlignType.Horizontal);
  readonly dateRangeChange = output<DateRangeChange>();

  protected readonly preset = new FormControl<DateRangePreset | null>(null);
  protected readonly range = new FormControl<DateRange | null>(null);
  protected readonly isCustom = signal(false);
  protected readonly presets = computed(() => this.options().map(({ key, value }) => ({ key, value })));

  constructor() {
    super();
    this.preset.valueChanges.pipe(takeUntilDestroyed()).subscribe((key) => this.choosePreset(key));
    // A change from the calendar counts as custom, even if its days equal those of a preset.
    this.range.valueChanges.pipe(takeUntilDestroyed()).subscribe((date) => this.report(date, DateRangePreset.CustomRange));
    merge(controlTouched$(this.preset), controlTouched$(this.range))
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.onTouched());
  }

  /**
   * The default is shown but not reported: the form keeps null until the user chooses. No preset
   * is selected beside it. Without a default, null selects the option for all time, if the list
   * has one.
   */
  override writeValue(value: DateRange | null): void {
    const shown = value ?? (this.withDefault() ? DateRangeHelper.getDefaultDate() : null);
    const all = this.options().find(({ key }) => key === DateRangePreset.All)?.key ?? null;
    // A value that fits no option gets the custom key, which opens the calendar part below.
    const key = value ? DateRangeHelper.getDateRangeId(value, this.options()) : shown ? null : all;
    this.range.setValue(shown, { emitEvent: false });
    this.preset.setValue(key, { emitEvent: false });
    this.isCustom.set(key === DateRangePreset.CustomRange);
  }

  override setDisabledState(isDisabled: boolean): void {
    super.setDisabledState(isDisabled);
    // Enabling or disabling a control emits its value too, which would reach the form as a choice.
    for (const control of [this.preset, this.range]) control[isDisabled ? 'disable' : 'enable']({ emitEvent: false });
  }

  private choosePreset(key: DateRangePreset | null): void {
    const option = this.options().find((each) => each.key === key);
    const range = option && DateRangeHelper.getRange(option);
    this.isCustom.set(key === DateRangePreset.CustomRange);
    // The custom option has no days of its own, so nothing is reported until the calendar delivers
    // a range.
    if (!range || !key) return;
    // For all time the calendar is emptied with null, while the form receives an object with both
    // ends null.
    this.range.setValue(key === DateRangePreset.All ? null : range, { emitEvent: false });
    this.report(range, key);
  }

  private report(date: DateRange | null, range: DateRangePreset): void {
    this.onChange(date);
    this.dateRangeChange.emit({ date, range });
  }
}
