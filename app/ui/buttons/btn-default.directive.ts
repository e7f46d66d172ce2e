/*
 * Gives the shared button base the fixed classes of this kind, and neutral as the colour when none
 * is given.
 */
import { Directive } from '@angular/core';
import { ButtonBaseDirective } from './button-base.directive';

/** The secondary button: framed, not filled. */
@Directive({ selector: '[btn-default]' })
export class BtnDefaultDirective extends ButtonBaseDirective {
  protected readonly kind = 'is-button m-button transparent';
  protected override readonly defaultColor = 'neutral';
}
