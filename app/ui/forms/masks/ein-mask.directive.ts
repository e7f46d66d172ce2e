/*
 * Reformats its field on each input event: nine digits become 12-3456789, while fewer stay plain
 * digits.
 */
import { Directive } from '@angular/core';
import { InputTarget } from './input-target';
import { formatEin, formatTyped } from './tax-numbers';

@Directive({ selector: '[einMask]', host: { '(input)': 'format()' } })
export class EinMaskDirective {
  private readonly target = new InputTarget();

  protected format(): void {
    formatTyped(this.target, formatEin);
  }
}
