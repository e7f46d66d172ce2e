/*
 * Puts a question with texts from the modal's data, and can collect a reason and send a request
 * with it. The data decides both: a reason setting makes the field required, and a send function
 * receives what was typed.
 */
import { _IdGenerator } from '@angular/cdk/a11y';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { of } from 'rxjs';
import { InfoType } from '../../display/info-type.options';
import { PicklineTextareaComponent } from '../../forms/controls/pickline-textarea.component';
import { FormFrameDirective } from '../../forms/frame/form-frame.directive';
import { ValidationFieldDirective } from '../../forms/validation/validation-field.directive';
import { ModalBase } from '../modal-base';
import { ModalModule } from '../modal.module';
import type { ConfirmData, ConfirmedRequest } from './confirm-data.options';

/** Asks before an action. Where it sends something too, it is there until that has succeeded. */
@Component({
  selector: 'modal-confirm',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormFrameDirective, ModalModule, PicklineTextareaComponent, ReactiveFormsModule, ValidationFieldDirective],
  templateUrl: './modal-confirm.component.html',
  styleUrl: './modal-confirm.component.css',
})
export class ModalConfirmComponent extends ModalBase<ConfirmData & Partial<ConfirmedRequest>, { answer: unknown }> {
  /**
   * Has to stand before the form, whose initializer already reads it.
   */
  protected readonly data = this.modalRef.data;
  protected readonly warning = InfoType.Warning;
  /**
   * The control exists in either case. Where no reason is asked for it has no validators, so it
   * can't make the form invalid; otherwise it is required and limited to 1000 characters unless
   * maxLength says something else.
   */
  protected readonly form = new FormGroup({
    reason: new FormControl('', this.data.reason ? [Validators.required, Validators.maxLength(this.data.reason.maxLength ?? 1000)] : []),
  });
  protected readonly descriptionId = inject(_IdGenerator).getId('modal-description-');
  /**
   * Reads the reason when it is called, not when the modal opens. Without a request it answers
   * true at once, so a plain question takes the same path as one that sends.
   */
  protected readonly send = () => this.data.send?.(this.form.value.reason ?? '') ?? of(true);

  constructor() {
    super();
    // What is asked is read with the title.
    this.modalRef.container._config.ariaDescribedBy = this.descriptionId;
  }
}
