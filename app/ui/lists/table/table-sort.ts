import { Directive, input } from '@angular/core';
import { SortDirective } from './sort.directive';
import { SortGroupDirective } from './sort-group.directive';

/** The head of a column that can be sorted. */
@Directive({
  selector: '[tableSort]',
  hostDirectives: [{ directive: SortDirective, inputs: ['key', 'direction', 'disableClear', 'isDisabled'], outputs: ['sortChange'] }],
  host: { class: 'table-sort', '[class]': 'position()' },
})
export class TableSortDirective {
  /** Of the arrow. */
  readonly position = input<'left' | 'right'>('right');
}

/** The row of such heads: `<tr tableSortGroup (sortChange)="list.sort($event)">`. */
@Directive({
  selector: '[tableSortGroup]',
  hostDirectives: [{ directive: SortGroupDirective, inputs: ['isDisabled'], outputs: ['sortChange'] }],
})
export class TableSortGroupDirective {}
