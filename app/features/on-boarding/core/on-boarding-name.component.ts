/*
 * Asks for first and last name, saves them on the host and copies them into the stored user. It
 * then goes to the redirect address, where the next page is chosen from that user. The order
 * matters: with the old user still in the store, the choice would be made without the new names.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { PatchUser } from '@app/core/user/user.state';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { WizardStepHeaderDescriptionDirective, WizardStepHeaderTitleDirective } from '@app/ui/display/page-pieces/wizard-step-header-slots';
import { WizardStepHeaderComponent } from '@app/ui/display/page-pieces/wizard-step-header.component';
import { PicklineInputComponent } from '@app/ui/forms/controls/pickline-input.component';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { AutofocusDirective } from '@app/ui/forms/guard/autofocus.directive';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { Store } from '@ngxs/store';
import { OnBoardingRoute } from '../api/on-boarding-route';
import { OnBoardingApi } from '../api/on-boarding.api';
import { OnBoardingFloatingActionsDirective, OnBoardingLayoutComponent } from '../frame/on-boarding-layout.component';

/**
 * A function, because both fields need a control of their own. From 2 to 32 characters pass: "Al"
 * does, "A" doesn't.
 */
const name = () =>
  new FormControl('', { nonNullable: true, validators: [Validators.required, Validators.minLength(2), Validators.maxLength(32)] });

/** Asks who the user is. */
@Component({
  selector: 'on-boarding-name',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AutofocusDirective,
    BtnDirective,
    FormFrameDirective,
    OnBoardingFloatingActionsDirective,
    OnBoardingLayoutComponent,
    PicklineInputComponent,
    ReactiveFormsModule,
    ValidationFieldDirective,
    WizardStepHeaderComponent,
    WizardStepHeaderDescriptionDirective,
    WizardStepHeaderTitleDirective,
  ],
  templateUrl: './on-boarding-name.component.html',
})
export class OnBoardingNameComponent {
  private readonly onBoardingApi = inject(OnBoardingApi);
  private readonly router = inject(HybridRouter);
  private readonly store = inject(Store);

  /**
   * The keys are those of the profile that setNames expects, so the raw value can be sent as it
   * is.
   */
  protected readonly formGroup = new FormGroup({ firstName: name(), lastName: name() });

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Your name`);
  }

  protected readonly saveName = async () => {
    const names = this.formGroup.getRawValue();
    // If the host refuses, the error ends the method here, and neither the store nor the page
    // changes.
    await this.onBoardingApi.setNames(names);
    // The full name is put together here, as the answer of the host isn't read: "Ann" and "Lee"
    // give "Ann Lee".
    this.store.dispatch(new PatchUser({ ...names, name: `${names.firstName} ${names.lastName}` }));
    await this.router.navigateByUrl(OnBoardingRoute.Redirect);
  };
}
