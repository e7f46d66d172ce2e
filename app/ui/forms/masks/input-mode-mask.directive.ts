/*
 * Sets the inputmode attribute once, after the view is initialised, because the native field may
 * lie inside the host and has to be rendered to be found.
 */
import { type AfterViewInit, Directive, input } from '@angular/core';
import { InputTarget } from './input-target';

/** Opens the matching keyboard on phones. */
@Directive({ selector: '[inputModeMask]' })
export class InputModeMaskDirective implements AfterViewInit {
  readonly inputModeMask = input.required<'numeric' | 'decimal' | 'email'>();

  private readonly target = new InputTarget();

  ngAfterViewInit(): void {
    const { element } = this.target;
    element.removeAttribute('inputModeMask');
    element.setAttribute('inputmode', this.inputModeMask());
  }
}
