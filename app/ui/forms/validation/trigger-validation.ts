import { AbstractControl } from '@angular/forms';

declare module '@angular/forms' {
  // eslint-disable-next-line @typescript-eslint/no-unused-vars -- a class is only extended under its own type parameters
  interface AbstractControl<TValue, TRawValue extends TValue, TValueWithOptionalControlStates> {
    /** Makes every error under this control visible, whether its field was touched or not. */
    triggerValidation(): void;
  }
}

AbstractControl.prototype.triggerValidation = function () {
  this.markAllAsTouched();
};
