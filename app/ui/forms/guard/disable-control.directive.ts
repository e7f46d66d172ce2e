import { Directive, booleanAttribute, effect, inject, input, untracked } from '@angular/core';
import { NgControl } from '@angular/forms';

/** Disables a control from the template, without a word to the form's listeners. */
@Directive({ selector: '[disableControl]' })
export class DisableControlDirective {
  readonly disableControl = input(false, { transform: booleanAttribute });

  constructor() {
    const bound = inject(NgControl);
    effect(() => {
      const change = this.disableControl() ? 'disable' : 'enable';
      untracked(() => bound.control![change]({ emitEvent: false }));
    });
  }
}
