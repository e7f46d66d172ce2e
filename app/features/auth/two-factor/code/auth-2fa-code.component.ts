/*
 * Asks for a two-factor code and completes the sign-in with it. The code goes to the API together
 * with the value of isSkipped and the remember flag of the route. AuthService then deals with the
 * answer, and only if it returns a user is the sign-in reported as an event. Meanwhile a timer
 * that started with the page leads back to the login after five minutes, unless the page is
 * destroyed first.
 */
import { ChangeDetectionStrategy, Component, DestroyRef, NgZone, inject } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { AuthApi } from '@app/core/auth/auth.api';
import { withoutBar } from '@app/core/http/request-context';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { ControlCheckboxComponent } from '@app/ui/forms/checkbox/control-checkbox.component';
import { UIRouterModule } from '@uirouter/angular';
import { AuthEventService } from '../../api/auth-event.service';
import { AuthRoute } from '../../api/auth-route';
import { AuthRouterService } from '../../auth-router.service';
import { AuthService } from '../../auth.service';
import { AuthCodeComponent } from '../../layout/auth-code.component';
import { AuthLinkDirective } from '../../layout/auth-link.directive';
import { AuthRouterLinkDirective } from '../../layout/auth-router-link.directive';
import { AuthTitleComponent } from '../../layout/auth-title.component';

/** So long the page waits for a code before the sign-in begins anew. */
const EMAIL_CODE_LIFETIME = 300_000;

/** Asks for a code of the user's phone. */
@Component({
  selector: 'auth-2fa-code',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AuthCodeComponent,
    AuthLinkDirective,
    AuthRouterLinkDirective,
    AuthTitleComponent,
    ControlCheckboxComponent,
    ReactiveFormsModule,
    UIRouterModule,
  ],
  templateUrl: './auth-2fa-code.component.html',
  styles: `
    control-checkbox {
      margin-right: auto;
    }
  `,
})
export class Auth2faCodeComponent {
  private readonly authApi = inject(AuthApi);
  private readonly authEventService = inject(AuthEventService);
  private readonly authRouterService = inject(AuthRouterService);
  private readonly authService = inject(AuthService);

  protected readonly recovery = AuthRoute.TwoFactorRecoveryCode;
  /**
   * The route declares the parameter as bool, so remember=1 in the address arrives as true. A
   * missing one gives false, not undefined.
   */
  protected readonly remember = this.authRouterService.state.params['remember'] === true;
  protected readonly isSkipped = new FormControl(false, { nonNullable: true });

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Two-Step Authentication`);
    const zone = inject(NgZone);
    const startAnew = () => zone.run(() => this.authRouterService.navigate(AuthRoute.Login));
    // Outside the zone the waiting timer does not keep Angular from becoming stable. startAnew
    // goes back into the zone, so that change detection notices the navigation.
    const timer = zone.runOutsideAngular(() => setTimeout(startAnew, EMAIL_CODE_LIFETIME));
    // Without this the timer would outlive the page and send somebody to the login who has long
    // since moved on.
    inject(DestroyRef).onDestroy(() => clearTimeout(timer));
  }

  /**
   * An arrow function keeps its component when it is handed on as a value. If the API call
   * rejects, the steps after it do not run and the caller gets the error.
   */
  protected readonly confirmCode = async (code: string) => {
    const payload = { code, remember_2fa: this.isSkipped.value, remember: this.remember };
    const answer = await this.authApi.twofa(payload, withoutBar());
    const user = await this.authService.onAuthResp(answer, payload);
    if (user) this.authEventService.loginWith2fa(user);
  };
}
