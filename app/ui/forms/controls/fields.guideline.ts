/*
 * Holds the sample data for a page that shows the form controls of the kit. One form group
 * supplies starting values and validators, the lists supply the styles to show, and two async
 * functions stand in for saving. Nothing leaves the page: a saved value ends in a signal.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { BtnDirective } from '../../buttons/btn.directive';
import { ValidationFieldDirective } from '../validation/validation-field.directive';
import { LoadingInputComponent } from './loading-input.component';
import { PicklineAmountComponent } from './pickline-amount.component';
import { PicklineInputStubComponent } from './pickline-input-stub.component';
import { PicklineInputComponent } from './pickline-input.component';
import { PicklineMeasurementComponent } from './pickline-measurement.component';
import { PicklineNumberComponent } from './pickline-number.component';
import { PicklinePasswordComponent } from './pickline-password.component';
import { PicklineInputStyle, PicklineLabelStyle } from './pickline-style.options';
import { PicklineSwitchComponent } from './pickline-switch.component';
import { PicklineTextareaComponent } from './pickline-textarea.component';
import { SaveAtOnceDirective } from './save-at-once.directive';

@Component({
  selector: 'guideline-fields',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDirective,
    LoadingInputComponent,
    PicklineAmountComponent,
    PicklineInputComponent,
    PicklineInputStubComponent,
    PicklineMeasurementComponent,
    PicklineNumberComponent,
    PicklinePasswordComponent,
    PicklineSwitchComponent,
    PicklineTextareaComponent,
    ReactiveFormsModule,
    SaveAtOnceDirective,
    ValidationFieldDirective,
  ],
  templateUrl: './fields.guideline.html',
})
export default class FieldsGuideline {
  /**
   * Read from the options themselves, so a style added there joins the list without a change here.
   */
  protected readonly inputStyles = Object.values(PicklineInputStyle);
  protected readonly labelStyles = Object.values(PicklineLabelStyle);
  /**
   * Starts as true, and afterwards holds whatever was last passed to save.
   */
  protected readonly isSaved = signal(true);
  /**
   * Resolves without a value once the signal is set, whereas decline resolves to false.
   */
  protected readonly save = async (isOn: boolean) => this.isSaved.set(isOn);
  /**
   * Leaves isSaved as it is, so the last saved state remains there to compare with.
   */
  protected readonly decline = async () => false;
  /**
   * The title and the password start empty and required, so the group is invalid from the start,
   * while an empty email passes its validator. The locked control is disabled: it takes no part in
   * validation, and form.value leaves it out, so only getRawValue() returns it. Numbers are held
   * as plain numbers, without currency or unit.
   */
  protected readonly form = new FormGroup({
    title: new FormControl('', Validators.required),
    email: new FormControl('', Validators.email),
    text: new FormControl('', Validators.maxLength(500)),
    password: new FormControl('', Validators.required),
    number: new FormControl(10),
    amount: new FormControl(1250, Validators.min(0.01)),
    size: new FormControl(100),
    isActive: new FormControl(true),
    locked: new FormControl({ value: 'Can not be changed', disabled: true }),
  });
}
