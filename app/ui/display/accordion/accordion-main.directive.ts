import { Directive, inject } from '@angular/core';
import { AccordionStateDirective } from './accordion-state.directive';

/** Marks the accordion that all toggles inside it steer, also those in an accordion in between. */
@Directive({ selector: 'accordion-main, [accordionMain]' })
export class AccordionMainDirective {
  readonly group = inject(AccordionStateDirective, { self: true });
}
