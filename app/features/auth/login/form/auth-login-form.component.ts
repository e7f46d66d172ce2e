import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { AuthApi } from '@app/core/auth/auth.api';
import { FingerprintService } from '@app/core/auth/fingerprint.service';
import { withoutBar } from '@app/core/http/request-context';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { ControlCheckboxComponent } from '@app/ui/forms/checkbox/control-checkbox.component';
import { PicklineInputComponent } from '@app/ui/forms/controls/pickline-input.component';
import { PicklinePasswordComponent } from '@app/ui/forms/controls/pickline-password.component';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { AutofocusDirective } from '@app/ui/forms/guard/autofocus.directive';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { UIRouterModule } from '@uirouter/angular';
import { AuthEventService } from '../../api/auth-event.service';
import { AuthRoute } from '../../api/auth-route';
import { AuthRouterService } from '../../auth-router.service';
import { AuthService } from '../../auth.service';
import { CaptchaAction } from '../../captcha/api/captcha-action';
import { CaptchaService } from '../../captcha/api/captcha.service';
import { CaptchaTermsComponent } from '../../captcha/shared/captcha-terms.component';
import { AuthBtnDirective } from '../../layout/auth-btn.directive';
import { AuthLinkDirective } from '../../layout/auth-link.directive';
import { AuthRouterLinkDirective } from '../../layout/auth-router-link.directive';
import { AuthTitleComponent } from '../../layout/auth-title.component';
import { AuthAutocompleteService } from '../auth-autocomplete.service';

/** Asks for the password. */
@Component({
  selector: 'auth-login-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AuthBtnDirective,
    AuthLinkDirective,
    AuthRouterLinkDirective,
    AuthTitleComponent,
    AutofocusDirective,
    CaptchaTermsComponent,
    ControlCheckboxComponent,
    FormFrameDirective,
    PicklineInputComponent,
    PicklinePasswordComponent,
    ReactiveFormsModule,
    UIRouterModule,
    ValidationFieldDirective,
  ],
  templateUrl: './auth-login-form.component.html',
  styles: `
    .remember {
      margin-right: auto;
    }
  `,
})
export class AuthLoginFormComponent {
  private readonly authApi = inject(AuthApi);
  private readonly authEventService = inject(AuthEventService);
  private readonly authService = inject(AuthService);
  private readonly captchaService = inject(CaptchaService);
  private readonly fingerprintService = inject(FingerprintService);

  protected readonly resetPassword = AuthRoute.ResetPasswordEmail;
  protected readonly formGroup = new FormGroup({
    email: new FormControl<string>(inject(AuthRouterService).state.params['email'], [Validators.required, Validators.email]),
    password: new FormControl(inject(AuthAutocompleteService).getData().password, Validators.required),
    remember: new FormControl(true),
  });

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Sign in`);
  }

  protected readonly signIn = async () => {
    const payload = await this.fingerprintService.withFingerprint(this.formGroup.getRawValue());
    const answer = await this.captchaService.send(payload, CaptchaAction.Login, (body) => this.authApi.login(body, withoutBar()));
    if (answer === undefined) return;
    this.authEventService.login();
    await this.authService.onAuthResp(answer, payload);
  };
}
