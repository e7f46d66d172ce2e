/*
 * Takes a question and passes its text to the `send` function that came with the dialog's data, so
 * either side can use the same dialog with its own request. The form gets `save` to call, and when
 * it reports `sent` the dialog closes with true.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { MessengerConst } from '@app/features/messenger/api/messenger-const';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';

interface MessageData {
  /** Of whoever gets it. */
  name: string | undefined;
  /**
   * Gets the text alone, so whoever opens the dialog has to bind the job or recipient beforehand.
   */
  send: (text: string) => Promise<unknown>;
}

/** A question about a job, from either side. */
@Component({
  selector: 'maintenance-bid-send-message-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title i18n>Send a question</modal-title>
      <modal-body>
        <div class="grid-form">
          <p i18n>{{ name }} can answer in the messenger.</p>
          <pickline-textarea
            data-test="body"
            formControlName="body"
            i18n-label
            i18n-placeholder
            label="Question"
            placeholder="What you would like to know about the job"
            validationField
          />
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="send" i18n type="submit">Send</button>
      </modal-footer>
    </form>
  `,
})
export class MaintenanceBidSendMessageModalComponent extends ModalBase<MessageData, true> {
  protected readonly name = this.modalRef.data.name;
  /**
   * `nonNullable` makes the body a string and never null, as `send` requires. The upper limit is
   * the messenger's own constant, since that is where the question can be answered.
   */
  protected readonly form = new FormGroup({
    body: new FormControl('', {
      nonNullable: true,
      validators: [Validators.required, Validators.maxLength(MessengerConst.CHARACTER_LIMIT)],
    }),
  });
  /**
   * An arrow function, because the template hands it over as a value and a method would lose its
   * `this`. The text is read at the time of the call, and the promise is returned so that the form
   * can wait for it.
   */
  protected readonly save = () => this.modalRef.data.send(this.form.getRawValue().body);
}
