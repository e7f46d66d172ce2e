import { NgModule } from '@angular/core';
import { FormsModule, ReactiveFormsModule } from '@angular/forms';
import { ChipControlBoxComponent } from '../choices/chip-control-box.component';
import { PicklineAmountComponent } from '../controls/pickline-amount.component';
import { PicklineInputComponent } from '../controls/pickline-input.component';
import { PicklineNumberComponent } from '../controls/pickline-number.component';
import { PicklineSwitchComponent } from '../controls/pickline-switch.component';
import { PicklineTextareaComponent } from '../controls/pickline-textarea.component';
import { PicklinePhoneComponent } from '../phone/pickline-phone.component';
import { PicklineSelectComponent } from '../select/pickline-select.component';
import { PicklineDatePickerComponent } from './pickline-date-picker.component';
import { PicklineDateRangeWrapperComponent } from './pickline-date-range-wrapper.component';
import { PicklineDateRangeComponent } from './pickline-date-range.component';
import { PicklineDateTimePickerComponent } from './pickline-date-time-picker.component';

/** The controls of most forms, for screens that take them together. */
@NgModule({
  imports: [
    ChipControlBoxComponent,
    FormsModule,
    PicklineAmountComponent,
    PicklineDatePickerComponent,
    PicklineDateRangeComponent,
    PicklineDateRangeWrapperComponent,
    PicklineDateTimePickerComponent,
    PicklineInputComponent,
    PicklineNumberComponent,
    PicklinePhoneComponent,
    PicklineSelectComponent,
    PicklineSwitchComponent,
    PicklineTextareaComponent,
    ReactiveFormsModule,
  ],
  exports: [
    ChipControlBoxComponent,
    FormsModule,
    PicklineAmountComponent,
    PicklineDatePickerComponent,
    PicklineDateRangeComponent,
    PicklineDateRangeWrapperComponent,
    PicklineDateTimePickerComponent,
    PicklineInputComponent,
    PicklineNumberComponent,
    PicklinePhoneComponent,
    PicklineSelectComponent,
    PicklineSwitchComponent,
    PicklineTextareaComponent,
    ReactiveFormsModule,
  ],
})
export class PicklineFormsModule {}
