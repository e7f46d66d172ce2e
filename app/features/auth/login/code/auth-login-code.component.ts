import { HttpContext } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { AuthApi } from '@app/core/auth/auth.api';
import { IGNORE_LOADING_BAR } from '@app/core/http/request-context';
import { BreadcrumbService } from '@app/shell/frame/breadcrumb.service';
import { ControlConfirmCodeComponent } from '@app/ui/forms/choices/control-confirm-code.component';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { NotifyService } from '@app/ui/notify/notify.service';
import { AuthRoute } from '../../api/auth-route';
import { AuthRouterService } from '../../auth-router.service';
import { AuthService } from '../../auth.service';
import { AuthLinkDirective } from '../../layout/auth-link.directive';
import { AuthTitleComponent } from '../../layout/auth-title.component';
import { LoadingConfirmCodeComponent } from '../../layout/loading-confirm-code.component';

/** Asks for the code that accounts with this protection get by e-mail at each sign-in. */
@Component({
  selector: 'auth-login-code',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AuthLinkDirective,
    AuthTitleComponent,
    ControlConfirmCodeComponent,
    LoadingConfirmCodeComponent,
    ReactiveFormsModule,
    ValidationFieldDirective,
  ],
  templateUrl: './auth-login-code.component.html',
})
export class AuthLoginCodeComponent {
  private readonly authApi = inject(AuthApi);
  private readonly authRouterService = inject(AuthRouterService);
  private readonly authService = inject(AuthService);
  private readonly notifyService = inject(NotifyService);
  private readonly params = this.authRouterService.state.params;
  private readonly context = new HttpContext().set(IGNORE_LOADING_BAR, true);

  protected readonly email: string = this.params['email'];
  protected readonly code = new FormControl<string>(this.params['confirmation_code']);
  protected readonly isLoading = signal(false);

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Verify your email`);
    if (this.code.value) void this.followLink();
  }

  protected confirmCode(): Promise<void> {
    const payload = { remember: this.params['remember'] === true, code: this.code.value };
    // A refused code is entered anew, in empty boxes.
    this.code.reset();
    return this.load(async () => {
      await this.authService.onAuthResp(await this.authApi.loginCode(payload, this.context), payload);
    });
  }

  protected resendCode(): Promise<void> {
    return this.load(async () => {
      await this.authApi.loginCodeResend(this.context);
      this.notifyService.success($localize`Confirmation email has been re-sent!`);
    });
  }

  /** The link of an e-mail brings the code with it: a reload must not send it again. */
  private followLink(): Promise<void> {
    this.authRouterService.navigate(AuthRoute.LoginCode, { ...this.params, confirmation_code: null });
    return this.confirmCode();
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
