/*
 * Narrows the shared text field to a single day without a time. Typed text, blur, validation and
 * the form's value are handled in DateTextBase; this class adds the calendar's part. A day picked
 * there goes through choose to change, which updates the shown text and the form together.
 */
import { CdkTrapFocus } from '@angular/cdk/a11y';
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, forwardRef, input } from '@angular/core';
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
import { TimeWheelComponent } from './time-wheel.component';
import { CalendarComponent } from './calendar.component';
import { DateTextBase } from './date-text-base';

/** A calendar day. The form holds it as "MM/dd/yyyy". */
@Component({
  selector: 'pickline-date-picker',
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
  host: { class: 'pkl-form pkl-keystead', '[class.transparent]': 'transparent()' },
  hostDirectives: [{ directive: PicklineLabelDirective, inputs: ['label', 'labelStyle'] }],
  providers: [
    FieldPopup,
    provideControl(() => PicklineDatePickerComponent),
    { provide: NG_VALIDATORS, useExisting: forwardRef(() => PicklineDatePickerComponent), multi: true },
  ],
})
export class PicklineDatePickerComponent extends DateTextBase {
  /** Without a box, among texts. */
  readonly transparent = input(false, { transform: booleanAttribute });

  /** Decades ago: the calendar begins with the year. */
  readonly isBirthday = input(false, { transform: booleanAttribute });

  /**
   * With a date already there, even a birthday opens on the month, where the chosen day can be
   * seen.
   */
  protected override readonly startView = computed(() => (this.isBirthday() && !this.value() ? 'multi-year' : 'month'));
  /**
   * Makes the base class read and write days alone, in the form as well as in the text.
   */
  protected readonly withTime = false;
  protected readonly heading = $localize`Choose a date`;

  /**
   * The base class puts this into the error message when the formats have no better explanation
   * for a text that is no date.
   */
  protected override get hint(): string {
    return this.formats.picklineDateFormat;
  }

  /**
   * One day is a complete answer, so the field is left at once. Since change marks the value as
   * entered, the limits and the day filter apply to it, unlike to a date that a record brought.
   */
  protected choose(day: Date): void {
    this.change(toDateTime(day));
    this.leave();
  }
}
