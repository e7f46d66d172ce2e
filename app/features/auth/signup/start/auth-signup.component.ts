/*
 * Asks for an email address, or takes the answer of a social service, and leads on from there. The
 * role and mode in the route's params go along on either way. When the page opens, the address of
 * an invitation is looked up and filled in, unless the visitor has been quicker. An address is
 * checked by the host before the form for the other details opens.
 */
import { ChangeDetectionStrategy, Component, DestroyRef, inject } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { PicklineInputComponent } from '@app/ui/forms/controls/pickline-input.component';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { AutofocusDirective } from '@app/ui/forms/guard/autofocus.directive';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { AuthRoute } from '../../api/auth-route';
import { AuthRouterService } from '../../auth-router.service';
import { AuthService, type SocialAnswer } from '../../auth.service';
import { CaptchaTermsComponent } from '../../captcha/shared/captcha-terms.component';
import { AuthBtnDirective } from '../../layout/auth-btn.directive';
import { AuthTitleComponent } from '../../layout/auth-title.component';
import { SignupDataService } from '../../signup-data.service';
import { AuthSocialService } from '../../social/auth-social.service';
import { AuthSocialsComponent } from '../../social/auth-socials.component';
import { AuthSignupStepsComponent } from '../shared/auth-signup-steps.component';
import { SignupApi } from '../signup.api';

/** The way to an account: with an e-mail address, or with an account of another service. */
@Component({
  selector: 'auth-signup',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AuthBtnDirective,
    AuthSignupStepsComponent,
    AuthSocialsComponent,
    AuthTitleComponent,
    AutofocusDirective,
    CaptchaTermsComponent,
    FormFrameDirective,
    PicklineInputComponent,
    ReactiveFormsModule,
    ValidationFieldDirective,
  ],
  templateUrl: './auth-signup.component.html',
})
export class AuthSignupComponent {
  private readonly authRouterService = inject(AuthRouterService);
  private readonly authService = inject(AuthService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly signupApi = inject(SignupApi);
  private readonly signupDataService = inject(SignupDataService);

  /**
   * Has to stand below authRouterService and above formGroup: fields are set in the order they are
   * written, and the form takes its first email from here.
   */
  protected readonly params = this.authRouterService.state.params;
  protected readonly isSocialAvailable = inject(AuthSocialService).hasSomeAvailable();
  protected readonly formGroup = new FormGroup({
    email: new FormControl(this.params['email'], [Validators.required, Validators.email]),
  });

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Sign up`);
    // A constructor can't wait, so the page is usable while the address is looked up.
    void this.loadInvitedEmail();
  }

  /**
   * An arrow function in a field keeps its "this" when it is handed over as a value. It navigates
   * twice: first to this same state with the typed address, then to the form.
   */
  protected readonly continueWithEmail = async () => {
    const { email } = this.formGroup.getRawValue();
    const { role, mode } = this.params;
    // Whoever has an account already finds the address on the page to sign in.
    this.authRouterService.navigate(AuthRoute.Signup, { email, role, mode });
    // A refused address makes this throw, so the form is not opened and the error reaches the
    // caller.
    await this.signupApi.validateEmail(email);
    // Whoever has gone to another page meanwhile stays there.
    if (!this.destroyRef.destroyed) this.authRouterService.navigate(AuthRoute.SignupForm, { email, role, mode });
  };

  protected continueWithSocial(answer: SocialAnswer): Promise<void> {
    return this.authService.onSocialResp(answer, this.params);
  }

  /** Whoever was invited finds the address that the next form will show. */
  private async loadInvitedEmail(): Promise<void> {
    // The address from the params is passed along with the question, and the answer may hold none.
    const { email } = await this.signupDataService.getSignupData(this.params['email']);
    if (email && this.formGroup.pristine) this.formGroup.setValue({ email });
  }
}
