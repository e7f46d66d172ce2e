import { ChangeDetectionStrategy, Component, ElementRef, type OnDestroy, type OnInit, computed, inject, signal } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { EntryParamsService } from '@app/core/auth/entry-params.service';
import { ObjectHelper } from '@app/core/model/object.helper';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { UserRoleHelper } from '@app/core/user/user-role';
import { PicklineInputComponent } from '@app/ui/forms/controls/pickline-input.component';
import { PicklinePasswordComponent } from '@app/ui/forms/controls/pickline-password.component';
import { AutofocusDirective } from '@app/ui/forms/guard/autofocus.directive';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { ValidationGroupDirective } from '@app/ui/forms/validation/validation-group.directive';
import { AuthRouterService } from '../../auth-router.service';
import { CaptchaTermsComponent } from '../../captcha/shared/captcha-terms.component';
import { AuthBtnDirective } from '../../layout/auth-btn.directive';
import { AuthPasswordChecklistComponent } from '../../layout/auth-password-checklist.component';
import { AuthTitleComponent } from '../../layout/auth-title.component';
import { SignupDataService } from '../../signup-data.service';
import { AuthFieldsComponent } from '../shared/auth-fields.component';
import { AuthSignupStepsComponent } from '../shared/auth-signup-steps.component';
import { focusFirstError } from '../shared/focus-first-error';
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
    AuthFieldsComponent,
    AuthLandlordFieldsComponent,
    AuthPasswordChecklistComponent,
    AuthSignupStepsComponent,
    AuthTermsComponent,
    AuthTitleComponent,
    AutofocusDirective,
    CaptchaTermsComponent,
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
  private readonly breadcrumbService = inject(BreadcrumbService);
  private readonly entryParamsService = inject(EntryParamsService);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly signupDraftService = inject(SignupDraftService);
  private readonly signupService = inject(SignupService);
  private readonly params = inject(AuthRouterService).state.params;

  protected readonly formGroup = new SignupFormModel(this.params).formGroup;
  protected readonly isLoaded = signal(false);
  protected readonly isLoading = signal(false);
  protected readonly role = controlValueSignal(this.formGroup.controls.role);
  protected readonly isLandlord = computed(() => UserRoleHelper.isLandlordRole(this.role() ?? undefined));

  protected readonly widths = computed(() => [24, 12, 12, ...(this.isLandlord() ? LANDLORD_WIDTHS : []), 12, 12]);

  ngOnInit(): void {
    this.breadcrumbService.addLinkCrumb($localize`Sign up`);
    void this.loadData();
  }

  ngOnDestroy(): void {
    if (this.isLoaded()) this.signupDraftService.keep(this.params, this.formGroup.getRawValue());
  }

  protected get isPasswordConfirmed(): boolean {
    return !!this.formGroup.value.password_confirmation && !this.formGroup.hasError('passwordMatch');
  }

  protected async onSignupSubmit(): Promise<void> {
    if (this.formGroup.invalid) return this.formGroup.triggerValidation();
    this.isLoading.set(true);
    try {
      await this.signupService.signup(this.formGroup.getRawValue());
    } finally {
      this.isLoading.set(false);
      focusFirstError(this.host);
    }
  }

  private async loadData(): Promise<void> {
    this.isLoading.set(true);
    const { affiliate_token } = await this.entryParamsService.getEntryParams();
    const data = await this.authExtraService.getSignupData(this.params['email']);
    // An invitation may change the role, and with it what has to be filled in.
    this.formGroup.patchValue({ ...ObjectHelper.getObjectWithoutNulls(data), ...this.signupDraftService.restore(this.params) });
    if (affiliate_token && this.formGroup.value.email) this.formGroup.controls.email.disable();
    this.isLoaded.set(true);
    this.isLoading.set(false);
  }
}
