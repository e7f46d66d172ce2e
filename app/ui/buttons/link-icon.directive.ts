import { Directive } from '@angular/core';
import { LinkDirective } from './link.directive';

/** A link with an icon beside its text. */
@Directive({ selector: '[link-icon], [linkIcon]' })
export class LinkIconDirective extends LinkDirective {
  protected override readonly kind = 'is-link m-link-color m-link is-link-icon';
}
