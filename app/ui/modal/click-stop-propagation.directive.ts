import { Directive } from '@angular/core';

/** Keeps clicks on its host from the listeners around it: an action menu in a clickable row does not click the row. */
@Directive({ selector: '[clickStopPropagation]', host: { '(click)': '$event.stopPropagation()' } })
export class ClickStopPropagationDirective {}
