/*
 * Lets an invited person join a team with a password of their own, or decline. The confirmation
 * code and email from the route identify them in the requests for loading, joining and declining.
 * The invitation is loaded first, and a refusal of it marks it as over. Joining ends in
 * AuthService with the host's answer, declining leads to the ordinary sign-up, and another
 * invitation can be asked for by email alone.
 */
import { ChangeDetectionStrategy, Component, computed, inject, resource, signal } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { errorBody, isRefused } from '@app/core/http/error-body';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { FailurePlaceholderComponent } from '@app/ui/display/placeholders/failure-placeholder.component';
import { LoadingInputComponent } from '@app/ui/forms/controls/loading-input.component';
import { PicklinePasswordComponent } from '@app/ui/forms/controls/pickline-password.component';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { AutofocusDirective } from '@app/ui/forms/guard/autofocus.directive';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { ValidationGroupDirective } from '@app/ui/forms/validation/validation-group.directive';
import { PasswordValidators } from '@app/ui/forms/validation/validators/password-validators';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { AuthRoute } from '../../api/auth-route';
import { AuthRouterService } from '../../auth-router.service';
import { AuthService } from '../../auth.service';
import { AuthBtnDirective } from '../../layout/auth-btn.directive';
import { AuthLinkDirective } from '../../layout/auth-link.directive';
import { AuthTitleComponent } from '../../layout/auth-title.component';
import { AuthPasswordChecklistComponent } from '../../shared/auth-password-checklist.component';
import { newPasswordControls } from '../../shared/new-password-controls';
import { AuthTermsComponent } from '../form/auth-terms.component';
import { AuthTermsForm } from '../form/auth-terms-form';
import { SignupApi } from '../signup.api';
import type { InvitationCode } from './team-invitation';
import { TeamInvitationApi } from './team-invitation.api';

/** Whoever is invited to a landlord's team begins here: the rest of their account is there already. */
@Component({
  selector: 'auth-signup-team',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AuthBtnDirective,
    AuthLinkDirective,
    AuthPasswordChecklistComponent,
    AuthTermsComponent,
    AuthTitleComponent,
    AutofocusDirective,
    FailurePlaceholderComponent,
    FormFrameDirective,
    LoadingInputComponent,
    PicklinePasswordComponent,
    ReactiveFormsModule,
    ValidationFieldDirective,
    ValidationGroupDirective,
  ],
  templateUrl: './auth-signup-team.component.html',
})
export class AuthSignupTeamComponent {
  private readonly authRouterService = inject(AuthRouterService);
  private readonly authService = inject(AuthService);
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly invitationApi = inject(TeamInvitationApi);
  private readonly signupApi = inject(SignupApi);
  /**
   * The cast checks nothing. That both values are present is asked for by the required params of
   * the route.
   */
  private readonly code = this.authRouterService.state.params as unknown as InvitationCode;

  protected readonly email = this.code.email;
  /**
   * The loader depends on no signal, so it runs once by itself and again only on reload.
   */
  protected readonly invitation = resource({ loader: () => this.invitationApi.getInvitation(this.codeAlone) });
  /**
   * Looks at the error of loading the invitation, not of joining. A refused join therefore shows
   * here only after the reload that it sets off.
   */
  protected readonly isOver = computed(() => isRefused(this.invitation.error()));
  /**
   * Password and terms controls lie side by side in one group, so that one raw value holds all
   * that is sent. The match validator belongs to the group because it compares two controls.
   */
  protected readonly formGroup = new FormGroup(
    { ...newPasswordControls(), ...new AuthTermsForm().formGroup.controls },
    PasswordValidators.passwordMatch(),
  );
  /**
   * A group without controls has nothing to fill in and is valid from the start.
   */
  protected readonly nothing = new FormGroup({});
  protected readonly isSentAgain = signal(false);

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Join the team`);
  }

  /**
   * An empty confirmation doesn't count, whatever the match validator says of it.
   */
  protected get isPasswordConfirmed(): boolean {
    return !!this.formGroup.value.password_confirmation && !this.formGroup.hasError('passwordMatch');
  }

  protected readonly join = async (): Promise<void> => {
    const form = { ...this.codeAlone, ...this.formGroup.getRawValue() };
    // A complaint about the code means that the invitation itself has changed, so it is loaded
    // again and isOver can follow. Errors about other fields leave it as it is.
    const answer = await this.invitationApi.join(form).catch((error: unknown) => {
      // Whoever has joined already, but never got the answer, reads what to do.
      if (errorBody(error).errors?.['confirmation_code']) this.invitation.reload();
      // Thrown on in either case: the caller learns of the failure, and onAuthResp below is not
      // reached without an answer.
      throw error;
    });
    // Only the code and email go along here, not the password.
    await this.authService.onAuthResp(answer, this.codeAlone);
  };

  protected async decline(): Promise<void> {
    const isDeclined = await this.confirmAction.run({
      title: $localize`Decline this invitation?`,
      description: $localize`${this.invitation.value()?.inviter} hears of it. You can open an account of your own with ${this.email} then.`,
      btnConfirmTitle: $localize`Decline`,
      // Handed over as a function, so that the request starts when the confirmation service calls
      // it and not before.
      send: () => this.invitationApi.decline(this.codeAlone),
      success: $localize`You have declined the invitation`,
    });
    // Somebody who changes their mind stays on this page. After declining, the address goes along,
    // so it needn't be typed again.
    if (isDeclined) this.authRouterService.navigate(AuthRoute.Signup, { email: this.email });
  }

  /** The host knows what somebody with this address needs: an invitation, or nothing any more. */
  protected readonly sendAgain = (): Promise<unknown> => this.signupApi.resendCode(this.email);

  /**
   * Picks the two values by name, since the route's params may hold others that don't belong in a
   * request.
   */
  private get codeAlone(): InvitationCode {
    const { confirmation_code, email } = this.code;
    return { confirmation_code, email };
  }
}
