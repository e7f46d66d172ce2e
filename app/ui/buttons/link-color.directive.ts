import { Directive, input } from '@angular/core';
import type { ButtonColor } from './button-base.directive';

/** The colour of a link alone, for elements with a shape of their own. */
@Directive({ selector: '[link-color]', host: { class: 'm-link-color', '[class]': 'color()' } })
export class LinkColorDirective {
  readonly color = input<ButtonColor>('primary');
}
