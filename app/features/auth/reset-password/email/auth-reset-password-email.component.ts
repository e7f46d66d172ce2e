/*
 * Begins the reset of a password: takes an address, has the API send a code to it, and passes the
 * address on to the screen that asks for that code. The form holds a single field, which starts
 * with the address from the router's parameters if there is one.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { AuthApi } from '@app/core/auth/auth.api';
import { withoutBar } from '@app/core/http/request-context';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { PicklineInputComponent } from '@app/ui/forms/controls/pickline-input.component';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { AutofocusDirective } from '@app/ui/forms/guard/autofocus.directive';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { AuthRoute } from '../../api/auth-route';
import { AuthRouterService } from '../../auth-router.service';
import { AuthBtnDirective } from '../../layout/auth-btn.directive';
import { AuthTitleComponent } from '../../layout/auth-title.component';

/** Sends a code to whoever has forgotten the password. */
@Component({
  selector: 'auth-reset-password-email',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AuthBtnDirective,
    AuthTitleComponent,
    AutofocusDirective,
    FormFrameDirective,
    PicklineInputComponent,
    ReactiveFormsModule,
    ValidationFieldDirective,
  ],
  templateUrl: './auth-reset-password-email.component.html',
})
export class AuthResetPasswordEmailComponent {
  private readonly authApi = inject(AuthApi);
  private readonly authRouterService = inject(AuthRouterService);

  /**
   * The parameter is read once, at creation, so a later change of it does not reach the field.
   * Both rules apply to a prefilled address as well.
   */
  protected readonly formGroup = new FormGroup({
    email: new FormControl<string>(this.authRouterService.state.params['email'], {
      nonNullable: true,
      validators: [Validators.required, Validators.email],
    }),
  });

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Reset password`);
  }

  /**
   * The request is awaited before the move. If it fails, the error goes to the caller and the
   * visitor keeps the form with the address typed so far.
   */
  protected readonly requestCode = async () => {
    const { email } = this.formGroup.getRawValue();
    await this.authApi.resetPassword(email, withoutBar());
    // The next state lists email among its required parameters, so the address must go along.
    this.authRouterService.navigate(AuthRoute.ResetPasswordCode, { email });
  };
}
