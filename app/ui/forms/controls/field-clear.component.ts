import { ChangeDetectionStrategy, Component, output } from '@angular/core';
import { BtnIconDirective } from '../../buttons/btn-icon.directive';

/** Empties a field. Keyboards empty it by themselves, so that Tab leads on to the next one. */
@Component({
  selector: 'field-clear',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective],
  template: `
    <button
      btn-icon
      color="neutral"
      data-test="clear"
      i18n-title
      icon="ri-close-line"
      size="xs"
      tabindex="-1"
      title="Clear"
      transparent
      type="button"
      (click)="clear.emit()"
    ></button>
  `,
})
export class FieldClearComponent {
  readonly clear = output();
}
