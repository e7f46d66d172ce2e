/*
 * Provides the header and content slots of an accordion. The content takes its id and label from
 * the shared state, which ties it to its toggle for screen readers.
 */
import { Directive, inject } from '@angular/core';
import { AccordionStateDirective } from './accordion-state.directive';

@Directive({ selector: 'accordion-header, [accordionHeader]', host: { class: 'accordion-header' } })
export class AccordionHeaderDirective {}

@Directive({
  selector: 'accordion-content, [accordionContent]',
  host: { class: 'accordion-content', role: 'group', '[id]': 'group.sectionId', '[attr.aria-labelledby]': 'group.toggleId()' },
})
export class AccordionContentDirective {
  /**
   * Not optional: content outside an accordion fails on creation.
   */
  protected readonly group = inject(AccordionStateDirective);
}
