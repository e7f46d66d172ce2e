/*
 * Reformats its field on each input event: nine digits become 123-45-6789, while fewer stay plain
 * digits.
 */
import { Directive } from '@angular/core';
import { InputTarget } from './input-target';
import { formatSsn, formatTyped } from './tax-numbers';

@Directive({ selector: '[ssnMask]', host: { '(input)': 'format()' } })
export class SsnMaskDirective {
  private readonly target = new InputTarget();

  protected format(): void {
    formatTyped(this.target, formatSsn);
  }
}
