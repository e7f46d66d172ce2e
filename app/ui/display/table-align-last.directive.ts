import { Directive } from '@angular/core';

/** Aligns the last column of its table to the end. */
@Directive({ selector: '[tableAlignLast]', host: { class: 'm-table-align-last' } })
export class TableAlignLastDirective {}
