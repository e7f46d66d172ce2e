/*
 * Puts a `LinkDirective` on the same element and sets its size to `sm`; templates can reach only
 * its `disabled` input.
 */
import { Directive, inject } from '@angular/core';
import { LinkDirective } from '../../buttons/link.directive';

@Directive({
  selector: 'assembled-view-link, [assembledViewLink]',
  hostDirectives: [{ directive: LinkDirective, inputs: ['disabled'] }],
  host: { class: 'assembled-view-link' },
})
export class AssembledViewLinkDirective {
  constructor() {
    inject(LinkDirective).setOptions({ size: 'sm' });
  }
}
