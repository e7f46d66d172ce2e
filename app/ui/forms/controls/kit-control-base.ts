import { Directive, type Provider, forwardRef, signal } from '@angular/core';
import { type ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import { VALIDATION_FORM_ELEMENT, type ValidationFormElement } from '../validation/validation-form-element';

/** How a control offers itself to the form and to the error display. */
export const provideControl = (control: () => unknown): Provider[] => [
  { provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(control), multi: true },
  { provide: VALIDATION_FORM_ELEMENT, useExisting: forwardRef(control) },
];

let count = 0;

/** What every control of the kit can show, whatever its value. */
@Directive()
export abstract class KitControlBase<Value> implements ControlValueAccessor, ValidationFormElement {
  readonly id = `control-${++count}`;
  readonly errorId = `${this.id}-error`;

  // Written from outside, and read in templates that are checked on a change only: hence signals.
  private readonly showsError = signal(false);
  private readonly message = signal('');
  private readonly isRequired = signal(false);
  readonly isDisabled = signal(false);

  protected onChange: (value: Value | null) => void = () => {};
  protected onTouched: () => void = () => {};

  get isShowError(): boolean {
    return this.showsError();
  }

  set isShowError(isShowError: boolean) {
    this.showsError.set(isShowError);
  }

  get errorMessage(): string {
    return this.message();
  }

  set errorMessage(message: string) {
    this.message.set(message);
  }

  get required(): boolean {
    return this.isRequired();
  }

  set required(isRequired: boolean) {
    this.isRequired.set(isRequired);
  }

  get disabled(): boolean {
    return this.isDisabled();
  }

  set disabled(isDisabled: boolean) {
    this.isDisabled.set(isDisabled);
  }

  abstract writeValue(value: Value | null): void;

  registerOnChange(onChange: (value: Value | null) => void): void {
    this.onChange = onChange;
  }

  registerOnTouched(onTouched: () => void): void {
    this.onTouched = onTouched;
  }

  setDisabledState(isDisabled: boolean): void {
    this.disabled = isDisabled;
  }
}
