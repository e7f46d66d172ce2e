/*
 * Draws the phone step of the verification wizard in one of several states. Step data that is
 * ready or limited leaves just the banner. Otherwise the form of PhoneProof is bound, and its
 * isCodeSent chooses between the field for the number and the field for the code. The component
 * keeps nothing of what is typed: values, countdown, resending and cancelling all belong to
 * PhoneProof, while a complete code submits the surrounding wizard at once.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { CaptchaTermsComponent } from '@app/features/auth/captcha/shared/captcha-terms.component';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { UploadLayoutGroupComponent, UploadLayoutGroupPlaceholderDirective } from '@app/ui/files/fields/upload-layout-group.component';
import { ControlConfirmCodeComponent } from '@app/ui/forms/choices/control-confirm-code.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { TimerNumberPipe } from '@app/ui/services/dates/timer-number.pipe';
import { ImageType } from '@app/ui/services/media/image-type';
import { Wizard } from '@app/ui/wizard/wizard';
import type { VerificationStepData } from '../api/verification-step';
import { PhoneProof } from './phone-proof';
import { VerificationExplanationBannerComponent } from './verification-explanation-banner.component';

/** Asks for a phone number, and for the code that it gets. */
@Component({
  selector: 'verification-wizard-phone-nexmo',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    CaptchaTermsComponent,
    ControlConfirmCodeComponent,
    PicklineFormsModule,
    TimerNumberPipe,
    UploadLayoutGroupComponent,
    UploadLayoutGroupPlaceholderDirective,
    VerificationExplanationBannerComponent,
  ],
  template: `
    @if (stepData().is_ready || stepData().is_limited) {
      <verification-explanation-banner i18n [stepData]="stepData()">Your phone number has been verified.</verification-explanation-banner>
    } @else {
      <div [formGroup]="proof.form">
        @if (proof.isCodeSent()) {
          <control-confirm-code formControlName="code" name="code" validationField (codeComplete)="wizard.submit()" />
          <div class="more">
            <button
              btn-default
              data-test="resend"
              size="sm"
              type="button"
              [disabled]="!proof.isAllowResendAndCancel()"
              (click)="proof.resend()"
            >
              <ng-container i18n>Send another code</ng-container>
              @if (proof.secondsLeft(); as seconds) {
                {{ seconds | timerNumber }}
              }
            </button>
            <button
              btn-default
              data-test="cancel"
              i18n
              size="sm"
              type="button"
              [disabled]="!proof.isAllowResendAndCancel()"
              (click)="proof.cancel()"
            >
              Another number
            </button>
          </div>
        } @else {
          <pickline-phone data-test="phone-number" formControlName="number" i18n-label label="Phone number" name="number" validationField />
          @if (proof.isLandline()) {
            <upload-layout-group formControlName="bills" i18n-label label="Phone bills" name="bills" validationField [fileType]="billType">
              <upload-layout-group-placeholder i18n>Name, number and address have to be readable.</upload-layout-group-placeholder>
            </upload-layout-group>
            <button btn-default data-test="cancel" i18n size="sm" type="button" (click)="proof.cancel()">Another number</button>
          }
        }
      </div>
      @if (!proof.isCodeSent()) {
        <captcha-terms />
      }
    }
  `,
  styles: `
    :host > div {
      display: grid;
      gap: var(--space-5);
      justify-items: start;
      max-width: 440px;
    }

    pickline-phone,
    upload-layout-group {
      width: 100%;
    }

    .more {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-3);
    }
  `,
})
export class VerificationWizardPhoneNexmoComponent {
  /**
   * Either flag is enough for the banner, so a limited step offers no field. As a required input
   * it has no value during construction, and reading it in a field initializer or the constructor
   * would throw.
   */
  readonly stepData = input.required<VerificationStepData>();

  /**
   * Handed to the upload of phone bills, which is there while the number counts as a landline and
   * no code has been sent.
   */
  protected readonly billType = ImageType.VerifyIdPhoto;
  /**
   * Provided by VerificationWizardComponent, so one instance serves the whole wizard and outlives
   * this component. Its form needs controls called number, code and bills, because the template
   * binds them by name. The countdown is tested for truth: with 5 seconds left it is shown, with 0
   * it disappears.
   */
  protected readonly proof = inject(PhoneProof);
  /**
   * Needed for codeComplete, which submits the same wizard that the step belongs to.
   */
  protected readonly wizard = inject(Wizard);
}
