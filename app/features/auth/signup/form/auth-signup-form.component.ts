/*
 * Shows the sign-up form, fills it from several sources and submits it. The route parameters give
 * the first values; `loadData` then lays the stored sign-up data and an earlier draft over them.
 * `signUp` records the entered address in `params` before it navigates and sends the form. On
 * leaving, the values are kept as a draft under those same `params`, so both methods depend on
 * that field being up to date.
 */
import { ChangeDetectionStrategy, Component, type OnDestroy, type OnInit, computed, inject, signal } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { EntryParamsService } from '@app/core/auth/entry-params.service';
import { ObjectHelper } from '@app/core/model/object.helper';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { UserRoleHelper } from '@app/core/user/user-role';
import { LoadingInputComponent } from '@app/ui/forms/controls/loading-input.component';
import { PicklineInputComponent } from '@app/ui/forms/controls/pickline-input.component';
import { PicklinePasswordComponent } from '@app/ui/forms/controls/pickline-password.component';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { AutofocusDirective } from '@app/ui/forms/guard/autofocus.directive';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { ValidationGroupDirective } from '@app/ui/forms/validation/validation-group.directive';
import { AuthRoute } from '../../api/auth-route';
import { AuthRouterService } from '../../auth-router.service';
import { CaptchaTermsComponent } from '../../captcha/shared/captcha-terms.component';
import { AuthBtnDirective } from '../../layout/auth-btn.directive';
import { AuthPasswordChecklistComponent } from '../../shared/auth-password-checklist.component';
import { AuthTitleComponent } from '../../layout/auth-title.component';
import { SignupDataService } from '../../signup-data.service';
import { AuthSignupStepsComponent } from '../shared/auth-signup-steps.component';
import { SignupService } from '../signup.service';
import { AuthLandlordFieldsComponent, LANDLORD_WIDTHS } from './auth-landlord-fields.component';
import { AuthTermsComponent } from './auth-terms.component';
import { SignupDraftService } from './signup-draft.service';
import { SignupFormModel } from './signup-form-model';

/** Opens an account with an e-mail address and a password. */
@Component({
  selector: 'auth-signup-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AuthBtnDirective,
    AuthLandlordFieldsComponent,
    AuthPasswordChecklistComponent,
    AuthSignupStepsComponent,
    AuthTermsComponent,
    AuthTitleComponent,
    AutofocusDirective,
    CaptchaTermsComponent,
    FormFrameDirective,
    LoadingInputComponent,
    PicklineInputComponent,
    PicklinePasswordComponent,
    ReactiveFormsModule,
    ValidationFieldDirective,
    ValidationGroupDirective,
  ],
  templateUrl: './auth-signup-form.component.html',
})
export class AuthSignupFormComponent implements OnInit, OnDestroy {
  private readonly authExtraService = inject(SignupDataService);
  private readonly authRouterService = inject(AuthRouterService);
  private readonly breadcrumbService = inject(BreadcrumbService);
  private readonly entryParamsService = inject(EntryParamsService);
  private readonly signupDraftService = inject(SignupDraftService);
  private readonly signupService = inject(SignupService);
  /**
   * Not readonly: `signUp` replaces it, and `ngOnDestroy` files the draft under whatever it holds
   * by then.
   */
  private params = this.authRouterService.state.params;

  protected readonly formGroup = new SignupFormModel(this.params).formGroup;
  /**
   * Turns true only at the end of `loadData`. If a request fails on the way it stays false, and no
   * draft is kept.
   */
  protected readonly isLoaded = signal(false);
  protected readonly role = controlValueSignal(this.formGroup.controls.role);
  protected readonly isLandlord = computed(() => UserRoleHelper.isLandlordRole(this.role() ?? undefined));

  /**
   * A landlord gets 24, 12, 12, 24, 12, 12, 12, 12, anybody else 24, 12, 12, 12, 12. The business
   * fields come and go with the role, so the list is computed anew with it.
   */
  protected readonly widths = computed(() => [24, 12, 12, ...(this.isLandlord() ? LANDLORD_WIDTHS : []), 12, 12]);

  ngOnInit(): void {
    this.breadcrumbService.addLinkCrumb($localize`Sign up`);
    void this.loadData();
  }

  ngOnDestroy(): void {
    // Leaving before the data has arrived must not replace an earlier draft with a form that is
    // still half empty. `getRawValue` also covers an address that was disabled.
    if (this.isLoaded()) this.signupDraftService.keep(this.params, this.formGroup.getRawValue());
  }

  protected get isPasswordConfirmed(): boolean {
    // The mismatch is looked up on the group, since comparing two fields is the work of a group
    // validator. An empty confirmation never counts as confirmed.
    return !!this.formGroup.value.password_confirmation && !this.formGroup.hasError('passwordMatch');
  }

  protected readonly signUp = async () => {
    // `value` would leave out a disabled e-mail control, and the request would go without an
    // address.
    const form = this.formGroup.getRawValue();
    // Whoever has an account already finds the address on the page to sign in.
    this.params = { ...this.params, email: form.email };
    // `params` has to be replaced before this, as it is both what the navigation passes on and the
    // key of the draft should the form be left.
    this.authRouterService.navigate(AuthRoute.SignupForm, this.params);
    await this.signupService.signup(form);
  };

  private async loadData(): Promise<void> {
    const { affiliate_token } = await this.entryParamsService.getEntryParams();
    const { email } = this.params;
    const data = await this.authExtraService.getSignupData(email);
    // An invitation may change the role, and with it what has to be filled in. Its address is no longer asked for once another was entered.
    const known = ObjectHelper.getObjectWithoutNulls({ ...data, email: email || data.email });
    // Later sources win: a draft overrides the stored data, which overrides the route parameters.
    // `patchValue` leaves controls alone for which there is no key, such as the passwords that a
    // draft doesn't hold.
    this.formGroup.patchValue({ ...known, ...this.signupDraftService.restore(this.params) });
    // Only an address that is already filled in gets locked; an empty one has to stay open for
    // typing. The check comes first because `value` drops the control once it is disabled.
    if (affiliate_token && this.formGroup.value.email) this.formGroup.controls.email.disable();
    this.isLoaded.set(true);
  }
}
