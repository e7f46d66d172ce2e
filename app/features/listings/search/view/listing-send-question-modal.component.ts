/*
 * Takes one message in a dialog and sends it as a question on the listing whose uuid came as the
 * dialog's data. The captcha service gets the entry first and calls back with the body to send.
 * The request asks for no general notice on failure, so that a refusal is told in the dialog,
 * beside the text that was written.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { withoutNotice } from '@app/core/http/request-context';
import { CaptchaAction } from '@app/features/auth/captcha/api/captcha-action';
import { CaptchaService } from '@app/features/auth/captcha/api/captcha.service';
import { CaptchaTermsComponent } from '@app/features/auth/captcha/shared/captcha-terms.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { PublicListingApi } from '../api/public-listing.api';

/** A question for the landlord of a home. */
@Component({
  selector: 'listing-send-question-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CaptchaTermsComponent, ModalModule, PicklineFormsModule],
  template: `
    <form modal size="md" [formGroup]="form" [send]="send" (sent)="$event && modalRef.close(true)">
      <modal-title i18n>Send a message</modal-title>
      <modal-body>
        <p i18n>Complete the required information and send the message.</p>
        <pickline-textarea
          data-test="message"
          formControlName="message"
          i18n-label
          i18n-placeholder
          label="Message"
          placeholder="Anything else?"
          validationField
        />
        <captcha-terms />
      </modal-body>
      <modal-footer>
        <button btn-default i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Send a message</button>
      </modal-footer>
    </form>
  `,
  styles: `
    p {
      margin-bottom: var(--space-4);
    }
  `,
})
export class ListingSendQuestionModalComponent extends ModalBase<{ uuid: string }, true> {
  private readonly captchaService = inject(CaptchaService);
  private readonly publicListingApi = inject(PublicListingApi);

  /**
   * Empty text and text above 5000 characters are both invalid.
   */
  protected readonly form = new FormGroup({
    message: new FormControl('', { nonNullable: true, validators: [Validators.required, Validators.maxLength(5000)] }),
  });

  /**
   * Keeps `this` as an arrow function, since the modal form receives it as a plain value.
   */
  protected readonly send = (entered: object) =>
    this.captchaService.send(entered, CaptchaAction.SendQuestion, async (body) => {
      // Without `withoutNotice()` a refusal would be told outside the dialog as well. The body is
      // copied into a new object before it is passed on.
      await this.publicListingApi.sendQuestion(this.modalRef.data.uuid, { ...body }, withoutNotice());
      return true;
    });
}
