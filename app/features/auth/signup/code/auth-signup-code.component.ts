import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { AuthEventService } from '../../api/auth-event.service';
import { AuthRouterService } from '../../auth-router.service';
import { AuthService } from '../../auth.service';
import { AuthCodeComponent } from '../../layout/auth-code.component';
import { AuthTitleComponent } from '../../layout/auth-title.component';
import { AuthSignupStepsComponent } from '../shared/auth-signup-steps.component';
import { SignupApi } from '../signup.api';

/** Asks for the code that was sent to the address of a new account. */
@Component({
  selector: 'auth-signup-code',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AuthCodeComponent, AuthSignupStepsComponent, AuthTitleComponent],
  templateUrl: './auth-signup-code.component.html',
})
export class AuthSignupCodeComponent {
  private readonly authEventService = inject(AuthEventService);
  private readonly authService = inject(AuthService);
  private readonly signupApi = inject(SignupApi);

  protected readonly email: string = inject(AuthRouterService).state.params['email'];

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Verify your email`);
  }

  protected readonly confirmCode = async (confirmation_code: string): Promise<void> => {
    const payload = { email: this.email, confirmation_code };
    const answer = await this.signupApi.confirmEmail(payload);
    this.authEventService.signupEmailConfirm();
    await this.authService.onAuthResp(answer, payload);
  };

  protected readonly resendCode = (): Promise<unknown> => this.signupApi.resendCode(this.email);
}
