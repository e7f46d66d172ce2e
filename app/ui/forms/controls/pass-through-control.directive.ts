import { Directive, forwardRef } from '@angular/core';
import { type ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';

/** For components that hand the control of their form to a control inside them, which does all the work. */
@Directive({ providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => PassThroughControlDirective), multi: true }] })
export class PassThroughControlDirective implements ControlValueAccessor {
  writeValue(): void {}
  registerOnChange(): void {}
  registerOnTouched(): void {}
}
