/*
 * Switches Angular's required rule on or off and by default judges the control at once, since
 * changing validators alone leaves its validity as it was.
 */
import { type AbstractControl, Validators } from '@angular/forms';

export const toggleRequired = (control: AbstractControl, required: boolean, update = true): void => {
  if (required) {
    control.addValidators(Validators.required);
  } else {
    control.removeValidators(Validators.required);
  }
  if (update) {
    control.updateValueAndValidity();
  }
};
