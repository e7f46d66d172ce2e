import { CdkTrapFocus } from '@angular/cdk/a11y';
import { ChangeDetectionStrategy, Component, computed, forwardRef, input } from '@angular/core';
import { NG_VALIDATORS } from '@angular/forms';
import { BtnIconDirective } from '../../buttons/btn-icon.directive';
import { BtnDirective } from '../../buttons/btn.directive';
import { type DateTime, toDateTime } from '../../services/dates/date-time';
import { FieldFrameComponent } from '../controls/field-frame.component';
import { FieldInputDirective } from '../controls/field-input.directive';
import { FieldPopup } from '../controls/field-popup';
import { provideControl } from '../controls/kit-control-base';
import { PicklineLabelDirective } from '../controls/pickline-label.directive';
import { CalendarComponent } from './calendar.component';
import { DateTextBase } from './date-text-base';
import { TimeWheelComponent } from './time-wheel.component';
import { timeWheels } from './time-wheels';

/** A day and a time of day. The form holds them as "MM/dd/yyyy HH:mm". */
@Component({
  selector: 'pickline-date-time-picker',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, BtnIconDirective, CalendarComponent, CdkTrapFocus, FieldFrameComponent, FieldInputDirective, TimeWheelComponent],
  templateUrl: './pickline-date-time-picker.component.html',
  styleUrls: ['./date-field.css', './pickline-date-time-picker.component.css'],
  host: { class: 'pkl-form pkl-keystead' },
  hostDirectives: [{ directive: PicklineLabelDirective, inputs: ['label', 'labelStyle'] }],
  providers: [
    FieldPopup,
    provideControl(() => PicklineDateTimePickerComponent),
    { provide: NG_VALIDATORS, useExisting: forwardRef(() => PicklineDateTimePickerComponent), multi: true },
  ],
})
export class PicklineDateTimePickerComponent extends DateTextBase {
  /** The heading of the picker. */
  readonly title = input('');

  protected readonly withTime = true;
  protected readonly heading = $localize`Choose a date and a time`;
  protected readonly days = computed(() => [this.value()?.toDate() ?? null]);
  protected readonly wheels = computed(() => timeWheels(this.formats.picklineTimeWheelFormat));
  protected readonly time = computed(() => this.value() ?? toDateTime().setMinutes(0));

  protected chooseDay(day: Date): void {
    const { time } = this;
    this.change(toDateTime(day).setHours(time().getHours()).setMinutes(time().getMinutes()));
  }

  protected turn(wheel: { set(time: DateTime, position: number): DateTime }, position: number): void {
    this.change(wheel.set(this.time(), position));
  }
}
