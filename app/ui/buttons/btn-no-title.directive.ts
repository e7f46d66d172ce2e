import { Directive } from '@angular/core';

/** Marks a button that shows no native title, since something else (a tooltip) tells its name on hover. */
@Directive({ selector: '[btnNoTitle]' })
export class BtnNoTitleDirective {}
