/*
 * Collects two clicks in a calendar into one range. The signal range is the draft that the text
 * and the calendar show, while whole keeps the last range exchanged with the form. A first click
 * changes the draft alone; the second goes through change, which brings both into line and tells
 * the form. Closing in between returns to whole.
 */
import { CdkTrapFocus } from '@angular/cdk/a11y';
import { ChangeDetectionStrategy, Component, computed, forwardRef, inject, signal } from '@angular/core';
import { NG_VALIDATORS, type ValidationErrors } from '@angular/forms';
import { DateFormatService } from '../../services/dates/date-format.service';
import { toDateTime } from '../../services/dates/date-time';
import { BtnCloseDirective } from '../../buttons/btn-close.directive';
import { BtnDirective } from '../../buttons/btn.directive';
import { FieldClearComponent } from '../controls/field-clear.component';
import { FieldFrameComponent } from '../controls/field-frame.component';
import { FieldInputDirective } from '../controls/field-input.directive';
import { FieldPopup } from '../controls/field-popup';
import { provideControl } from '../controls/kit-control-base';
import { PicklineLabelDirective } from '../controls/pickline-label.directive';
import { TimeWheelComponent } from './time-wheel.component';
import { CalendarComponent } from './calendar.component';
import { DateFieldBase } from './date-field-base';
import type { DateRange } from './date-range.helper';
import { rangeText } from './range-text';

/**
 * Shared by all pickers as their empty value, so it must be replaced and never changed in place.
 */
const EMPTY: DateRange = { gte: null, lte: null };

/** A first and a last day, picked one after the other. */
@Component({
  selector: 'pickline-date-range',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDirective,
    BtnCloseDirective,
    CalendarComponent,
    CdkTrapFocus,
    FieldClearComponent,
    FieldFrameComponent,
    FieldInputDirective,
    TimeWheelComponent,
  ],
  templateUrl: './date-field.html',
  styleUrl: './date-field.css',
  host: { class: 'pkl-form pkl-keystead' },
  hostDirectives: [{ directive: PicklineLabelDirective, inputs: ['label', 'labelStyle'] }],
  providers: [
    FieldPopup,
    provideControl(() => PicklineDateRangeComponent),
    { provide: NG_VALIDATORS, useExisting: forwardRef(() => PicklineDateRangeComponent), multi: true },
  ],
})
export class PicklineDateRangeComponent extends DateFieldBase<DateRange> {
  protected readonly heading = $localize`Choose the first and the last day`;
  protected override readonly isRange = true;
  private readonly dateService = inject(DateFormatService);
  private readonly range = signal(EMPTY);
  /** What the form knows. */
  private whole = EMPTY;

  protected readonly days = computed(() => [this.range().gte, this.range().lte].map((day) => (day ? toDateTime(day).toDate() : null)));
  protected readonly text = computed(() => rangeText(this.range(), this.dateService));

  override writeValue(range: DateRange | null): void {
    this.whole = range ?? EMPTY;
    this.range.set(this.whole);
  }

  /** The calendar offers nothing else than what may be chosen. */
  validate(): ValidationErrors | null {
    return null;
  }

  protected choose(date: Date): void {
    const day = toDateTime(date).format();
    const { gte, lte } = this.range();
    // A click starts anew if there is no first day, if the range is already complete, or if the
    // day lies before the first one. With 01/10 picked, 01/05 becomes the new first day, while
    // 01/20 completes the range. After that, 01/25 begins another.
    if (!gte || lte || toDateTime(day).isBefore(gte)) {
      // The form waits for both ends.
      this.range.set({ gte: day, lte: null });
      return;
    }
    // This comes before leaving because it renews whole, which close puts back into the draft.
    this.change({ gte, lte: day });
    this.leave();
  }

  /** A range without its last day is given up. */
  protected override close(): void {
    // After a completed choice both are the same, so this changes nothing.
    this.range.set(this.whole);
    super.close();
  }

  /**
   * The form receives an object with two null ends here, not null.
   */
  protected override clear(): void {
    this.change(EMPTY);
  }

  /**
   * The form does not write back what it hears through onChange, so the field has to update itself
   * first.
   */
  private change(range: DateRange): void {
    this.writeValue(range);
    this.onChange(range);
  }
}
