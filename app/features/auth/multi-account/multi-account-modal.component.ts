import { NgComponentOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, type Type, ViewEncapsulation, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { AuthApiConfig } from '@app/core/auth/auth-api-config';
import { AuthApi } from '@app/core/auth/auth.api';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { LinkTextDirective } from '@app/ui/buttons/link-text.directive';
import { ModalModule } from '@app/ui/modal/modal.module';
import { map } from 'rxjs';
import { AuthRoute } from '../api/auth-route';
import { AuthRouteHelper } from '../api/auth-route.helper';
import { AUTH_MODAL, AuthRouterService } from '../auth-router.service';
import { AuthService } from '../auth.service';
import { AuthLoginComponent } from '../login/auth-login.component';
import { AuthLoginCodeComponent } from '../login/code/auth-login-code.component';
import { AuthLoginFormComponent } from '../login/form/auth-login-form.component';
import { AuthResetPasswordChangeComponent } from '../reset-password/change/auth-reset-password-change.component';
import { AuthResetPasswordCodeComponent } from '../reset-password/code/auth-reset-password-code.component';
import { AuthResetPasswordEmailComponent } from '../reset-password/email/auth-reset-password-email.component';
import { AuthSignupCodeComponent } from '../signup/code/auth-signup-code.component';
import { AuthSocialInfoComponent } from '../signup/details/auth-social-info.component';
import { AuthSignupFormComponent } from '../signup/form/auth-signup-form.component';
import { AuthSignupRoleComponent } from '../signup/role/auth-signup-role.component';
import { SignupApi } from '../signup/signup.api';
import { SignupService } from '../signup/signup.service';
import { AuthSignupComponent } from '../signup/start/auth-signup.component';
import { Auth2faCodeComponent } from '../two-factor/code/auth-2fa-code.component';
import { Auth2faRecoveryComponent } from '../two-factor/recovery/auth-2fa-recovery.component';
import { MultiAccountAuthApiConfig } from './multi-account-auth-api-config';
import { MultiAccountAuthRouterService } from './multi-account-auth-router.service';

const SCREENS: Record<string, Type<unknown>> = {
  [AuthRoute.Login]: AuthLoginComponent,
  [AuthRoute.LoginForm]: AuthLoginFormComponent,
  [AuthRoute.LoginCode]: AuthLoginCodeComponent,
  [AuthRoute.Signup]: AuthSignupComponent,
  [AuthRoute.SignupRole]: AuthSignupRoleComponent,
  [AuthRoute.SignupForm]: AuthSignupFormComponent,
  [AuthRoute.SignupCode]: AuthSignupCodeComponent,
  [AuthRoute.SocialInfo]: AuthSocialInfoComponent,
  [AuthRoute.ResetPasswordEmail]: AuthResetPasswordEmailComponent,
  [AuthRoute.ResetPasswordCode]: AuthResetPasswordCodeComponent,
  [AuthRoute.ResetPasswordChange]: AuthResetPasswordChangeComponent,
  [AuthRoute.TwoFactor]: Auth2faCodeComponent,
  [AuthRoute.TwoFactorRecoveryCode]: Auth2faRecoveryComponent,
};

/** Adds an account to the one that is open: the screens of the sign-in pages, which link what is signed in to here. */
@Component({
  selector: 'multi-account-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  encapsulation: ViewEncapsulation.None,
  imports: [BtnIconDirective, LinkTextDirective, ModalModule, NgComponentOutlet],
  templateUrl: './multi-account-modal.component.html',
  styleUrl: './multi-account-modal.component.css',
  // Those of the root know its addresses, and move its pages.
  providers: [
    AuthApi,
    AuthService,
    BreadcrumbService,
    MultiAccountAuthRouterService,
    SignupApi,
    SignupService,
    { provide: AUTH_MODAL, useValue: true },
    { provide: AuthApiConfig, useClass: MultiAccountAuthApiConfig },
    { provide: AuthRouterService, useExisting: MultiAccountAuthRouterService },
  ],
})
export class MultiAccountModalComponent {
  protected readonly router = inject(MultiAccountAuthRouterService);

  private readonly name = toSignal(this.router.onFinish$.pipe(map(({ to }) => to.name)), { initialValue: this.router.state.name });
  protected readonly screen = computed(() => SCREENS[this.name()]!);
  protected readonly isSignup = computed(() => AuthRouteHelper.isSignupState(this.name()));
  protected readonly isFirst = computed(() => this.name() === AuthRoute.Login);

  protected readonly signIn = () => this.router.navigate(AuthRoute.Login);
  protected readonly signUp = () => this.router.navigate(AuthRoute.SignupRole);

  /** Screens write what was entered into their own state: that is no step to go back to. */
  protected back(): void {
    const { name } = this.router.state;
    do this.router.back();
    while (this.router.state.name === name && this.router.history.length);
  }
}
