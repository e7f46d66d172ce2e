/*
 * Makes a status mark of an element that brings its own content, with size and type passed on to
 * the mark directive under prefixed names.
 */
import { Directive, input } from '@angular/core';
import { EStatusBaseDirective } from './e-status-base.directive';
import type { EStatusColor } from './e-status-options';
import { MarkDirective } from './mark.directive';

/** A status mark around a text of the page's own. */
@Directive({
  selector: '[eStatus]',
  host: { '[class]': 'eStatus()' },
  hostDirectives: [EStatusBaseDirective, { directive: MarkDirective, inputs: ['size: eStatusSize', 'type: eStatusType'] }],
})
export class EStatusDirective {
  /**
   * The bare attribute gives '', which becomes 'default'.
   */
  readonly eStatus = input('default', { transform: (color: EStatusColor | '') => color || 'default' });
}
