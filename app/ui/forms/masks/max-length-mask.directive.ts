/*
 * Cuts the value to the limit after each input event and puts the caret back, since writing a
 * value moves it to the end. A limit that isn't a number counts as Infinity.
 */
import { Directive, input, numberAttribute } from '@angular/core';
import { InputTarget } from './input-target';

/** Takes no more characters than this. */
@Directive({ selector: 'maxLengthMask, [maxLengthMask]', host: { '(input)': 'cut()' } })
export class MaxLengthMaskDirective {
  readonly maxLengthMask = input(Infinity, { transform: (length: unknown) => numberAttribute(length, Infinity) });

  private readonly target = new InputTarget();

  protected cut(): void {
    const { value, selectionStart } = this.target.element;
    if (value.length > this.maxLengthMask()) {
      this.target.write(value.slice(0, this.maxLengthMask()));
      this.target.placeCaret(selectionStart);
    }
  }
}
