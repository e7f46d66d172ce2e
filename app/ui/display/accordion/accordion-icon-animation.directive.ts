import { Directive, input } from '@angular/core';

/** An arrow that turns while something is open. */
@Directive({
  selector: 'accordion-icon-animation, [accordionIconAnimation]',
  host: { class: 'm-accordion-icon-animation', '[class.is-open]': 'isOpen()' },
})
export class AccordionIconAnimationDirective {
  readonly isOpen = input(false);
}
