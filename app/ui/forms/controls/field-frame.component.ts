import { ChangeDetectionStrategy, Component, ElementRef, NgZone, inject, input } from '@angular/core';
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

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    inject(NgZone).runOutsideAngular(() => {
      host.addEventListener('mousedown', (event) => this.passOn(event));
      host.addEventListener('click', (event) => this.passOn(event));
    });
  }

  /** The gaps and icons in the box belong to its native element, which opens its list or takes the caret. */
  private passOn(event: MouseEvent): void {
    const box = event.target as HTMLElement;
    const field = box.matches('.pkl-box') && box.querySelector<HTMLElement>('.pkl-input');
    if (!field) {
      return;
    }
    if (event.type === 'click') {
      field.focus();
      field.click();
    } else {
      // The focus stays, or an open list would close before the click.
      event.preventDefault();
    }
  }
}
