/*
 * Puts the sorting and its icon on a plain button, which takes their inputs and passes on
 * `sortChange`.
 */
import { Directive, inject } from '@angular/core';
import { SortDirective } from '../table/sort.directive';
import { SortIconDirective } from '../table/table-pieces';

/** Turns the order of a list without columns round. */
@Directive({
  selector: 'button[headerPageOrder]',
  hostDirectives: [{ directive: SortDirective, inputs: ['isDisabled', 'direction', 'key'], outputs: ['sortChange'] }, SortIconDirective],
  host: { type: 'button', 'data-test': 'order-by', '[attr.title]': 'name' },
})
export class HeaderPageOrderDirective {
  protected readonly name = $localize`Order`;

  constructor() {
    // Angular creates host directives before the directive that names them, so this finds the
    // button's own instance.
    inject(SortDirective).isAlwaysSorted = true;
  }
}
