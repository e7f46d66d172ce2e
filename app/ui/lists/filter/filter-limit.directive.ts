import { Directive, input, numberAttribute } from '@angular/core';
import { type AbstractControl, NG_VALIDATORS, type ValidationErrors, type Validator } from '@angular/forms';

const MOST = 50;

/** On a filter with several choices: the host takes no more of them at once. */
@Directive({
  selector: '[filterLimit]',
  providers: [{ provide: NG_VALIDATORS, useExisting: FilterLimitDirective, multi: true }],
})
export class FilterLimitDirective implements Validator {
  readonly filterLimit = input(MOST, { transform: (value: unknown) => numberAttribute(value, MOST) });

  validate({ value }: AbstractControl): ValidationErrors | null {
    const most = this.filterLimit();
    return Array.isArray(value) && value.length > most ? { filterLimit: { most } } : null;
  }
}
