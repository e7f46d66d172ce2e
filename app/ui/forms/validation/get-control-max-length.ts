import { type AbstractControl, FormControl } from '@angular/forms';

/** The maximum length that the control's validators enforce, found by showing them an endless value. */
export const getControlMaxLength = (control: AbstractControl | null | undefined): number | null => {
  const errors = control?.validator?.(new FormControl({ length: Infinity }));
  return errors?.['maxlength']?.requiredLength ?? null;
};
