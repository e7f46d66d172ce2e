import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AuthApi } from '@app/core/auth/auth.api';
import { withoutBar } from '@app/core/http/request-context';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { AuthRouterService } from '../../auth-router.service';
import { AuthService } from '../../auth.service';
import { AuthCodeComponent } from '../../layout/auth-code.component';
import { AuthTitleComponent } from '../../layout/auth-title.component';

/** For accounts that get a code by e-mail at each sign-in. */
@Component({
  selector: 'auth-login-code',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AuthCodeComponent, AuthTitleComponent],
  templateUrl: './auth-login-code.component.html',
})
export class AuthLoginCodeComponent {
  private readonly authApi = inject(AuthApi);
  private readonly authService = inject(AuthService);
  private readonly params = inject(AuthRouterService).state.params;

  protected readonly email: string = this.params['email'];

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Verify your email`);
  }

  protected readonly confirmCode = async (code: string) => {
    const payload = { remember: this.params['remember'] === true, code };
    return this.authService.onAuthResp(await this.authApi.loginCode(payload, withoutBar()), payload);
  };

  protected readonly resendCode = () => this.authApi.loginCodeResend(withoutBar());
}
