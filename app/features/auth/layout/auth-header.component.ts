/*
 * Follows the router to tell the template which kind of sign-in screen is open. One signal holds
 * the current state, and two computed flags derive from its name: sign-up, or a later step of
 * signing in or resetting a password.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { CompanyMediaUrlPipe } from '@frontend/global/company/company-media-url.pipe';
import { UIRouterModule } from '@uirouter/angular';
import { map } from 'rxjs';
import { AuthRoute } from '../api/auth-route';
import { AuthRouteHelper } from '../api/auth-route.helper';
import { AuthRouterService } from '../auth-router.service';

/**
 * Typed as string[] so that includes accepts any state name.
 */
const LATER_STEPS: string[] = [
  AuthRoute.LoginCode,
  AuthRoute.TwoFactor,
  AuthRoute.TwoFactorRecoveryCode,
  AuthRoute.ResetPasswordEmail,
  AuthRoute.ResetPasswordCode,
  AuthRoute.ResetPasswordChange,
];

/** The brand, and the way from signing in to signing up or back. */
@Component({
  selector: 'auth-header',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, CompanyMediaUrlPipe, UIRouterModule],
  templateUrl: './auth-header.component.html',
  host: { role: 'banner' },
})
export class AuthHeaderComponent {
  private readonly authRouterService = inject(AuthRouterService);

  protected readonly AuthRoute = AuthRoute;
  protected readonly brand = window.company.title;
  protected readonly isSignup = computed(() => AuthRouteHelper.isSignupState(this.state().name));
  /** Whoever comes too late with a code has to start again. */
  protected readonly isLaterStep = computed(() => LATER_STEPS.includes(this.state().name));
  /**
   * Until onFinish$ emits, the state the router already has is used. This reads authRouterService
   * at once and must stay below it; the computed flags above may name state early because they run
   * when first read.
   */
  protected readonly state = toSignal(this.authRouterService.onFinish$.pipe(map(({ to }) => to)), {
    initialValue: this.authRouterService.state,
  });
}
