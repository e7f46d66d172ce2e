/*
 * Adds a time of day to the shared text field, set by wheels beside the calendar. Picking a day
 * and turning a wheel both build a full date and time from the current one and hand it to change,
 * so the form follows at each step. Neither leaves the field, since the other part may still be
 * wanted; confirm does.
 */
import { CdkTrapFocus } from '@angular/cdk/a11y';
import { ChangeDetectionStrategy, Component, computed, forwardRef } from '@angular/core';
import { NG_VALIDATORS } from '@angular/forms';
import { toDateTime } from '../../services/dates/date-time';
import { BtnCloseDirective } from '../../buttons/btn-close.directive';
import { BtnDirective } from '../../buttons/btn.directive';
import { FieldClearComponent } from '../controls/field-clear.component';
import { FieldFrameComponent } from '../controls/field-frame.component';
import { FieldInputDirective } from '../controls/field-input.directive';
import { FieldPopup } from '../controls/field-popup';
import { provideControl } from '../controls/kit-control-base';
import { PicklineLabelDirective } from '../controls/pickline-label.directive';
import { CalendarComponent } from './calendar.component';
import { DateTextBase } from './date-text-base';
import { TimeWheelComponent } from './time-wheel.component';
import { type TimeWheel, timeWheels } from './time-wheels';

/** A day and a time of day. The form holds them as "MM/dd/yyyy HH:mm". */
@Component({
  selector: 'pickline-date-time-picker',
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
    provideControl(() => PicklineDateTimePickerComponent),
    { provide: NG_VALIDATORS, useExisting: forwardRef(() => PicklineDateTimePickerComponent), multi: true },
  ],
})
export class PicklineDateTimePickerComponent extends DateTextBase {
  protected readonly withTime = true;
  protected readonly heading = $localize`Choose a date and a time`;
  protected override readonly wheels = computed(() => timeWheels(this.formats.picklineTimeWheelFormat));
  /**
   * Without a value, the wheels start from today at the full hour: 14:00 when it is 14:37. The
   * result is kept until the value changes, so the methods below work with the same time that is
   * shown.
   */
  protected override readonly time = computed(() => this.value() ?? toDateTime(toDateTime().format('MM/dd/yyyy HH:00')));

  protected override get hint(): string {
    return `${this.formats.picklineDateFormat} ${this.formats.picklineTimeFormat}`;
  }

  /**
   * Formatting the day first drops its own time, then the shown hours and minutes are put in. With
   * 01/05/2024 15:00 in the field, a click on the 9th gives 01/09/2024 15:00.
   */
  protected choose(day: Date): void {
    const { time } = this;
    this.change(toDateTime(toDateTime(day).format()).setHours(time().getHours()).setMinutes(time().getMinutes()));
  }

  /**
   * In an empty field the first turn also sets the day, to today.
   */
  protected override turn(wheel: TimeWheel, position: number): void {
    this.change(wheel.set(this.time(), position));
  }

  /** The time that the wheels show counts, touched or not. */
  protected override confirm(): void {
    // This also replaces a typed text that is no date, because such a text leaves the value null.
    if (!this.value()) this.change(this.time());
    this.leave();
  }
}
