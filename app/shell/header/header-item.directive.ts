import { Directive } from '@angular/core';
import { activeLinkSignal } from '../sidebar/sidebar-link';
// Directives have no styles of their own.
import './header.css';

/** A link of the header, of an icon alone: its title is its name. */
@Directive({
  selector: 'a[headerItem]',
  host: { class: 'header-item', '[class.active]': 'isActive()', '[attr.aria-current]': 'isActive() ? "page" : null' },
})
export class HeaderItemDirective {
  protected readonly isActive = activeLinkSignal();
}
