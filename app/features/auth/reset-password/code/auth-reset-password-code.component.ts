/*
 * Checks the code that a visitor received by mail before a new password is asked for. The address
 * comes from the router's parameters; once the API has accepted the code, address, code and
 * two-factor flag are passed on as parameters to the next screen, which sends them again with the
 * password.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AuthApi } from '@app/core/auth/auth.api';
import { inBackground, withoutBar } from '@app/core/http/request-context';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import { AuthRoute } from '../../api/auth-route';
import { AuthRouterService } from '../../auth-router.service';
import { AuthCodeComponent } from '../../layout/auth-code.component';
import { AuthTitleComponent } from '../../layout/auth-title.component';

/** Asks for the code that was sent to whoever has forgotten the password. */
@Component({
  selector: 'auth-reset-password-code',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AuthCodeComponent, AuthTitleComponent],
  templateUrl: './auth-reset-password-code.component.html',
})
export class AuthResetPasswordCodeComponent {
  private readonly authApi = inject(AuthApi);
  private readonly authRouterService = inject(AuthRouterService);
  private readonly notifyService = inject(NotifyService);

  protected readonly email: string = this.authRouterService.state.params['email'];

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Reset password confirm`);
  }

  /**
   * A refused code rejects at the request, so neither the notice nor the navigation is reached and
   * the visitor stays here.
   */
  protected readonly confirmCode = async (confirmation_code: string) => {
    const payload = { email: this.email, confirmation_code };
    const { twoFactorAuthRequired } = await this.authApi.resetPasswordCode(payload, withoutBar());
    this.notifyService.success($localize`Choose new password`);
    // The next screen compares the flag with the text 'true', hence String(). An answer without
    // the flag becomes 'undefined', which counts there as not needed.
    this.authRouterService.navigate(AuthRoute.ResetPasswordChange, { ...payload, twoFactorAuthRequired: String(twoFactorAuthRequired) });
  };

  protected readonly resendCode = () => {
    // A failed request resolves to false instead of rejecting, so the caller can tell that nothing
    // was sent without having to handle an error.
    return this.authApi.resetPassword(this.email, inBackground()).catch(() => false);
  };
}
