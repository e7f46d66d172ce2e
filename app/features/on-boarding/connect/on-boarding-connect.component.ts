/*
 * Takes the email of a landlord, sends the invitation and then calls the function for ending that
 * the surrounding page has passed in. Skipping calls the same function without an invitation. Both
 * wait for its promise, and the argument tells it whether somebody was invited.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, inject, input, signal } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { ignoreFailedRequest } from '@app/core/http/ignore-failed-request';
import { FooterPageComponent } from '@app/shell/frame/footer-page.component';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { WizardStepHeaderDescriptionDirective, WizardStepHeaderTitleDirective } from '@app/ui/display/page-pieces/wizard-step-header-slots';
import { WizardStepHeaderComponent } from '@app/ui/display/page-pieces/wizard-step-header.component';
import { PicklineInputComponent } from '@app/ui/forms/controls/pickline-input.component';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { OnBoardingFloatingActionsDirective, OnBoardingLayoutComponent } from '../frame/on-boarding-layout.component';
import { LandlordInviteService } from './landlord-invite.service';
import { OnBoardingEmailForm } from './on-boarding-email-form';

/** Asks with whom the user wants to work, as the last of the first steps. */
@Component({
  selector: 'on-boarding-connect',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    BtnDirective,
    FooterPageComponent,
    FormFrameDirective,
    OnBoardingFloatingActionsDirective,
    OnBoardingLayoutComponent,
    PicklineInputComponent,
    ReactiveFormsModule,
    ValidationFieldDirective,
    WizardStepHeaderComponent,
    WizardStepHeaderDescriptionDirective,
    WizardStepHeaderTitleDirective,
  ],
  templateUrl: './on-boarding-connect.component.html',
  styles: `
    pickline-input {
      width: 100%;
      max-width: 400px;
      margin-inline: auto;
    }
  `,
})
export class OnBoardingConnectComponent {
  readonly title = input.required<string>();
  readonly description = input.required<string>();
  /**
   * Can be written as a bare attribute, which booleanAttribute reads as true.
   */
  readonly canSkip = input(false, { transform: booleanAttribute });
  /** Ends the first steps, with an invitation or without. */
  readonly end = input.required<(isInvited: boolean) => Promise<unknown>>();

  private readonly landlordInviteService = inject(LandlordInviteService);
  protected readonly formGroup = new OnBoardingEmailForm().formGroup;
  /**
   * True from the start of skip until the function for ending has settled, whether it worked or
   * not.
   */
  protected readonly isSkipping = signal(false);

  protected readonly invite = async () => {
    // The service remembers an address once its request has succeeded. If ending fails after that,
    // a second try doesn't invite the landlord again.
    await this.landlordInviteService.invite(this.formGroup.getRawValue().email);
    // Not reached if the invitation fails, so the steps stay open and the error goes to the
    // caller.
    await this.end()(true);
  };

  protected async skip(): Promise<void> {
    this.isSkipping.set(true);
    // The first pair of brackets reads the input, the second calls the function in it. A failed
    // request goes to ignoreFailedRequest, and the flag is reset after that.
    await this.end()(false)
      .catch(ignoreFailedRequest)
      .finally(() => this.isSkipping.set(false));
  }
}
