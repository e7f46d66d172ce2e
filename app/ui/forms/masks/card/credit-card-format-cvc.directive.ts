/*
 * Keeps a field to at most four digits, with listeners attached on construction.
 */
import { Directive } from '@angular/core';
import { InputTarget } from '../input-target';
import { formatAsCardCode } from './card-fields';

@Directive({ selector: '[creditCardFormatCvc]' })
export class CreditCardFormatCvcDirective {
  constructor() {
    formatAsCardCode(new InputTarget());
  }
}
