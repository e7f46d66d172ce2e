import { AbstractControl, type FormGroup } from '@angular/forms';

declare module '@angular/forms' {
  // eslint-disable-next-line @typescript-eslint/no-unused-vars -- a class is only extended under its own type parameters
  interface AbstractControl<TValue, TRawValue extends TValue, TValueWithOptionalControlStates> {
    /** Makes every error under this control visible, whether its field was touched or not. */
    triggerValidation(): void;
  }
}

AbstractControl.prototype.triggerValidation = function () {
  // What is switched off was never asked for. Once it is on, it begins like any other field.
  if (this.disabled) return;
  this.markAsTouched({ onlySelf: true });
  const { controls = {} } = this as Partial<FormGroup>;
  for (const control of Object.values(controls)) control.triggerValidation();
};
