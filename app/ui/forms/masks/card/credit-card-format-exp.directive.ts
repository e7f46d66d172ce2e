/*
 * Shapes a field as month and year, with listeners attached on construction.
 */
import { Directive } from '@angular/core';
import { InputTarget } from '../input-target';
import { formatAsCardExpiry } from './card-fields';

@Directive({ selector: '[creditCardFormatExp]' })
export class CreditCardFormatExpDirective {
  constructor() {
    formatAsCardExpiry(new InputTarget());
  }
}
