/*
 * Replaces the classes and the default colour of the icon button, while the accessible name still
 * comes from `BtnIconDirective`.
 */
import { Directive } from '@angular/core';
import { BtnIconDirective } from './btn-icon.directive';

/** The icon button in a frame. */
@Directive({ selector: '[btn-icon-default]' })
export class BtnIconDefaultDirective extends BtnIconDirective {
  protected override readonly kind = 'm-button-icon transparent';
  protected override readonly defaultColor = 'neutral';
}
