import { NgModule } from '@angular/core';
import { FormsModule, ReactiveFormsModule } from '@angular/forms';
import { GeoGroupControlComponent } from './address/geo-group-control.component';
import { TimeZoneSelectComponent } from './autocomplete/time-zone-select.component';
import { ControlCheckboxComponent } from './checkbox/control-checkbox.component';
import { ChipControlBoxComponent } from './choices/chip-control-box.component';
import { ControlCheckboxGroupComponent } from './choices/control-checkbox-group.component';
import { ControlCheckboxItemComponent } from './choices/control-checkbox-item.component';
import { ControlRadioBoxComponent } from './choices/control-radio-box.component';
import { ControlRadioGroupComponent } from './choices/control-radio-group.component';
import { PicklineAmountComponent } from './controls/pickline-amount.component';
import { PicklineInputComponent } from './controls/pickline-input.component';
import { PicklineMeasurementComponent } from './controls/pickline-measurement.component';
import { PicklineNumberComponent } from './controls/pickline-number.component';
import { PicklinePasswordComponent } from './controls/pickline-password.component';
import { PicklineSwitchComponent } from './controls/pickline-switch.component';
import { PicklineTextareaComponent } from './controls/pickline-textarea.component';
import { PicklineDatePickerComponent } from './dates/pickline-date-picker.component';
import { PicklineDateRangeWrapperComponent } from './dates/pickline-date-range-wrapper.component';
import { PicklineDateRangeComponent } from './dates/pickline-date-range.component';
import { PicklineDateTimePickerComponent } from './dates/pickline-date-time-picker.component';
import { FormFrameDirective } from './frame/form-frame.directive';
import { PicklinePhoneComponent } from './phone/pickline-phone.component';
import { PicklineSelectComponent } from './select/pickline-select.component';
import { ValidationFieldDirective } from './validation/validation-field.directive';

/**
 * The controls and the frame of most forms, for screens that take them together.
 * Both lists are written out, here as in every module: the compiler of the development server reads no other.
 */
@NgModule({
  imports: [
    ChipControlBoxComponent,
    ControlCheckboxComponent,
    ControlCheckboxGroupComponent,
    ControlCheckboxItemComponent,
    ControlRadioBoxComponent,
    ControlRadioGroupComponent,
    FormFrameDirective,
    FormsModule,
    GeoGroupControlComponent,
    PicklineAmountComponent,
    PicklineDatePickerComponent,
    PicklineDateRangeComponent,
    PicklineDateRangeWrapperComponent,
    PicklineDateTimePickerComponent,
    PicklineInputComponent,
    PicklineMeasurementComponent,
    PicklineNumberComponent,
    PicklinePasswordComponent,
    PicklinePhoneComponent,
    PicklineSelectComponent,
    PicklineSwitchComponent,
    PicklineTextareaComponent,
    ReactiveFormsModule,
    TimeZoneSelectComponent,
    ValidationFieldDirective,
  ],
  exports: [
    ChipControlBoxComponent,
    ControlCheckboxComponent,
    ControlCheckboxGroupComponent,
    ControlCheckboxItemComponent,
    ControlRadioBoxComponent,
    ControlRadioGroupComponent,
    FormFrameDirective,
    FormsModule,
    GeoGroupControlComponent,
    PicklineAmountComponent,
    PicklineDatePickerComponent,
    PicklineDateRangeComponent,
    PicklineDateRangeWrapperComponent,
    PicklineDateTimePickerComponent,
    PicklineInputComponent,
    PicklineMeasurementComponent,
    PicklineNumberComponent,
    PicklinePasswordComponent,
    PicklinePhoneComponent,
    PicklineSelectComponent,
    PicklineSwitchComponent,
    PicklineTextareaComponent,
    ReactiveFormsModule,
    TimeZoneSelectComponent,
    ValidationFieldDirective,
  ],
})
export class PicklineFormsModule {}
