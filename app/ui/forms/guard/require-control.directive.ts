/*
 * Makes the bound control required or optional whenever the template's flag changes, through
 * toggleRequired.
 */
import { Directive, effect, inject, input, untracked } from '@angular/core';
import { NgControl } from '@angular/forms';
import { toggleRequired } from '../model/toggle-required';

@Directive({ selector: '[requireControl]' })
export class RequireControlDirective {
  readonly requireControl = input.required<boolean>();

  constructor() {
    const bound = inject(NgControl);
    effect(() => {
      const isRequired = this.requireControl();
      // Signals read while toggling do not become triggers of this effect.
      untracked(() => toggleRequired(bound.control!, isRequired));
    });
  }
}
