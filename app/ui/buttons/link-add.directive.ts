import { Directive } from '@angular/core';
import { LinkDirective } from './link.directive';

/** Adds something to what is shown here: "+ Add unit". The main button of a list is a `btn`. */
@Directive({ selector: '[link-add]' })
export class LinkAddDirective extends LinkDirective {
  constructor() {
    super();
    this.setOptions({ icon: 'ri-add-line' });
  }
}
