import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { FormFrameDirective } from '../../forms/frame/form-frame.directive';
import { ModalBase } from '../../modal/modal-base';
import { ModalModule } from '../../modal/modal.module';

/**
 * A dialog with a part of a page's form, for phones: `<form formPart heading="Amenities" [formGroup]="form">…</form>`. It closes with
 * what is entered, or with nothing.
 */
@Component({
  selector: 'form[formPart]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule],
  hostDirectives: [{ directive: FormFrameDirective, inputs: ['formGroup'] }],
  template: `
    <modal>
      <modal-title>{{ heading() }}</modal-title>
      <modal-body><ng-content /></modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="save" i18n type="submit">Save</button>
      </modal-footer>
    </modal>
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class FormPartComponent extends ModalBase {
  readonly heading = input.required<string>();

  constructor() {
    super();
    inject(FormFrameDirective).sent.subscribe((entered) => this.modalRef.close(entered));
  }
}
