/*
 * Asks a visitor who came through another service for whatever is still missing or was refused,
 * and then signs up with the form's values and the identity from that service. The router's
 * parameters carry both the known values and the API's errors. They are read once, at creation, to
 * decide which fields appear, and the errors of refused values are put on the form after the first
 * render.
 */
import { ChangeDetectionStrategy, Component, afterNextRender, inject, viewChild } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { type ServerErrors, ValidationStore } from '@app/core/http/validation-store';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { UserRoleHelper } from '@app/core/user/user-role';
import { PicklineInputComponent } from '@app/ui/forms/controls/pickline-input.component';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { AutofocusDirective } from '@app/ui/forms/guard/autofocus.directive';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import type { RawParams } from '@uirouter/core';
import { SocialProvider } from '../../api/social-provider';
import { AuthRouterService } from '../../auth-router.service';
import { CaptchaTermsComponent } from '../../captcha/shared/captcha-terms.component';
import { AuthBtnDirective } from '../../layout/auth-btn.directive';
import { AuthTitleComponent } from '../../layout/auth-title.component';
import { AuthLandlordFieldsComponent } from '../form/auth-landlord-fields.component';
import { AuthTermsComponent } from '../form/auth-terms.component';
import { AuthSignupStepsComponent } from '../shared/auth-signup-steps.component';
import { SignupService } from '../signup.service';
import { SocialInfoFormModel } from './social-info-form-model';

/**
 * A provider that is not listed here gives undefined as its label.
 */
const PROVIDER_LABELS: Record<string, string> = {
  [SocialProvider.Apple]: 'Apple id',
  [SocialProvider.Google]: 'Google',
  [SocialProvider.Facebook]: 'Facebook',
};

/** Completes an account that was begun with one of another service: asks for what that service did not tell. */
@Component({
  selector: 'auth-social-info',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AuthBtnDirective,
    AuthLandlordFieldsComponent,
    AuthSignupStepsComponent,
    AuthTermsComponent,
    AuthTitleComponent,
    AutofocusDirective,
    CaptchaTermsComponent,
    FormFrameDirective,
    PicklineInputComponent,
    ReactiveFormsModule,
    ValidationFieldDirective,
  ],
  templateUrl: './auth-social-info.component.html',
})
export class AuthSocialInfoComponent {
  private readonly signupService = inject(SignupService);
  private readonly params = inject(AuthRouterService).state.params;
  /**
   * Has to stay below params and above the isShow fields, since isMissing() reads both while the
   * component is being initialised.
   */
  private readonly errors = refusals(this.params);
  /**
   * FormFrameDirective serves only to find the element; what is read from it is the
   * ValidationStore provided there.
   */
  private readonly validationStore = viewChild.required(FormFrameDirective, { read: ValidationStore });

  protected readonly provider = PROVIDER_LABELS[this.params['provider']];
  protected readonly formGroup = new SocialInfoFormModel(this.params).formGroup;
  protected readonly isLandlord = UserRoleHelper.isLandlordRole(this.params['role']);
  /**
   * A field is shown only when its value is absent or refused, so a visitor is not asked again for
   * what the service has already told.
   */
  protected readonly isShowEmail = this.isMissing('email');
  protected readonly isShowFirstName = this.isMissing('firstName');
  protected readonly isShowLastName = this.isMissing('lastName');
  /**
   * Two name fields share the width that a single one takes for itself.
   */
  protected readonly nameWidth = this.isShowFirstName && this.isShowLastName ? 12 : 24;

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Sign up`);
    // A required view query throws when it is read before the view exists, so the errors have to
    // wait for the first render.
    afterNextRender(() => this.validationStore().set(this.errors));
  }

  protected readonly completeSignup = () => {
    // The id and the provider come from the parameters, not from the form. They are spread last,
    // so no control of the same name could replace them.
    const { id, provider } = this.params;
    return this.signupService.signup({ ...this.formGroup.getRawValue(), id, provider });
  };

  /**
   * With an email present but listed in errors, the field is shown so that it can be corrected. A
   * last name that is absent needs no entry in errors to be shown.
   */
  private isMissing(field: string): boolean {
    return !this.params[field] || field in this.errors;
  }
}

/** What the API host has against the given values. That others are missing is no mistake of the visitor. */
function refusals({ errors = {}, ...params }: RawParams): ServerErrors {
  const refused = Object.entries<string | string[]>(errors).filter(([field]) => params[field]);
  // In an address, a list of one text is that text.
  return Object.fromEntries(refused.map(([field, texts]) => [field, [texts].flat()]));
}
