/*
 * Confirms the address of a new account by the code sent to it, and hands the API's answer to
 * AuthService, which takes the sign-in from there. The address and the role come from the router's
 * parameters. A visitor who mistyped the address can go back to the form, with the draft kept for
 * that address if there still is one.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { AuthEventService } from '../../api/auth-event.service';
import { AuthRoute } from '../../api/auth-route';
import { AuthRouterService } from '../../auth-router.service';
import { AuthService } from '../../auth.service';
import { AuthCodeComponent } from '../../layout/auth-code.component';
import { AuthLinkDirective } from '../../layout/auth-link.directive';
import { AuthTitleComponent } from '../../layout/auth-title.component';
import { SignupDraftService } from '../form/signup-draft.service';
import { AuthSignupStepsComponent } from '../shared/auth-signup-steps.component';
import { SignupApi } from '../signup.api';

/** Asks for the code that was sent to the address of a new account. */
@Component({
  selector: 'auth-signup-code',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AuthCodeComponent, AuthLinkDirective, AuthSignupStepsComponent, AuthTitleComponent],
  templateUrl: './auth-signup-code.component.html',
  styles: `
    button {
      margin-right: auto;
    }
  `,
})
export class AuthSignupCodeComponent {
  private readonly authEventService = inject(AuthEventService);
  private readonly authRouterService = inject(AuthRouterService);
  private readonly authService = inject(AuthService);
  private readonly signupApi = inject(SignupApi);
  private readonly signupDraftService = inject(SignupDraftService);
  private readonly params = this.authRouterService.state.params;

  protected readonly email: string = this.params['email'];

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Verify your email`);
  }

  /**
   * The event is reported only after the API has accepted the code, and before onAuthResp takes
   * over. A refused code rejects at the request, so neither follows.
   */
  protected readonly confirmCode = async (confirmation_code: string): Promise<void> => {
    const payload = { email: this.email, confirmation_code };
    const answer = await this.signupApi.confirmEmail(payload);
    this.authEventService.signupEmailConfirm();
    // The payload goes along so that the address is at hand even where the answer does not repeat
    // it.
    await this.authService.onAuthResp(answer, payload);
  };

  /**
   * Unlike the resend of the password reset, this does not catch a failure: the caller receives
   * the rejected promise.
   */
  protected readonly resendCode = (): Promise<unknown> => this.signupApi.resendCode(this.email);

  /** After a reload there is no form to come back to, but the address and the role are known. */
  protected changeEmail(): void {
    // The draft is looked up by address. Only if there is none does the role alone go back to the
    // form.
    const params = this.signupDraftService.paramsOf(this.email) ?? { role: this.params['role'] };
    this.authRouterService.navigate(AuthRoute.SignupForm, params);
  }
}
