import { Directive, input } from '@angular/core';
import type { Field } from './field-control-base';

/** Ties the native element of a field to the field's label, texts and errors. */
@Directive({
  selector: '[fieldInput]',
  host: {
    class: 'pkl-input',
    '[id]': 'field().id',
    '[attr.name]': 'field().name() || null',
    // The blank lets the style sheet tell an empty field.
    '[attr.placeholder]': `field().placeholder() || hint() || ' '`,
    '[attr.aria-label]': 'field().caption.label() ? null : field().placeholder() || null',
    '[attr.aria-required]': 'field().required || null',
    '[attr.aria-invalid]': 'field().isShowError || null',
    '[attr.aria-describedby]': 'field().isShowError ? field().errorId : null',
  },
})
export class FieldInputDirective {
  readonly field = input.required<Field>({ alias: 'fieldInput' });
  /** How the value is written or found, for fields without a placeholder of their own. */
  readonly hint = input('');
}
