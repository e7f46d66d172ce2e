import { Directive, input } from '@angular/core';
import type { ButtonColor } from './button-base.directive';

/** A link inside a running text. Around many of them, the attribute `link-text-group` on the text does the same. */
@Directive({ selector: '[link-text]', host: { class: 'link-text m-link-color', '[class]': 'color()' } })
export class LinkTextDirective {
  readonly color = input<ButtonColor>('primary');
}
