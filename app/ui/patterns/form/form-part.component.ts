import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { type FormGroup, ReactiveFormsModule } from '@angular/forms';
import { BtnDefaultDirective } from '../../buttons/btn-default.directive';
import { BtnDirective } from '../../buttons/btn.directive';
import { FormFrameDirective } from '../../forms/frame/form-frame.directive';
import { ModalBase } from '../../modal/modal-base';
import { ModalModule } from '../../modal/modal.module';

/**
 * The frame of a dialog that holds a part of a page's form, for phones: `<form-part heading="Amenities" [form]="form">…</form-part>`.
 * The dialog closes with what is entered, or with nothing.
 */
@Component({
  selector: 'form-part',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, BtnDirective, FormFrameDirective, ModalModule, ReactiveFormsModule],
  template: `
    <form modal [formGroup]="form()" [send]="take" (sent)="modalRef.close($event)">
      <modal-title>{{ heading() }}</modal-title>
      <modal-body><ng-content /></modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="save" i18n type="submit">Save</button>
      </modal-footer>
    </form>
  `,
})
export class FormPartComponent extends ModalBase {
  readonly heading = input.required<string>();
  readonly form = input.required<FormGroup>();

  protected readonly take = async (): Promise<unknown> => this.form().value;
}
