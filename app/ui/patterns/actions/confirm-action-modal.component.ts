/*
 * Asks for confirmation in a modal, with a reason if the caller wants one, and sends the action
 * from there. The data of the modal decide at construction how the form is validated, and `send`
 * passes the reason on to the caller's request. The result type wraps the answer in an object, so
 * an empty answer still differs from no result.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { BtnDefaultDirective } from '../../buttons/btn-default.directive';
import { BtnDirective } from '../../buttons/btn.directive';
import { PicklineTextareaComponent } from '../../forms/controls/pickline-textarea.component';
import { FormFrameDirective } from '../../forms/frame/form-frame.directive';
import { ValidationFieldDirective } from '../../forms/validation/validation-field.directive';
import { ModalCloseDirective } from '../../modal/close/modal-close.directive';
import type { ConfirmData } from '../../modal/confirm/confirm-data.options';
import { ModalBodyDirective, ModalFooterDirective, ModalTitleDirective } from '../../modal/frame/modal-slots';
import { ModalComponent } from '../../modal/frame/modal.component';
import { ModalBase } from '../../modal/modal-base';
import type { ConfirmedAction } from './confirm-action.service';

/** Asks before an action, and is there until the action has succeeded. */
@Component({
  selector: 'confirm-action-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    BtnDirective,
    FormFrameDirective,
    ModalBodyDirective,
    ModalCloseDirective,
    ModalComponent,
    ModalFooterDirective,
    ModalTitleDirective,
    PicklineTextareaComponent,
    ReactiveFormsModule,
    ValidationFieldDirective,
  ],
  templateUrl: './confirm-action-modal.component.html',
  styles: `
    i {
      margin-right: 6px;
      color: var(--warning);
      font-weight: 400;
    }

    pickline-textarea {
      display: block;
      margin-top: var(--space-4);
    }
  `,
})
export class ConfirmActionModalComponent extends ModalBase<ConfirmData & ConfirmedAction, { answer: unknown }> {
  /**
   * Has to stay above `form`, whose initialiser reads it.
   */
  protected readonly data = this.modalRef.data;
  /**
   * With no reason asked for, the control has no validators, so an empty one can't block the form.
   * Otherwise the limit is 1000 characters unless the caller sets one: with 200, a text of 201 is
   * too long.
   */
  protected readonly form = new FormGroup({
    reason: new FormControl('', this.data.reason ? [Validators.required, Validators.maxLength(this.data.reason.maxLength ?? 1000)] : []),
  });
  /**
   * An arrow function keeps `this` when it is passed on as a value. An empty control may hold
   * null, which is sent as ''.
   */
  protected readonly send = () => this.data.send(this.form.value.reason ?? '');
}
