/*
 * Shows a small form with two choices and runs the send function handed in with the modal's data.
 * The choice is read twice from the same form: as a plain boolean for send, and as the object the
 * modal closes with once the form reports that it was sent. The caller thus learns which way the
 * deletion went.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { ControlRadioGroupComponent } from '@app/ui/forms/choices/control-radio-group.component';
import { ControlRadioPointComponent } from '@app/ui/forms/choices/control-radio-point.component';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';

/**
 * MessengerActionService declares the same shape for itself and passes it in as the modal's data,
 * so a change here has to be made there too.
 */
interface Question {
  title?: string;
  description?: string;
  /** Stays until that has succeeded. */
  send: (isForEveryone: boolean) => Promise<void>;
}

/** Asks for whom something is to be deleted, and tells it once that is done. */
@Component({
  selector: 'messenger-delete-message-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlRadioGroupComponent, ControlRadioPointComponent, FormFrameDirective, ModalModule, ReactiveFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="send" (sent)="modalRef.close(form.getRawValue())">
      <modal-title><i aria-hidden="true" class="ri-alert-fill"></i> {{ title }}</modal-title>
      <modal-body>
        <p data-test="delete-message-body">{{ description }}</p>
        <control-radio-group aria-label="Delete for" formControlName="for_everyone" i18n-aria-label name="for_everyone">
          <control-radio-point data-test="for-everyone" i18n [key]="true">Delete for everyone</control-radio-point>
          <control-radio-point data-test="for-myself" i18n [key]="false">Delete for myself</control-radio-point>
        </control-radio-group>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn color="danger" data-test="delete" i18n type="submit">Delete</button>
      </modal-footer>
    </form>
  `,
  styles: `
    i {
      color: var(--warning);
      font-weight: 400;
    }

    control-radio-group {
      flex-direction: column;
      margin-top: var(--space-4);
    }
  `,
})
export class MessengerDeleteMessageModalComponent extends ModalBase<Question, { for_everyone: boolean }> {
  /**
   * Deleting for everyone is chosen from the start. The radio keys are real booleans, as this
   * value goes to send unchanged.
   */
  protected readonly form = new FormGroup({ for_everyone: new FormControl(true, { nonNullable: true }) });
  /**
   * Without texts of its own the question is about a message: deleteMessage passes only send,
   * while deleteFileInMessage brings both title and description.
   */
  protected readonly title = this.modalRef.data.title ?? $localize`You're about to delete this message`;
  protected readonly description = this.modalRef.data.description ?? $localize`Are you sure you want to delete it?`;
  /**
   * An arrow function, so that it keeps its this when the template hands it to the form. The
   * choice is read when it is called, not when the modal opens.
   */
  protected readonly send = () => this.modalRef.data.send(this.form.getRawValue().for_everyone);
}
