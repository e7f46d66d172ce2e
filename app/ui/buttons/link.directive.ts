import { Directive } from '@angular/core';
import { ButtonBaseDirective } from './button-base.directive';

/** A link that stands on its own. */
@Directive({ selector: 'a[link], button[link]' })
export class LinkDirective extends ButtonBaseDirective {
  protected readonly kind: string = 'is-link m-link-color m-link';
}
