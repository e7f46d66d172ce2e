/*
 * Asks for contact details and a message in a dialog, and sends them about the home whose number
 * came as the dialog's data. The contact fields start with what the user's own record holds. The
 * modal form is given `send`, which hands the entries to the captcha service; the request is made
 * in the callback. A truthy `sent` event then closes the dialog with `true`.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { UserService } from '@app/core/user/user.service';
import { CaptchaAction } from '@app/features/auth/captcha/api/captcha-action';
import { CaptchaService } from '@app/features/auth/captcha/api/captcha.service';
import { CaptchaTermsComponent } from '@app/features/auth/captcha/shared/captcha-terms.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { DwelioRentalApi } from '../api/dwelio-rental.api';

/**
 * Builds a required text control with a length limit. Null and undefined become an empty string,
 * which fails `required`: `line(null, 250)` starts out empty and invalid until something is typed.
 */
const line = (value: string | null | undefined, most: number) =>
  new FormControl(value ?? '', { nonNullable: true, validators: [Validators.required, Validators.maxLength(most)] });

/** To the partner, about one of its own homes. */
@Component({
  selector: 'dwelio-lead-send-message-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CaptchaTermsComponent, ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="send" (sent)="$event && modalRef.close(true)">
      <modal-title i18n>Send a message</modal-title>
      <modal-body>
        <div class="grid-form">
          <pickline-input class="g-col-md-12" formControlName="firstName" i18n-label label="First name" validationField />
          <pickline-input class="g-col-md-12" formControlName="lastName" i18n-label label="Last name" validationField />
          <pickline-phone formControlName="phone" i18n-label label="Phone" validationField />
          <pickline-input formControlName="email" i18n-label label="Email" type="email" validationField />
          <pickline-textarea data-test="message" formControlName="message" i18n-label label="Message" validationField />
        </div>
        <captcha-terms />
      </modal-body>
      <modal-footer>
        <button btn-default i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Send a message</button>
      </modal-footer>
    </form>
  `,
})
export class DwelioLeadSendMessageModalComponent extends ModalBase<number, true> {
  private readonly captchaService = inject(CaptchaService);
  private readonly dwelioRentalApi = inject(DwelioRentalApi);
  /**
   * Taken once while the dialog is built. A later change of the user doesn't reach the form.
   */
  private readonly user = inject(UserService).user();

  protected readonly form = new FormGroup({
    firstName: line(this.user.firstName, 250),
    lastName: line(this.user.lastName, 250),
    phone: new FormControl(this.user.phone ?? '', { nonNullable: true, validators: Validators.required }),
    email: new FormControl(this.user.email ?? '', { nonNullable: true, validators: [Validators.required, Validators.email] }),
    message: line('', 1000),
  });

  /**
   * An arrow function and not a method, because the template passes it on as a value and it still
   * needs `this`.
   */
  protected readonly send = (entered: object) =>
    this.captchaService.send(entered, CaptchaAction.SendQuestion, async (body) => {
      await this.dwelioRentalApi.sendMessage(this.modalRef.data, body);
      // Reached only when the request succeeded; a rejected one leaves by the `await` above.
      return true;
    });
}
