/*
 * Signs in with a recovery code in place of one from the phone. The form has a single required
 * field, and its value goes to the API together with the remember flag of the route. AuthService
 * then deals with the answer, and only if it returns a user is the sign-in reported as an event.
 * Unlike the page for the phone's code, this one has no timer.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { AuthApi } from '@app/core/auth/auth.api';
import { withoutBar } from '@app/core/http/request-context';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { PicklineInputComponent } from '@app/ui/forms/controls/pickline-input.component';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { AutofocusDirective } from '@app/ui/forms/guard/autofocus.directive';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { AuthEventService } from '../../api/auth-event.service';
import { AuthRouterService } from '../../auth-router.service';
import { AuthService } from '../../auth.service';
import { AuthBtnDirective } from '../../layout/auth-btn.directive';
import { AuthLinkDirective } from '../../layout/auth-link.directive';
import { AuthTitleComponent } from '../../layout/auth-title.component';
import { TwoFactorFaqUrlConfig } from '../two-factor-faq-url-config';

/** For users without their phone: one of the codes that they have put aside. */
@Component({
  selector: 'auth-2fa-recovery',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AuthBtnDirective,
    AuthLinkDirective,
    AuthTitleComponent,
    AutofocusDirective,
    FormFrameDirective,
    PicklineInputComponent,
    ReactiveFormsModule,
    SupportSiteUrlDirective,
    ValidationFieldDirective,
  ],
  templateUrl: './auth-2fa-recovery.component.html',
})
export class Auth2faRecoveryComponent {
  private readonly authApi = inject(AuthApi);
  private readonly authEventService = inject(AuthEventService);
  private readonly authService = inject(AuthService);
  /**
   * Compared with true, so that an absent parameter is sent as false and not as undefined.
   */
  private readonly remember = inject(AuthRouterService).state.params['remember'] === true;

  protected readonly articlePath = TwoFactorFaqUrlConfig.BACKUP_CODES;
  /**
   * The name of the control is the key that the API receives, since the form's value is spread
   * into the payload as it is. Renaming it changes the request.
   */
  protected readonly formGroup = new FormGroup({ recovery_code: new FormControl('', Validators.required) });

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Two-Step Authentication`);
  }

  /**
   * Expects a form that has been validated already: its validity is not looked at here.
   */
  protected readonly signIn = async () => {
    // With the code abc and no remember in the address this gives recovery_code 'abc' and remember
    // false.
    const payload = { ...this.formGroup.value, remember: this.remember };
    const answer = await this.authApi.twofa(payload, withoutBar());
    // Awaited before the event, so that AuthService is done with the answer when others hear of
    // the sign-in.
    const user = await this.authService.onAuthResp(answer, payload);
    if (user) this.authEventService.loginWith2fa(user);
  };
}
