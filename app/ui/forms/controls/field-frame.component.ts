import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { Field } from './field-control-base';

/** Label, box and error line around the native element of a field. The look stands in the global style sheet. */
@Component({
  selector: 'field-frame',
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './field-frame.component.html',
  host: {
    class: 'pkl-field',
    '[class]': 'field().inputStyle() + " " + field().caption.labelStyle()',
    '[class.disabled]': 'field().disabled',
    '[class.required]': 'field().required',
    '[class.error]': 'field().isShowError',
    '[attr.data-test]': 'field().errorMessage || null',
  },
})
export class FieldFrameComponent {
  readonly field = input.required<Field>();
}
