import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { BreadcrumbService } from '@app/shell/frame/breadcrumb.service';
import { ControlConfirmCodeComponent } from '@app/ui/forms/choices/control-confirm-code.component';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { NotifyService } from '@app/ui/notify/notify.service';
import { AuthEventService } from '../../api/auth-event.service';
import { AuthRoute } from '../../api/auth-route';
import { AuthRouterService } from '../../auth-router.service';
import { AuthService } from '../../auth.service';
import { AuthLinkDirective } from '../../layout/auth-link.directive';
import { AuthTitleComponent } from '../../layout/auth-title.component';
import { LoadingConfirmCodeComponent } from '../../layout/loading-confirm-code.component';
import { AuthSignupStepsComponent } from '../shared/auth-signup-steps.component';
import { SignupApi } from '../signup.api';

/** Asks for the code that was sent to the address of a new account. */
@Component({
  selector: 'auth-signup-code',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AuthLinkDirective,
    AuthSignupStepsComponent,
    AuthTitleComponent,
    ControlConfirmCodeComponent,
    LoadingConfirmCodeComponent,
    ReactiveFormsModule,
    ValidationFieldDirective,
  ],
  templateUrl: './auth-signup-code.component.html',
})
export class AuthSignupCodeComponent {
  private readonly authEventService = inject(AuthEventService);
  private readonly authRouterService = inject(AuthRouterService);
  private readonly authService = inject(AuthService);
  private readonly notifyService = inject(NotifyService);
  private readonly signupApi = inject(SignupApi);
  private readonly params = this.authRouterService.state.params;

  protected readonly email: string = this.params['email'];
  protected readonly code = new FormControl<string>(this.params['confirmation_code']);
  protected readonly isLoading = signal(false);

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Verify your email`);
    void this.followLink();
  }

  protected confirmCode(): Promise<void> {
    const payload = { email: this.email, confirmation_code: this.code.value! };
    // A refused code is entered anew, in empty boxes.
    this.code.reset();
    return this.load(async () => {
      const answer = await this.signupApi.confirmEmail(payload);
      this.authEventService.signupEmailConfirm();
      await this.authService.onAuthResp(answer, payload);
    });
  }

  protected resendCode(): Promise<void> {
    return this.load(async () => {
      await this.signupApi.resendCode(this.email);
      this.notifyService.success($localize`Confirmation email has been re-sent!`);
    });
  }

  /** The link of an e-mail brings the code, others ask for a new one. Neither is done again when the page is reloaded. */
  private async followLink(): Promise<void> {
    const { confirmation_code, resend_code } = this.params;
    if (!confirmation_code && !resend_code) return;
    this.authRouterService.navigate(AuthRoute.SignupCode, { confirmation_code: null, resend_code: null });
    await (confirmation_code ? this.confirmCode() : this.resendCode());
  }

  private async load(work: () => Promise<void>): Promise<void> {
    this.isLoading.set(true);
    try {
      await work();
    } finally {
      this.isLoading.set(false);
    }
  }
}
