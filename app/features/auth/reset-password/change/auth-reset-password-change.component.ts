/*
 * Sends a new password along with the address and the code that the earlier screens left in the
 * router's parameters. Those parameters are read once, when the component is created, and also
 * decide whether the form asks for a two-factor code. Success leads to the sign-in with the
 * address filled in. A refused code leads back to the screen that asks for one, while other
 * failures go to the caller alone.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { AuthApi } from '@app/core/auth/auth.api';
import { errorBody } from '@app/core/http/error-body';
import { withoutBar } from '@app/core/http/request-context';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { PicklineInputComponent } from '@app/ui/forms/controls/pickline-input.component';
import { PicklinePasswordComponent } from '@app/ui/forms/controls/pickline-password.component';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { AutofocusDirective } from '@app/ui/forms/guard/autofocus.directive';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { ValidationGroupDirective } from '@app/ui/forms/validation/validation-group.directive';
import { NotifyService } from '@app/ui/notify/notify.service';
import { AuthRoute } from '../../api/auth-route';
import { AuthRouterService } from '../../auth-router.service';
import { AuthBtnDirective } from '../../layout/auth-btn.directive';
import { AuthLinkDirective } from '../../layout/auth-link.directive';
import { AuthPasswordChecklistComponent } from '../../shared/auth-password-checklist.component';
import { AuthTitleComponent } from '../../layout/auth-title.component';
import { TwoFactorFaqUrlConfig } from '../../two-factor/two-factor-faq-url-config';
import { ResetPasswordChangeForm } from './reset-password-change-form';

/** Takes the new password of whoever has entered the code. */
@Component({
  selector: 'auth-reset-password-change',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AuthBtnDirective,
    AuthLinkDirective,
    AuthPasswordChecklistComponent,
    AuthTitleComponent,
    AutofocusDirective,
    FormFrameDirective,
    PicklineInputComponent,
    PicklinePasswordComponent,
    ReactiveFormsModule,
    SupportSiteUrlDirective,
    ValidationFieldDirective,
    ValidationGroupDirective,
  ],
  templateUrl: './auth-reset-password-change.component.html',
})
export class AuthResetPasswordChangeComponent {
  private readonly authApi = inject(AuthApi);
  private readonly authRouterService = inject(AuthRouterService);
  private readonly notifyService = inject(NotifyService);
  /**
   * The fields below read this while they are initialised, so it has to stay above them and below
   * the router service.
   */
  private readonly params = this.authRouterService.state.params;

  protected readonly articlePath = TwoFactorFaqUrlConfig.BACKUP_CODES;
  protected readonly email: string = this.params['email'];
  /**
   * The flag travels in the address as text, so it is compared with 'true'. Both 'false' and a
   * missing parameter leave the two-factor field switched off.
   */
  protected readonly formGroup = new ResetPasswordChangeForm(this.params['twoFactorAuthRequired'] === 'true').formGroup;

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`New password`);
  }

  /**
   * Both halves are needed: an empty confirmation does not count as confirmed, whatever the group
   * says about the match.
   */
  protected get isPasswordConfirmed(): boolean {
    return !!this.formGroup.value.password_confirmation && !this.formGroup.hasError('passwordMatch');
  }

  protected readonly changePassword = async () => {
    const { email, confirmation_code } = this.params as { email: string; confirmation_code: string };
    // The value of a group leaves out disabled controls, so two_factor_auth_code is sent only
    // where the second step is needed. With getRawValue() it would go along empty.
    const payload = { email, confirmation_code, ...this.formGroup.value };
    try {
      // The code screen calls the same method with the address and the code alone; here the
      // passwords come on top.
      await this.authApi.resetPasswordCode(payload, withoutBar());
    } catch (error) {
      this.leaveWithoutCode(error);
      // Without this, the method would go on below and report a changed password after a failure.
      // It also lets the caller learn of the errors that belong to fields of the form.
      throw error;
    }
    this.notifyService.success($localize`Your password has been changed. Please sign in.`);
    this.authRouterService.navigate(AuthRoute.Login, { email });
  };

  /** The code has no field here: whoever was too slow gets another one where it has. */
  private leaveWithoutCode(error: unknown): void {
    // Anything but an HTTP error that names confirmation_code ends up falsy here and changes
    // nothing on the screen. A body with { errors: { confirmation_code: ['Too late'] } } yields
    // 'Too late', the first text of the list.
    const refusal = error instanceof HttpErrorResponse && errorBody(error).errors?.['confirmation_code']?.[0];
    if (!refusal) return;
    this.notifyService.error(refusal);
    // Only the address goes along, as the refused code is of no further use.
    this.authRouterService.navigate(AuthRoute.ResetPasswordCode, { email: this.email });
  }
}
