import { inject } from '@angular/core';
import { type FormControl, FormControlDirective, FormControlName, NgControl, NgModel } from '@angular/forms';

/** The control behind a binding, also before the binding itself has looked it up. */
export function getBoundControl(binding: NgControl): FormControl {
  if (binding instanceof FormControlName) {
    return binding.formDirective.getControl(binding);
  }
  return binding instanceof FormControlDirective ? binding.form : (binding.control as FormControl);
}

/** The form binding on the element of the component that asks. */
export function injectBoundControl(): FormControlDirective | FormControlName | NgModel {
  const binding = inject(NgControl, { optional: true, self: true });
  if (!binding) {
    throw new Error('No form-control binding is provided in the current context');
  }
  if (binding instanceof FormControlDirective || binding instanceof FormControlName || binding instanceof NgModel) {
    return binding;
  }
  throw new Error(`Unexpected binding type ${binding.constructor.name}: expected FormControlDirective, FormControlName or NgModel`);
}
