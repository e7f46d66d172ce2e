/*
 * Draws the name fields of a form it does not own and moves the requirement between them as the
 * company switch changes. While the switch is off, first and last name are required; while it is
 * on, only the company name is. `nameControls` sets nothing but length limits, so this requirement
 * exists only where the component is drawn.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { FormControl, FormGroup } from '@angular/forms';
import { RequireControlDirective } from '@app/ui/forms/guard/require-control.directive';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';

/** For `nameControls`. A person needs both names, a company its own: `<contact-names [parentFormGroup]="form" />`. */
@Component({
  selector: 'contact-names',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule, RequireControlDirective],
  template: `
    @let form = parentFormGroup();
    <ng-container [formGroup]="form">
      <pickline-input
        class="g-col-md-12"
        data-test="first-name"
        formControlName="firstName"
        i18n-label
        label="First name"
        validationField
        [requireControl]="!isCompany()"
      />
      <pickline-input
        class="g-col-md-12"
        data-test="last-name"
        formControlName="lastName"
        i18n-label
        label="Last name"
        validationField
        [requireControl]="!isCompany()"
      />
      @if (form.contains('middleName')) {
        <pickline-input
          class="g-col-md-12"
          data-test="middle-name"
          formControlName="middleName"
          i18n-label
          label="Middle name"
          validationField
        />
      }
      <pickline-input
        data-test="company-name"
        formControlName="company"
        i18n-label
        label="Company name"
        validationField
        [class.g-col-md-12]="form.contains('middleName')"
        [requireControl]="isCompany()"
      />
      <pickline-switch data-test="is-company" formControlName="isCompany" i18n>Display as a company?</pickline-switch>
    </ng-container>
  `,
  host: { class: 'grid-form' },
})
export class ContactNamesComponent {
  /**
   * Needs the four controls of `nameControls`, as `formControlName` throws for a name that the
   * group lacks. `middleName` is optional, so it is looked for before its field is drawn.
   */
  readonly parentFormGroup = input.required<FormGroup>();

  /**
   * Passed as a function so that the input is read later: a required input throws when it is read
   * in a field initializer, before the host has set it.
   */
  protected readonly isCompany = controlValueSignal(() => this.parentFormGroup().controls['isCompany'] as FormControl<boolean>);
}
