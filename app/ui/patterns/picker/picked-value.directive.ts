import { Directive, forwardRef, signal } from '@angular/core';
import { type ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import type { SelectValue } from '../../forms/select/select-settings';
import { VALIDATION_FORM_ELEMENT } from '../../forms/validation/validation-form-element';

/** What the form has written. The field inside the picker is bound to the same control and does the rest. */
@Directive({
  providers: [
    { provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => PickedValueDirective), multi: true },
    { provide: VALIDATION_FORM_ELEMENT, useValue: null },
  ],
})
export class PickedValueDirective implements ControlValueAccessor {
  readonly value = signal<SelectValue>(null);

  writeValue(value: SelectValue): void {
    this.value.set(value);
  }

  registerOnChange(): void {}
  registerOnTouched(): void {}
}
