/*
 * Adds only its classes; colour, size, icon and disabled state are handled by
 * `ButtonBaseDirective`.
 */
import { Directive } from '@angular/core';
import { ButtonBaseDirective } from './button-base.directive';

/** The main button. */
@Directive({ selector: '[btn]' })
export class BtnDirective extends ButtonBaseDirective {
  protected readonly kind = 'is-button m-button';
}
