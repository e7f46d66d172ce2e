import { Directive, ElementRef, booleanAttribute, inject, input } from '@angular/core';

/** What opens the menu around it. Anything can: what is no button by itself becomes one. */
@Directive({
  // That one holds a heading, and in it the button.
  selector: '[menuTrigger]:not(header-page-nav-trigger)',
  host: {
    class: 'menu-trigger-item',
    'aria-haspopup': 'true',
    '[class.disabled]': 'disabled()',
    '[attr.aria-disabled]': 'disabled() || null',
  },
})
export class MenuTriggerDirective {
  readonly disabled = input(false, { transform: booleanAttribute });

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    if (host instanceof HTMLButtonElement) {
      // It never submits the form around it.
      host.type = 'button';
    } else {
      host.setAttribute('role', 'button');
      host.tabIndex = 0;
    }
  }
}
