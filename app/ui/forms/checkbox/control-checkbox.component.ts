/*
 * Connects a checkbox on the screen with a form and with validation. `isChecked` is the state
 * between them: `writeValue` sets it from the form, and `check` sets it from the user and then
 * reports the value. Only `check` calls the form's callback, so a value that the form writes is
 * not sent back to it.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, forwardRef, input, signal } from '@angular/core';
import { type ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import { VALIDATION_FORM_ELEMENT, type ValidationFormElement } from '../validation/validation-form-element';

/**
 * Shared by all the boxes, so each gets an `errorId` of its own: 'checkbox-error-1', then
 * 'checkbox-error-2'.
 */
let count = 0;

/** A box with its label as content. Its value is 1 or 0, as the server stores it, or with `isBoolean` true or false. */
@Component({
  selector: 'control-checkbox',
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './control-checkbox.component.html',
  styleUrl: './control-checkbox.component.css',
  providers: [
    { provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => ControlCheckboxComponent), multi: true },
    { provide: VALIDATION_FORM_ELEMENT, useExisting: forwardRef(() => ControlCheckboxComponent) },
  ],
})
export class ControlCheckboxComponent implements ControlValueAccessor, ValidationFormElement {
  readonly name = input('');
  readonly isBoolean = input(false, { transform: booleanAttribute });
  readonly disabled = input(false, { transform: booleanAttribute });
  readonly tooltip = input<string>();
  readonly tooltipDisabled = input(false, { transform: booleanAttribute });

  /**
   * These three are set from outside, by whoever gets the component through
   * `VALIDATION_FORM_ELEMENT`.
   */
  isShowError = false;
  errorMessage = '';
  required = false;

  protected readonly errorId = `checkbox-error-${++count}`;
  protected readonly isChecked = signal(false);
  /**
   * Either side is enough: a box disabled by its input stays so when the form enables it.
   */
  readonly isDisabled = computed(() => this.disabled() || this.isDisabledByForm());
  private readonly isDisabledByForm = signal(false);

  protected onTouched = () => {};
  private onChange: (value: boolean | number) => void = () => {};

  writeValue(value: unknown): void {
    // Goes by truthiness: 1 and `true` tick the box, while 0 and the `null` of a reset clear it.
    // The text '0' would tick it.
    this.isChecked.set(!!value);
  }

  registerOnChange(onChange: (value: boolean | number) => void): void {
    this.onChange = onChange;
  }

  registerOnTouched(onTouched: () => void): void {
    this.onTouched = onTouched;
  }

  setDisabledState(isDisabled: boolean): void {
    this.isDisabledByForm.set(isDisabled);
  }

  protected check(isChecked: boolean): void {
    this.isChecked.set(isChecked);
    this.onChange(this.isBoolean() ? isChecked : Number(isChecked));
  }
}
