import { Directive, input } from '@angular/core';
// Directives have no styles of their own.
import './info-icon.css';

/** Stands before a title and carries the `tooltip` that explains it, also to the keyboard. */
@Directive({
  selector: 'info-icon, [infoIcon]',
  host: {
    class: 'm-info-icon ri-information-line',
    role: 'img',
    tabindex: '0',
    '[attr.aria-label]': 'label',
    '[class]': 'color() + " " + size()',
  },
})
export class InfoIconDirective {
  readonly color = input<'master' | 'primary' | 'info' | 'warning' | 'danger'>('master');
  readonly size = input<'sm' | 'md' | 'lg'>('md');

  protected readonly label = $localize`Information`;
}
