import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { of } from 'rxjs';
import { BtnDefaultDirective } from '../../buttons/btn-default.directive';
import { BtnDirective } from '../../buttons/btn.directive';
import { InfoType } from '../../display/info-type.options';
import { PicklineTextareaComponent } from '../../forms/controls/pickline-textarea.component';
import { FormFrameDirective } from '../../forms/frame/form-frame.directive';
import { ValidationFieldDirective } from '../../forms/validation/validation-field.directive';
import { ModalCloseDirective } from '../close/modal-close.directive';
import { ModalBodyDirective, ModalFooterDirective, ModalTitleDirective } from '../frame/modal-slots';
import { ModalComponent } from '../frame/modal.component';
import { ModalBase } from '../modal-base';
import type { ConfirmData, ConfirmedRequest } from './confirm-data.options';

/** Asks before an action. Where it sends something too, it is there until that has succeeded. */
@Component({
  selector: 'modal-confirm',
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
  templateUrl: './modal-confirm.component.html',
  styleUrl: './modal-confirm.component.css',
})
export class ModalConfirmComponent extends ModalBase<ConfirmData & Partial<ConfirmedRequest>, { answer: unknown }> {
  protected readonly data = this.modalRef.data;
  protected readonly warning = InfoType.Warning;
  protected readonly form = new FormGroup({
    reason: new FormControl('', this.data.reason ? [Validators.required, Validators.maxLength(this.data.reason.maxLength ?? 1000)] : []),
  });
  protected readonly send = () => this.data.send?.(this.form.value.reason ?? '') ?? of(true);
}
